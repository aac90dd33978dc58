/*
 * Lists the campaigns of the sandbox as plain data, with days relative to today, so that they stay
 * past, current or future whenever the story is told. Three sources come together in plans: ended,
 * computed month by month, running, written out by hand, and estateAgencies with its fixed id. The
 * other ids follow from places in the combined list, so order is part of the data. Readers either
 * walk plans or ask planOf, which looks in a map made once on load and gives an empty object for
 * an unknown id, so that fields can be read without a check.
 */
import type { inputs, types } from "../data/campaigns.ts";

/** The seller who finds every kind of invitation and notification. */
export const invitedUserId = 23;

/** A campaign before it becomes rows. Days count from today. */
interface Plan {
  id: number;
  /**
   * Not a key: "Linha branca premiada" occurs twelve times, and "Controle em dia" is the name of
   * ended campaigns and of a running one. The quizzes refer to their campaigns by this text, so
   * renaming one of those means changing quizzes.ts too.
   */
  name: string;
  companyId: number;
  /**
   * Must be a key of the table in campaigns.ts, just as input must be a key of its own table. The
   * import brings in types only, so the compiler checks this and nothing is loaded for it at run
   * time.
   */
  type: keyof typeof types;
  input: keyof typeof inputs;
  /**
   * Negative numbers lie in the past: [-40, 25] began 40 days ago and ends 25 days from now. The
   * end can also be the word "soon", as in "Relâmpago do fone", so code that calculates with it
   * has to handle the text first.
   */
  days: [start: number, end: number | "soon"];
  /** How the names of its products begin. */
  products?: string[];
  /**
   * A campaign can have several side by side: "Pós em família" has one for the number of plans
   * sold and one for their value.
   */
  goals?: Goal[];
  /**
   * These offsets count from today as well, not from the start of the campaign. In "Smartphones em
   * dobro", [-3, 4, 2] doubles the points from three days ago until four days ahead, and [12, 13,
   * 3] triples them later on.
   */
  boosts?: [start: number, end: number, rate: number][];
  /** Award and value by position; a prize with a goal of its own is won by reaching that too. */
  prizes?: [awardId: number, value: number, goal?: Goal][];
  /**
   * Typed as a bare object, so the compiler accepts whatever keys it gets; a misspelt one such as
   * scoreLabel raises no error here.
   */
  ranking?: object;
  /**
   * The building blocks of a PERSONALIZADA campaign's page, in the order in which they are listed;
   * "Missão clima" shows one or more of each type.
   */
  elements?: Element[];
  /** The regulation as text; without it there is a PDF. */
  rule?: string;
  description?: string;
  instructions?: string;
  /** Who is invited; without it, the sellers of all stores. */
  audience?: string;
  /** What seller and manager of the README did with it, unless they take part. */
  answer?: "invited" | "rejected";
  /** Of the invitations that are planned, the seller of the README gets only these. */
  greets?: boolean;
  /**
   * Takes whatever the other members have no place for, from budgets to realm. Names and values
   * are unchecked because of any, so a typing error shows only when the campaign is used.
   */
  fields?: Record<string, any>;
}

/**
 * Serves in two places: as a goal of the campaign and as the condition attached to a single prize.
 * The goals in this list are made with units, which fills in kind and method, so a new required
 * member needs a default there.
 */
export interface Goal {
  title: string;
  kind: "INDIVIDUAL" | "LOJA" | "CAMPANHA";
  method: "QUANTITY" | "TARGET_RATE" | "FINANCIAL" | "MANUAL" | "RANGE" | "RANGE_FINANCIAL";
  /**
   * What it counts depends on method: 4 means four TVs under QUANTITY, 300 means reais under
   * FINANCIAL, and the 1 of the MANUAL course goal stands for done.
   */
  amount: number;
  /**
   * Can be narrower than the products of the campaign: "Ranking Notebook" takes notebooks and
   * tablets, but its first prize has a goal that names just "Notebook Aurik Pro".
   */
  products?: string[];
  reward?: number;
  renderer?: "PROGRESS_BAR" | "CHECKBOX" | "QUANTITY" | "NO_TARGET" | "DAILY";
  label?: string;
  /**
   * The space belongs to the text, here as in sufix: "R$ " ends with one and " TVs" begins with
   * one, so both can be put straight against the number.
   */
  prefix?: string;
  sufix?: string;
  isCircular?: boolean;
  handcap?: number;
  /**
   * Targets rise, and the last equals the amount of the goal: 2, 4 and 6 for an amount of 6. The
   * texts repeat these numbers by hand, so a changed target needs a changed rule text, and a
   * changed last target a changed amount.
   */
  ranges?: [target: number, text: string, rule: string, award: string][];
}

/**
 * Splits what is the same for everybody, in data, from what depends on the participant, in own.
 * The result of own has to fit the type: label and value for RESUME, current and target for
 * PROGRESS_BAR and CHECKBOX, a list of rows for TABLE.
 */
interface Element {
  type: "RESUME" | "PROGRESS_BAR" | "CHECKBOX" | "TABLE";
  visibleInCard?: boolean;
  data: object;
  /** What one participant sees. */
  own?: (userId: number) => unknown;
}

/**
 * Beginnings of product names, not whole names. Several plans hold this same array, as they do
 * with the two below, so changing it in place through one plan would change the others; "Natal
 * Aurik" copies it to add TVs.
 */
const phones = ["Smartphone"];
const whiteGoods = ["Lavadora", "Geladeira", "Fogão", "Cooktop", "Micro-ondas"];
const cooling = ["Ar-condicionado", "Ventilador"];
/**
 * Because more is spread last, it wins over the defaults: units("Lavadoras da loja", 5, { kind:
 * "LOJA", reward: 200 }) stays a QUANTITY goal of 5 but counts for the store instead of the
 * individual.
 */
const units = (title: string, amount: number, more?: Partial<Goal>): Goal => ({
  title,
  amount,
  kind: "INDIVIDUAL",
  method: "QUANTITY",
  ...more,
});

/**
 * Used by "Ar no ponto" alone, which thereby covers the case of a regulation without a PDF. The
 * line breaks are part of the string, but HTML treats them as mere space.
 */
const writtenRule = `<h3>Regulamento</h3>
<p>Podem participar os vendedores das lojas convidadas que aceitarem esta campanha no aplicativo.</p>
<ol><li>Venda os produtos participantes durante o período da campanha.</li>
<li>Registre cada venda em até <strong>30 dias</strong> com os dados da nota fiscal.</li>
<li>As vendas aprovadas geram pontos, que podem ser trocados por prêmios do catálogo.</li></ol>
<p>Vendas canceladas ou devolvidas não geram pontos. Dúvidas são respondidas pelo menu <em>Fale conosco</em>.</p>`;

/** New ones go to the end: the place gives the id, by which tests know them. */
const running: Omit<Plan, "id">[] = [
  {
    name: "Smartphones em dobro",
    companyId: 2,
    type: "VENDEU_GANHOU",
    input: "NFE",
    days: [-40, 25],
    products: phones,
    boosts: [
      [-3, 4, 2],
      [12, 13, 3],
    ],
    description:
      "<p>Ganhe pontos a cada smartphone Aurik vendido. Nos dias acelerados, eles valem o dobro.</p>",
    instructions:
      "<p>Fotografe a nota fiscal e informe a <strong>chave de acesso</strong> de 44 dígitos.</p>",
    fields: { maxReward: 160 },
  },
  {
    name: "Meta TV na parede",
    companyId: 2,
    type: "META",
    input: "NFE",
    days: [-35, 12],
    products: ["Smart TV"],
    goals: [units("TVs vendidas", 4, { reward: 300, sufix: " TVs", label: "TV" })],
    instructions: "<p>Venda 4 TVs Aurik até o fim da campanha e libere todos os pontos acumulados.</p>",
    fields: {
      hasBudget: true,
      budget: 30_000,
      budgetRenderer: "REGRESS_BAR",
      customOptions: { customRightLabel: "Bônus", customRightValue: "1500", customReward: "2.000" },
    },
  },
  {
    name: "Loja campeã em lavadoras",
    companyId: 2,
    type: "META_LOJA",
    input: "NFE",
    days: [-30, 18],
    products: ["Lavadora"],
    goals: [units("Lavadoras da loja", 5, { kind: "LOJA", reward: 200 })],
  },
  {
    name: "Escalada das geladeiras",
    companyId: 2,
    type: "META_FAIXA",
    input: "NFE",
    days: [-32, 30],
    products: ["Geladeira"],
    goals: [
      units("Geladeiras vendidas", 6, {
        method: "RANGE",
        sufix: " unidades",
        ranges: [
          [2, "Bronze", "2 ou 3 geladeiras", "100 pontos"],
          [4, "Prata", "4 ou 5 geladeiras", "250 pontos"],
          [6, "Ouro", "6 geladeiras ou mais", "500 pontos"],
        ],
      }),
      units("Curso da linha Duo concluído", 1, { method: "MANUAL", renderer: "CHECKBOX" }),
    ],
  },
  {
    name: "Faixas do som",
    companyId: 2,
    type: "VENDEU_GANHOU_FAIXA",
    input: "IMEI",
    days: [-25, 20],
    products: ["Fone", "Caixa de som", "Relógio"],
    goals: [
      units("Valor vendido", 3000, {
        method: "RANGE_FINANCIAL",
        prefix: "R$ ",
        ranges: [
          [1000, "1.000", "Até R$ 1.000", "Pontos simples"],
          [2000, "2.000", "Até R$ 2.000", "Pontos com 50% a mais"],
          [3000, "3.000", "Acima de R$ 3.000", "Pontos em dobro"],
        ],
      }),
    ],
  },
  {
    name: "Todo dia conta",
    companyId: 2,
    type: "META_DIARIA",
    input: "NFE",
    days: [-12, 3],
    products: ["Micro-ondas", "Cooktop", "Liquidificador"],
    goals: [units("Vendas por dia", 1, { renderer: "DAILY", reward: 10 })],
    fields: { validationPeriod: 0 },
  },
  {
    name: "Ranking Notebook",
    companyId: 2,
    type: "RANKING",
    input: "NFE",
    days: [-38, 9],
    products: ["Notebook", "Tablet"],
    goals: [units("Vendas para concorrer", 2)],
    prizes: [
      [42, 1790, units("Notebooks Pro", 3, { products: ["Notebook Aurik Pro"] })],
      [11, 500],
      [11, 200],
      [20, 100],
      [21, 70],
      [30, 50],
    ],
    ranking: {
      instructions: "Quanto mais notebooks você vende, mais alto você sobe.",
      showNotEligibleRanking: true,
      extra: { pointsLabel: "Notebooks" },
    },
    fields: { message: "Faltam poucos dias: cada venda muda o ranking!" },
  },
  {
    name: "Copa das lojas",
    companyId: 2,
    type: "RANKING_LOJA",
    input: "NFE",
    days: [-30, 40],
    products: whiteGoods,
    prizes: [
      [12, 300],
      [12, 200],
      [12, 100],
    ],
    ranking: { scoreLabel: "Pontos da loja" },
  },
  {
    name: "Quiz TVs 4K",
    companyId: 2,
    type: "QUIZ",
    input: "QUIZ",
    days: [-10, 15],
    description: "<p>Responda às perguntas sobre a linha de TVs e ganhe pontos ao acertar pelo menos 4.</p>",
    instructions: "<p>Você tem três tentativas. Leia com calma antes de responder.</p>",
    fields: { customOptions: { buttonLabel: "Responder quiz" } },
  },
  {
    name: "Indique um amigo",
    companyId: 2,
    type: "CONVIDE_AMIGO",
    input: "INVITE_FRIEND",
    days: [-60, 120],
    instructions: "<p>Convide colegas de outras lojas. Você ganha quando eles fazem o primeiro registro.</p>",
    fields: {
      internalName: "Indique um Amigo",
      fixedReward: 15,
      customOptions: { buttonLabel: "Indicar" },
    },
  },
  {
    name: "Vitrine Aurik",
    companyId: 2,
    type: "CLIENTE_OCULTO",
    input: "SEARCH",
    days: [-6, 10],
    products: ["Smart TV", "Geladeira", "Liquidificador"],
    description: "<p>Encontre os produtos na loja, fotografe e informe o preço.</p>",
    fields: { customOptions: { buttonLabel: "Iniciar pesquisa", overrideSalesLabel: "Pesquisas" } },
  },
  {
    name: "Missão clima",
    companyId: 2,
    type: "PERSONALIZADA",
    input: "NUMERIC",
    days: [-24, 16],
    products: cooling,
    instructions:
      "<h4>Como funciona</h4><ul><li>Venda aparelhos da linha de climatização.</li><li>Cumpra as missões da semana.</li><li>Acompanhe o seu resultado aqui.</li></ul>",
    elements: [
      {
        type: "RESUME",
        data: { label: "Missão cumprida", plural: "Missões cumpridas", value: 0 },
        // Calculated from the user id, here and in the elements below, so a participant sees the
        // same figures on each load without anything being stored. Seller 23 gets 23 % 4 = 3.
        own: (userId) => ({ label: "Missão cumprida", value: userId % 4 }),
      },
      {
        type: "RESUME",
        data: { label: "Pontos da missão", noPluralize: true, value: 0, isCurrency: true, highlight: true },
        // Runs from 20 to 110 in steps of 15, so it is not zero for anyone: seller 23 has 23 % 7 =
        // 2 and gets 20 + 2 * 15 = 50.
        own: (userId) => ({ label: "Pontos da missão", value: 20 + (userId % 7) * 15 }),
      },
      {
        type: "PROGRESS_BAR",
        visibleInCard: true,
        data: {
          title: "Aparelhos instalados",
          description: "Vendas com instalação",
          target: 10,
          sufix: " un.",
        },
        // The remainder is at most 8, so the bar stays short of its target of 10 for everyone;
        // seller 23 stands at 5. The target repeats the one in data, and the two must be changed
        // together.
        own: (userId) => ({ current: userId % 9, target: 10 }),
      },
      {
        type: "CHECKBOX",
        data: { title: "Treinamento Inverter", description: "Concluído na plataforma de cursos" },
        // With a target of 1 the remainder works as yes or no: odd ids such as 23 have finished
        // the training, even ones have not.
        own: (userId) => ({ current: userId % 2, target: 1 }),
      },
      {
        type: "TABLE",
        data: {
          title: "Semanas",
          columns: [
            { field: "semana", label: "Semana" },
            { field: "vendas", label: "Vendas" },
            { field: "pontos", label: "Pontos", isWallet: true },
          ],
        },
        // The keys of each row must be the field names of the columns above, semana, vendas and
        // pontos; a column renamed in one place only would lose its values.
        own: (userId) =>
          [1, 2, 3].map((week) => {
            // Adding the week makes the rows differ: for seller 23 the sales are 24 % 4 = 0, 25 %
            // 4 = 1 and 26 % 4 = 2, which at 20 points each gives 0, 20 and 40.
            const vendas = (userId + week) % 4;
            return { semana: `${week}ª`, vendas, pontos: vendas * 20 };
          }),
      },
    ],
  },
  {
    name: "Aceitou, ganhou",
    companyId: 2,
    type: "ACEITOU_GANHOU",
    input: "GENERIC",
    days: [-5, 5],
    instructions: "<p>Aceite a campanha e registre o código do cartaz da sua loja, como AUR-1234.</p>",
    fields: {
      fixedReward: 10,
      customOptions: {
        placeholder: "Código do cartaz",
        regex: "/^AUR-\\d{4}$/i",
        size: 8,
        errorMessage: "O código tem a forma AUR-1234",
        customRightLabel: "Bônus",
        customRightValue: 10,
      },
    },
  },
  {
    name: "Relâmpago do fone",
    companyId: 2,
    type: "VENDEU_GANHOU",
    input: "CPF",
    days: [-2, "soon"],
    products: ["Fone"],
    fields: { message: "Termina hoje!" },
  },
  {
    name: "Festival de TVs",
    companyId: 2,
    type: "VENDEU_GANHOU",
    input: "NFE",
    days: [-21, 14],
    products: ["Smart TV"],
    fields: { campaignBannerId: 1, budgetLimitGroupId: 1, hasBudget: true },
  },
  {
    name: "Festival da cozinha",
    companyId: 2,
    type: "VENDEU_GANHOU",
    input: "NFE",
    days: [-21, 14],
    products: ["Fogão", "Cooktop", "Micro-ondas", "Liquidificador"],
    fields: { campaignBannerId: 1, budgetLimitGroupId: 1, hasBudget: true },
  },
  {
    name: "Controle em dia",
    companyId: 3,
    type: "VENDEU_GANHOU",
    input: "MSISDN",
    days: [-45, 30],
    products: ["Plano Controle", "Chip"],
    fields: { canMigrate: true },
  },
  {
    name: "Migrou, ganhou",
    companyId: 3,
    type: "ATIVOU_GANHOU",
    input: "MSISDN",
    days: [-30, 60],
    products: ["Plano Controle"],
    fields: { migrationConsumer: true },
  },
  {
    name: "Pós em família",
    companyId: 3,
    type: "VENDEU_GANHOU",
    input: "REQUEST_AND_PROMOTER",
    days: [-28, 22],
    products: ["Plano Pós", "Plano Família"],
    goals: [
      units("Planos vendidos", 2, { isCircular: true, reward: 50, sufix: " planos", label: "plano" }),
      units("Faturamento", 300, { method: "FINANCIAL", prefix: "R$ " }),
    ],
  },
  {
    name: "Fibra para todos",
    companyId: 4,
    type: "VENDEU_GANHOU",
    input: "REQUEST_VEK",
    days: [-33, 27],
    products: ["Fibra"],
  },
  {
    name: "Duas rodas",
    companyId: 8,
    type: "VENDEU_GANHOU",
    input: "CHASSI_CODE",
    days: [-50, 35],
    products: ["Scooter", "Moto"],
  },
  {
    name: "Volta às aulas",
    companyId: 2,
    type: "VENDEU_GANHOU",
    input: "NFE",
    days: [-55, -1],
    products: ["Notebook", "Tablet"],
  },

  /* Invitations. */
  {
    name: "Ar no ponto",
    greets: true,
    companyId: 2,
    type: "VENDEU_GANHOU",
    input: "NFE",
    days: [-1, 29],
    products: cooling,
    boosts: [[5, 7, 2]],
    rule: writtenRule,
    description: "<p>O verão chegou: cada ar-condicionado vendido vale pontos em dobro no fim de semana.</p>",
    answer: "invited",
  },
  {
    name: "Desafio linha branca",
    companyId: 2,
    type: "RANKING",
    input: "NFE",
    days: [-2, 45],
    products: whiteGoods,
    prizes: [
      [11, 500, units("Geladeiras Duo", 3, { products: ["Geladeira Aurik Duo"] })],
      [20, 200],
      [20, 100],
    ],
    answer: "invited",
  },
  {
    name: "Meta Inverter",
    companyId: 2,
    type: "META",
    input: "NFE",
    days: [-3, 27],
    products: ["Ar-condicionado"],
    goals: [units("Aparelhos Inverter", 6, { reward: 180 })],
    answer: "invited",
    fields: { managerNeedsAccept: true, availableToManagers: true },
  },
  {
    name: "Quiz Cozinha Aurik",
    companyId: 2,
    type: "QUIZ",
    input: "QUIZ",
    days: [-1, 20],
    answer: "invited",
    fields: { customOptions: { customReward: "um vale-cinema", buttonLabel: "Começar" } },
  },
  {
    name: "Chip na mão",
    greets: true,
    companyId: 3,
    type: "VENDEU_GANHOU",
    input: "MSISDN",
    days: [-1, 40],
    products: ["Chip"],
    answer: "invited",
    fields: { customOptions: { inputWithDdd: true } },
  },
  ...["Smartphone", "Smart TV", "Lavadora"].map(
    (product): Omit<Plan, "id"> => ({
      name: `Semana do Consumidor: ${product}`,
      companyId: 2,
      type: "VENDEU_GANHOU",
      input: "NFE",
      days: [-1, 12],
      products: [product],
      answer: "invited",
      fields: { campaignBannerId: 2, budgetLimitGroupId: 2, hasBudget: true },
    }),
  ),
  {
    name: "Cooktop na vitrine",
    companyId: 2,
    type: "VENDEU_GANHOU",
    input: "NFE",
    days: [-15, 15],
    products: ["Cooktop"],
    answer: "rejected",
  },

  /* What only the office sees. */
  {
    name: "Natal Aurik",
    companyId: 2,
    type: "VENDEU_GANHOU",
    input: "NFE",
    days: [20, 60],
    products: [...phones, "Smart TV"],
    audience: "Rede Tamandi",
    answer: "invited",
  },
  {
    name: "Ranking de verão",
    companyId: 2,
    type: "RANKING",
    input: "NFE",
    days: [10, 70],
    products: cooling,
    prizes: [
      [11, 500],
      [11, 200],
    ],
    audience: "Todas menos Verano",
    answer: "invited",
  },
  {
    name: "Tablet por pontos",
    companyId: 2,
    type: "VENDEU_GANHOU",
    input: "NFE",
    days: [-20, 20],
    products: ["Tablet"],
    audience: "Gerentes SP",
    answer: "invited",
    fields: { enabled: false },
  },

  /* Vendors with an application of their own. */
  {
    name: "Casa completa",
    companyId: 5,
    type: "VENDEU_GANHOU",
    input: "NFE",
    days: [-30, 30],
    products: ["Colchão", "Jogo"],
    fields: { realm: "quenby" },
  },
  {
    name: "Ranking Sala Tarvel",
    companyId: 6,
    type: "RANKING",
    input: "NFE",
    days: [-30, 30],
    products: ["Sofá", "Guarda-roupa"],
    prizes: [
      [11, 200],
      [11, 100],
    ],
    ranking: { instructions: "Os primeiros colocados ganham crédito no cartão." },
    fields: { realm: "tarvel" },
  },
  {
    name: "Sol em casa",
    companyId: 9,
    type: "VENDEU_GANHOU",
    input: "GENERIC",
    days: [-30, 30],
    products: ["Painel", "Inversor"],
    fields: { realm: "qz" },
  },
];

/** The client has a view of its own for this campaign. */
const estateAgencies: Plan = {
  id: 1189,
  name: "Parceria imobiliárias",
  companyId: 7,
  type: "META_LOJA",
  input: "NUMERIC",
  days: [-30, 60],
  products: ["Cesta"],
  goals: [units("Cestas da imobiliária", 30, { kind: "LOJA" })],
  fields: { realm: "melvo_campanhas" },
};

/** Three campaigns of each month of the last year. */
const ended = Array.from({ length: 12 }, (_, i) => 12 - i).flatMap((month): Omit<Plan, "id">[] => {
  // Each period covers 30 days, counting both ends, and they follow one another without gap or
  // overlap: month 2 runs from -115 to -86 and month 1 from -85 to -56. So even the latest ended
  // 56 days ago. Whatever is in more replaces the defaults, as companyId and input do for
  // "Controle em dia".
  const plan = (name: string, products: string[], more?: Partial<Plan>): Omit<Plan, "id"> => ({
    name,
    companyId: 2,
    type: "VENDEU_GANHOU",
    input: "NFE",
    days: [-30 * month - 55, -30 * month - 26],
    products,
    ...more,
  });
  // The months run from 12 down to 1, so the oldest comes first: month 12 gets the ids 1 to 3 and
  // month 1 the ids 34 to 36. A fourth campaign here would add twelve entries and move the id of
  // every running campaign.
  return [
    plan("Linha branca premiada", whiteGoods),
    plan("Meta smartphones do mês", phones, {
      type: "META",
      goals: [units("Smartphones vendidos", 3, { kind: "CAMPANHA", reward: 150 })],
    }),
    plan("Controle em dia", ["Plano"], { companyId: 3, input: "MSISDN" }),
  ];
});

/**
 * The 36 ended campaigns take the ids 1 to 36, so "Smartphones em dobro", the first of running, is
 * 37. The campaign for estate agencies is added after the numbering and keeps its 1189, far beyond
 * the counted ids.
 */
export const plans: Plan[] = [
  ...[...ended, ...running].map((plan, i) => ({ id: i + 1, ...plan })),
  estateAgencies,
];

/**
 * Filled once, when the module loads, with the same objects that plans holds. An entry added to
 * the array afterwards would not be found here, while a change to an existing object would be seen
 * through both.
 */
const byId = new Map(plans.map((plan) => [plan.id, plan]));

/** Campaigns that were made later have none. */
export const planOf = (campaignId: number): Partial<Plan> => byId.get(campaignId) ?? {};
