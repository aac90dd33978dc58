import { AccessRoutesStore } from "@trevon/core";

const SECTIONS = {
  campaign: ["/master/campaign-details", "Master >> Rastreamento de Campanha"],
  audience: ["/campaigns/audience", "Campanhas >> Audiência"],
  user: ["/manage/users", "Gerenciar >> Usuários"],
  access: ["/reports/access", "Acesso administrativo"],
  store: ["/manage/stores", "Gerenciar >> Lojas"],
  product: ["/campaigns/products", "Campanhas >> Produtos"],
  batch: ["/validation/validations", "Validação >> Lotes de Validação"],
  alias: ["/master/known-products", "Alias id"],
} as const;

/** The way to the section that keeps a record; none without a record, or without the right to open it. */
export function linkTo(section: keyof typeof SECTIONS, id?: number | null) {
  const [path, tip] = SECTIONS[section];
  return id && AccessRoutesStore.opens(path) ? { link: `${path}/${id}`, tip } : undefined;
}
