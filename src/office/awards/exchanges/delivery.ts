const title = "Notificação";

/** The backend's own words say why: an exchange that was cancelled meanwhile is no case for trying again. */
const failure = (text: string) => (reason: string) => ({ title, message: `${text}\n${reason}` });

const answers = { disagreeButtonMessage: "Cancelar", agreeButtonMessage: "Ok" };

/** What is asked and told around a delivery, of one exchange or of many. */
export const deliveryTexts = {
  question: { title: "Confirmação", message: "Confirma o envio?", ...answers },
  success: { title, message: "Confirmado com sucesso!" },
  failure: failure("Ocorreu um erro durante o envio, tente novamente"),
};

export const chargebackTexts = {
  question: {
    title: "Atenção!",
    message: "Você está prestes a cancelar esse pedido e estornar os pontos para o usuário",
    ...answers,
  },
  success: { title, message: "Pedido cancelado!" },
  failure: failure("Ocorreu um erro durante sua solicitação de cancelamento"),
};
