/** "12.345.678/0001-95"; stored numbers may have lost their leading zeros. */
export const cnpjText = (cnpj: string | number) =>
  String(cnpj)
    .replace(/\D/g, "")
    .padStart(14, "0")
    .replace(/^(\d{2})(\d{3})(\d{3})(\d{4})(\d{2})$/, "$1.$2.$3/$4-$5");
