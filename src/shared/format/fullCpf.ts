/** All eleven digits: a stored CPF may have lost its leading zeros. */
export const fullCpf = (cpf?: string | number | null) => (cpf ? String(cpf).padStart(11, "0") : "");
