export const yesNo = (flag: unknown) => (flag ? "Sim" : "Não");
