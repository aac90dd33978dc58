export const digitsOf = (text?: string | null) => (text ?? "").replace(/\D/g, "");
