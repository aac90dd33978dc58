/**
 * Keeps only the digits; null and undefined give an empty string.
 */
export const digitsOf = (text: unknown) => String(text ?? "").replace(/\D/g, "");
