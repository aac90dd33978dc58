/*
 * Fills the news feed and decides who may read which post. Rows come from two sources, a
 * switched-off archive built from a few repeated titles and a hand-written list of recent posts,
 * and both pass through row, which fills in defaults and picks the type. On reading, users outside
 * the office are limited to the posts that addressedTo finds for them. On saving, a post is
 * checked for the picture, video or audience that its type and settings call for.
 */
import type { Database } from "../core/database.ts";
import { fail } from "../core/failure.ts";
import { picture } from "../core/pictures.ts";
import type { Maker } from "../core/seed.ts";
import { hasMany, type Tables } from "../core/tables.ts";
import { participantsOf } from "../operations/notifications.ts";

interface Post {
  /**
   * Counted from today, so negative numbers lie in the past and the feed never grows old.
   */
  days: number;
  title: string;
  subtitle?: string;
  text: string;
  /**
   * The text that the picture is made from, not an address. A post with both image and video
   * becomes an image post.
   */
  image?: string;
  video?: string;
  social?: boolean;
  /**
   * Without one, the post goes to everybody under the key ALL.
   */
  audience?: { key: string; value: (number | string)[] };
  /**
   * Counts as true when left out; the archive sets it to false.
   */
  enabled?: boolean;
}

/** The feed of the last weeks. */
const posts: Post[] = [
  {
    days: -1,
    title: "Festival Aurik: pontos em dobro nas TVs 4K",
    subtitle: "Só até o fim da semana",
    image: "Festival Aurik TV 4K em dobro",
    text: "<p>Cada <strong>Smart TV 4K</strong> registrada até domingo vale <strong>o dobro de pontos</strong>. Vale para as vendas de todas as lojas participantes.</p><p>Registre com a nota fiscal em mãos: a foto precisa mostrar a chave de acesso.</p>",
    social: true,
  },
  {
    days: -3,
    title: "Como fotografar a nota fiscal",
    subtitle: "Três cuidados para a venda ser aprovada na primeira vez",
    text: "<ol><li>Coloque a nota em um lugar claro, sem sombra.</li><li>Enquadre a nota inteira, do cabeçalho ao código de barras.</li><li>Confira se os 44 números da chave estão legíveis.</li></ol><p>Notas ilegíveis são a causa de <em>uma em cada quatro</em> rejeições.</p>",
  },
  {
    days: -5,
    title: "Conheça a linha Aurik S12 em dois minutos",
    subtitle: "Câmera, bateria e os argumentos que fecham a venda",
    video: "https://www.youtube.com/watch?v=M7lc1UVf-VE",
    text: "<p>Assista antes do turno e responda ao quiz da semana. Quem acerta 7 das 10 perguntas ganha pontos.</p>",
    social: true,
  },
  {
    days: -8,
    title: "Novos prêmios no catálogo",
    image: "Novos prêmios de cartão e recarga",
    text: "<p>Chegaram vales de supermercado, recarga de celular e cartões de presente a partir de poucos pontos. A entrega dos vales digitais é feita em até um dia útil.</p>",
    social: true,
  },
  {
    days: -11,
    title: "Lojas de São Paulo: visita da equipe Aurik",
    subtitle: "Treinamento no balcão, sem hora marcada",
    text: "<p>Nesta quinzena nossos promotores passam pelas lojas da capital e do interior com aparelhos para demonstração. Chame os colegas!</p>",
    audience: { key: "UF", value: [26] },
  },
  {
    days: -14,
    title: "Campeões do ranking do mês passado",
    subtitle: "Parabéns a quem subiu ao pódio",
    image: "Campeões do ranking",
    text: "<p>As 20 primeiras posições já receberam os prêmios. O novo ranking começou do zero: todo mundo larga da mesma linha.</p>",
    social: true,
  },
  {
    days: -20,
    title: "Rede Tamandi entra na campanha de climatização",
    text: "<p>Vendedores das <strong>Lojas Tamandi</strong> agora pontuam com ar-condicionado e ventilador. Aceite o convite na tela inicial para participar.</p>",
    audience: { key: "MERCHANT", value: [1] },
  },
  {
    days: -26,
    title: "Mantenha seu celular atualizado",
    text: "<p>Mandamos um código por SMS para confirmar os resgates. Confira em <em>Minha conta</em> se o número cadastrado ainda é o seu.</p>",
  },
];

/** What the office finds when it pages back. */
const archived: [title: string, text: string][] = [
  ["Calendário de campanhas", "Veja o que começa, o que termina e quando saem os resultados deste mês."],
  ["Resultado do ranking", "A apuração terminou e os prêmios seguem para as carteiras até o dia 10."],
  ["Dicas de venda", "Ofereça a garantia estendida junto com o produto: um em cada três clientes aceita."],
  ["Quem mais vendeu", "Conheça os vendedores que lideraram o mês em cada regional."],
];

/** The condition on posts that a participant may read: switched on, and for an audience that holds them. */
export function addressedTo(db: Database, userId: number) {
  // Each post that is switched on is tested by asking for its participants narrowed to this one
  // user, so the rules for audiences stay in participantsOf. That makes one query per post each
  // time the condition is built.
  const posts = db
    .rows("news")
    .filter(
      ({ enabled, audience: { key, value, negative } }) =>
        enabled && participantsOf(db, key, value, negative, { id: userId }).length > 0,
    );
  // A condition on ids, to be combined with other filters. If no post addresses the user, the list
  // is empty.
  return { id: { inq: posts.map(({ id }) => id) } };
}

export default {
  "news-types": { rows: () => ["Texto", "Imagem", "Vídeo"].map((name) => ({ name })) },
  news: {
    // Runs from oldest to newest. Thirteen months, from fourteen back to two back, get four posts
    // each on the 10th, 15th, 20th and 25th, which makes 52. The recent posts are written newest
    // first and so are reversed; news-users counts from the end and depends on this.
    rows: ({ make }) => [
      ...Array.from({ length: 13 }, (_, i) => make.month(i - 14)).flatMap((month) =>
        archived.map(([title, text], i) =>
          row(
            { title: `${title} ${month.slice(5, 7)}/${month.slice(0, 4)}`, text, enabled: false },
            `${month.slice(0, 8)}${10 + i * 5}T12:00:00.000Z`,
            make,
          ),
        ),
      ),
      ...posts.map((post) => row(post, make.day(post.days, "13:00"), make)).reverse(),
    ],
    // An empty condition lets the office see everything, including posts that are switched off.
    only: ({ db, user }) => (user.isOfficeUser ? {} : addressedTo(db, user.id)),
    relations: { newsUsers: hasMany("news-users") },
    beforeSave(post) {
      // The numbers follow the order of news-types: 2 is the image and 3 the video. Text posts
      // need neither.
      if (post.newsTypeId === 2 && !post.bodyImage) fail(422, "Envie a imagem da notícia.");
      if (post.newsTypeId === 3 && !post.bodyVideo) fail(422, "Informe o link do vídeo.");
      const { key, value, negative } = post.audience;
      // An empty audience is accepted only for ALL or when it is negative, where the values name
      // those left out.
      if (key !== "ALL" && value.length === 0 && !negative) fail(422, "Escolha quem recebe a notícia.");
      // message repeats bodyText and is overwritten on each save, so a change made to message
      // alone is lost.
      return { ...post, message: post.bodyText };
    },
  },
  "news-users": {
    // Takes four of the eight recent posts and leaves the newest two without a reaction. User 1
    // likes the first and third of them, from 14 and 8 days ago, and shared the second on
    // WhatsApp.
    rows: ({ db }) =>
      db
        .rows("news")
        .slice(-6, -2)
        .map(({ id }, i) => ({
          newsId: id,
          userId: 1,
          liked: i % 2 === 0,
          download: 0,
          facebook: 0,
          whatsapp: i === 1 ? 1 : 0,
          linkedin: 0,
        })),
  },
} satisfies Tables;

/** A post with all its fields. */
const row = (
  { title, subtitle, text, image, video, social, audience, enabled }: Omit<Post, "days">,
  created: string,
  make: Maker,
) => ({
  companyId: 2,
  userId: 4,
  title,
  subtitle: subtitle ?? null,
  newsTypeId: image ? 2 : video ? 3 : 1,
  bodyText: text,
  message: text,
  bodyImage: image ? picture("banner", image) : null,
  bodyVideo: video ?? null,
  sendPush: false,
  socialEnabled: social ?? false,
  enabled: enabled ?? true,
  audience: audience ?? { key: "ALL", value: [] },
  created,
  countLike: make.int(12, 240),
  download: make.int(0, 30),
  facebook: make.int(0, 25),
  whatsapp: make.int(5, 90),
  linkedin: make.int(0, 8),
});
