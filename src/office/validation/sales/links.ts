const SECTIONS = {
  campaign: ["/master/campaign-details", "Master >> Rastreamento de Campanha"],
  audience: ["/campaigns/audience", "Campanhas >> Audiência"],
  user: ["/manage/users", "Gerenciar >> Usuários"],
  access: ["/reports/access", "Acesso administrativo"],
  store: ["/manage/stores", "Gerenciar >> Lojas"],
  product: ["/campaigns/products", "Campanhas >> Produtos"],
  batch: ["/validation/validations", "Validação >> Lotes de Validação"],
} as const;

/** The way to the section that keeps a record; none where there is no record. */
export function linkTo(section: keyof typeof SECTIONS, id?: number | null) {
  const [path, tip] = SECTIONS[section];
  return id ? { link: `${path}/${id}`, tip } : undefined;
}
