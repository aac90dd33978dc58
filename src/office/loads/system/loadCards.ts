/**
 * Holds the list behind the system loads page as plain data, one entry per line of the page. A
 * heading groups only by position: the loads below it belong to it until the next one, so moving
 * an entry can move it to another client. `SystemLoadsPage` walks the list and spreads each load
 * into a card, where `method` picks the operation, the catalogue entry and, without a `customKey`,
 * the instruction key: `quenby-audience` becomes `QUENBY_AUDIENCE`. Loads with the same
 * `customKey`, such as the two with `LOAD_MELVO_TARGET`, share one instruction.
 */
export interface LoadCard {
  /**
   * Heads the card and its help dialog, and is also the name given to `useRequest`. It need not be
   * unique: `Usuários` stands under several headings.
   */
  title: string;
  /** The backend's operation, and the key into the catalogue. */
  method: string;
  /** Key of the load instruction, where it does not follow from the method. */
  customKey?: string;
  /**
   * Turns the select on: without it no select is drawn, `options` have no effect and the load
   * sends 0 as its option. The text is both the disabled first item and the accessible name.
   */
  selectLabel?: string;
  /**
   * Sent to the backend word for word, so a change of wording changes the request. Each one also
   * serves as React key, so a list must not repeat itself. Monthly loads leave it out, as their
   * card computes the months.
   */
  options?: string[];
}

/**
 * Told apart by `in`, first `heading`, then `subheading`, and anything else is taken for a load; a
 * load must therefore have neither property. `monthly` chooses the card that prefixes the method,
 * so `target` goes out as `ondrak-cup-target` there and stays `target` in the entry without it.
 */
type Line = { heading: string } | { subheading: string } | (LoadCard & { monthly?: true });

/**
 * Spread into several loads, which then share the one `options` array, so it must not be changed
 * in place. The answers go out as the texts `SIM` and `NÃO`, not as booleans.
 */
const skipInvalidCpf = { selectLabel: "Ignorar CPF's inválidos?", options: ["SIM", "NÃO"] };

/** The page from top to bottom. Instructions are stored under these keys, so odd and shared ones must stay. */
export const loadCards: Line[] = [
  { heading: "Quilmar" },
  { title: "Carga de realizado da campanha", method: "quilmar-update-manual-target" },

  { heading: "Ondrak" },
  {
    title: "Carga participantes",
    method: "invited-user-ondrak",
    selectLabel: "Regional",
    options: ["FS 1", "FS 2", "FS 3", "FS 4", "CARGA COMPLETA"],
  },
  { subheading: "Copa Ondrak" },
  { title: "Carga de realizado", method: "target", monthly: true },

  { heading: "Tomvale" },
  { title: "Carga de metas 2021-12", method: "tomvale-target-load" },

  { heading: "Quenby" },
  { title: "Nimbrel Jun/2021", method: "quenby-nimbrel" },
  { title: "Audiência", method: "quenby-audience" },

  { heading: "Tarvel" },
  { title: "Zolm", method: "tarvel-target-zolm", customKey: "TARVEL_UPDATE_2021" },
  { title: "Varquel", method: "tarvel-target-varquel", customKey: "TARVEL_VARQUEL_2021" },
  { title: "Lubrix", method: "tarvel-target-lubrix", customKey: "TARVEL_LUBRIX_UPDATE_2021" },
  { title: "Zeredev Urezozovavi", method: "tarvel-target-me", customKey: "TARVEL_LUBRIX_UPDATE_2021" },
  { title: "Rede", method: "tarvel-target-rede", customKey: "TARVEL_REDE_UPDATE_2021" },

  { heading: "Melvo" },
  { subheading: "Sinistro" },
  { title: "Inspetores", method: "sinistro-inspetores", customKey: "RONDEL_INSPETORES" },
  { title: "Oficinas", method: "sinistro-oficinas", customKey: "RONDEL_OFICINAS" },
  { subheading: "Melvo Aluguel" },
  { title: "Usuários", method: "melvo-aluguel-users" },
  { subheading: "Rondel" },
  { title: "Usuários", method: "rondel-users", customKey: "MELVO_ALUGUEL_USERS" },
  { subheading: "Ressarcimento" },
  { title: "Metas Lamiro+", method: "melvo-ressarcimento-target", customKey: "LOAD_MELVO_TARGET" },
  { title: "Metas Outros Ramos", method: "melvo-outros-ramos-target", customKey: "LOAD_MELVO_TARGET" },

  { heading: "Morvik" },
  { title: "Lojas", method: "morvik-lojas", customKey: "MORVIK_LOJAS" },
  { title: "Usuários", method: "morvik-users", customKey: "MORVIK_USERS'" },
  { title: "Meta Real gerentes", method: "morvik-meta-manager", customKey: "MORVIK_META_MANAGER" },
  { title: "Vendas", method: "morvik-vendas", customKey: "MORVIK_REAL_VENDAS" },
  { title: "Biossegurança", method: "morvik-bio", customKey: "MORVIK_REAL_NPS" },
  { title: "NPS", method: "morvik-nps", customKey: "MORVIK_REAL_NPS" },
  { title: "Pickup", method: "morvik-pickup", customKey: "MORVIK_REAL_PICKUP" },

  { heading: "Taldor" },
  { title: "Pelund", method: "taldor-pelund" },

  { heading: "Brantel" },
  { title: "Audiência Campanha Global", method: "brantel-audience" },

  { heading: "Vek Dulmor" },
  { title: "Dulmor Anteneiros", method: "dulmor-anteneiros" },
  { title: "Dulmor Qualidade da Venda", method: "dulmor-quality-sale" },
  { title: "Usuários Convidados XELO", method: "xelo-invited-user", customKey: "INVITED_USER" },

  { heading: "Rede Gorvy" },
  {
    title: "Usuários Convidados",
    method: "gorvy-invited-user",
    customKey: "INVITED_USER",
    ...skipInvalidCpf,
  },
  { title: "Vendas Sennet CM14", method: "gorvy-sennet-sales", customKey: "LOAD_SENNET_SALES" },
  { title: "Validar vendas Virel", method: "gorvy-virel-sales", customKey: "VALID_VIREL_SALES" },

  { heading: "Partel" },
  { title: "Meta Quosta", method: "quosta-target", customKey: "PARTEL_QUOSTA_META" },

  { heading: "Vek Grande Varejo" },
  { title: "Blacklist", method: "blacklist-vek", ...skipInvalidCpf },

  { heading: "Dravo" },
  {
    title: "Atualização de Audiência (Usuários convidados)",
    method: "dravo-update-audience-from-invited-users",
    customKey: "USER",
    ...skipInvalidCpf,
  },

  { heading: "Ostrel x JX" },
  { title: "Carga de validação", method: "ostrel-manual-validation" },

  { heading: "Cargas do Sistema" },
  { title: "Usuários Convidados (User)", method: "invited-user", ...skipInvalidCpf },
  { title: "Usuários (User)", method: "user" },
  { title: "Pagamento de prêmio manual", method: "manual-payment" },
  { title: "Metas", method: "target", customKey: "TARGET_LOAD" },
  {
    title: "Custom Store",
    method: "custom-store",
    customKey: "CUSTOM_STORE_LOAD",
    selectLabel: "Ignorar CNPJ's inválidos?",
    options: ["SIM", "NÃO"],
  },
  {
    title: "Campanhas",
    method: "campaign-create",
    selectLabel: "Tipo Campanha",
    options: ["VENDEU_GANHOU", "META", "RANKING", "QUIZ"],
  },
  {
    title: "Criação de orçamento",
    method: "budget-create",
    selectLabel: "Tipo do orçamento",
    options: ["Campanha", "Loja", "Usuário"],
  },
  {
    title: "Validação Manual",
    method: "manual-validation",
    selectLabel: "Fornecedor",
    options: ["DULMOR D3", "DULMOR MIGRAÇÃO"],
  },
  { title: "Realizado Meta Manual", method: "performed-manual" },
  {
    title: "Criar Loja",
    method: "create-store",
    selectLabel: "Ignorar CNPJ's inválidos?",
    options: ["SIM", "NÃO", "Criar lojas que deu erro por cep"],
  },
  { title: "Criar Produto", method: "create-product", customKey: "CREATED-PRODUCT" },
  { title: "Perguntas Quiz", method: "brantel-quiz-question" },

  { heading: "Área DEV" },
  { title: "Test Date", method: "test-date", customKey: "PRE_SALE" },
  { title: "Test CPF", method: "test-cpf" },
  { title: "Test CNPJ", method: "test-cnpj" },
];
