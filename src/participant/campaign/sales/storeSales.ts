import { SALE_STATUS, type Sale, type Seller, type UserRecord } from "stores";

/** What a seller sold of one product. */
export interface ProductSales {
  /** 0 for what is not approved yet. */
  id: number;
  label: string;
  picture?: string | null;
  sales: Sale[];
}

/** In plain text order; the list itself stays as it is. */
export const sortSellers = (sellers?: Seller[] | null) =>
  [...(sellers ?? [])].sort((a, b) => compare(a.user?.name ?? "", b.user?.name ?? ""));

const compare = (a: string, b: string) => (a < b ? -1 : Number(a > b));

/** What waits for its approval comes first, then the products by their id. */
export function salesByProduct(sales?: Sale[] | null): ProductSales[] {
  const processing: ProductSales = { id: 0, label: "Processando", sales: [] };
  const products = new Map<number, ProductSales>();
  for (const sale of sales ?? []) {
    const { productCampaign, statusId } = sale;
    if (!productCampaign || statusId !== SALE_STATUS.approved) {
      processing.sales.push(sale);
      continue;
    }
    const { productId: id, product } = productCampaign;
    if (!products.has(id))
      products.set(id, { id, label: product?.name ?? "", picture: product?.picture, sales: [] });
    products.get(id)!.sales.push(sale);
  }
  return [processing, ...[...products.values()].sort((a, b) => a.id - b.id)];
}

/** Some identifiers begin with the CPF of the seller, once or twice: only the rest tells one sale from another. */
export function cleanInput(input: string | null, cpf: UserRecord["cpf"]) {
  if (!input || !cpf) return input?.trim();
  return input
    .replace(`${cpf}-${Number(cpf)}`, "")
    .replace(cpf, "")
    .trim();
}
