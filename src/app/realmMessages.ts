import type { Texts } from "@trevon/core";

/** Texts of the frame that a realm words differently. */
export const realmMessages: Record<string, Partial<Texts>> = {
  vek: {
    userBlocked: "Sua conta está desabilitada, em caso de dúvidas, envie um e-mail para <b>${email}</b>.",
    userBlockedWithoutEmail: "Sua conta está desabilitada, em caso de dúvidas, entre em contato.",
    wellcome: "Parabéns! Você foi convidado para fazer parte da maior plataforma de incentivos do Brasil!",
    firstAccess:
      "Verificamos que esse é seu primeiro acesso, confirme seus dados para configurarmos seu ambiente.",
    emailConfirmation:
      'Confirme seu email e clique em "Continuar" para receber o seu link de redefinição de senha.',
  },
  somvi: {
    firstAccess: "Verificamos que esse é seu primeiro acesso, confirme seu email cadastrado no Grupo Somvi.",
  },
};
