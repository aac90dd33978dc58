/** "(11) 98765-4321", also for a number that carries the code of the country. */
export const phoneText = (number: string | number) =>
  String(number)
    .replace("+55", "")
    .replace(/\D/g, "")
    .padStart(11, "0")
    .replace(/^(\d{2})(\d{5})(\d{4})$/, "($1) $2-$3");
