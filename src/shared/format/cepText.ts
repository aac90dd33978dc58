/** "01310-100" */
export const cepText = (cep?: string | null) => cep?.replace(/^(\d{5})(\d{3})$/, "$1-$2");
