/** What the backend tells of an operation, mostly a text. Never empty: people send again what seems not to have run. */
export function resultText(answer: unknown) {
  const text = typeof answer === "string" ? answer : answer != null && JSON.stringify(answer);
  return text || "O servidor respondeu sem mensagem.";
}
