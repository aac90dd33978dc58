/** The texts of the frame that a realm may replace. */
export const pt = {
  /** The part between the marks is shown in bold. */
  userBlocked: "Sua conta está bloqueada. Em caso de dúvida, escreva para <b>${email}</b>.",
  userBlockedWithoutEmail: "Sua conta está bloqueada. Em caso de dúvida, entre em contato conosco.",
  wellcome: "Boas-vindas! Em poucos passos você cria a sua senha.",
  firstAccess: "Este é o seu primeiro acesso. Confirme os seus dados para continuar.",
  emailConfirmation: "Confirme o seu e-mail e toque em “Continuar” para receber o link de criação da senha.",
};

export type Texts = Record<keyof typeof pt, string>;
