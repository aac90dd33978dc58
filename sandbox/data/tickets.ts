/*
 * Builds the help desk's sample tickets and the comments under them. Both tables call
 * plannedTickets and number its results from 20480 by position, so a comment finds its ticket only
 * while the plan comes out in the same order both times. A ticket's status decides how many lines
 * of its sample thread have been written so far. Dates start from the calendar's day, and
 * hoursAfter shifts them for replies and solutions.
 */
import { picture } from "../core/pictures.ts";
import type { Calendar } from "../core/seed.ts";
import { belongsTo, hasMany, type Tables } from "../core/tables.ts";

/** Ids of two fields of the help desk that hold a participant's mark and comment. */
export const ratingFields = [360016833452, 360032282072];

/** The participants have other ids at the help desk. */
export const authorOf = (userId: number) => 380_000_000 + userId;
/**
 * The id lies below the 380,000,000 that authorOf adds, so the desk and a participant do not share
 * an author id.
 */
export const helpDesk = { id: 370_000_001, name: "Rubem Talaia" };

/**
 * The category of each thread below has to be one of these values.
 */
export const categories = [
  { name: "Pontos e extrato", value: "pontos" },
  { name: "Registro de vendas", value: "vendas" },
  { name: "Resgate de prêmios", value: "premios" },
  { name: "Cadastro e acesso", value: "cadastro" },
  { name: "Outros assuntos", value: "outros" },
];

/**
 * The optional third item is the label from which the attached photo's picture is made; a line
 * without it gets empty picture lists.
 */
type Line = [from: "user" | "desk", text: string, picture?: string];

/** A subject with its category and what was written, and how far a ticket about it can get. */
const threads: { category: string; subject: string; lines: Line[] }[] = [
  {
    category: "vendas",
    subject: "Venda rejeitada por nota ilegível",
    lines: [
      [
        "user",
        "<p>Minha venda da Smart TV 55 foi rejeitada, mas a nota está certa. Segue a foto.</p>",
        "Nota 1",
      ],
      [
        "desk",
        "<p>Olá! Na foto falta a parte de baixo da nota. <strong>Você pode enviar outra, inteira?</strong></p>",
      ],
      ["user", "<p>Enviei agora.</p>", "Nota 2"],
      ["desk", "<p>Recebemos. A venda foi aprovada e os pontos entram amanhã.</p>"],
    ],
  },
  {
    category: "pontos",
    subject: "Pontos do mês passado não entraram",
    lines: [
      ["user", "<p>Bati a meta e os pontos ainda não aparecem no extrato.</p>"],
      [
        "desk",
        "<p>Bom dia! O pagamento das metas sai no quinto dia útil. Até lá eles ficam provisórios.</p>",
      ],
      ["user", "<p>Entendi, valeu!</p>"],
      ["desk", "<p>Os pontos já estão na sua carteira. Boas vendas!</p>"],
    ],
  },
  {
    category: "premios",
    subject: "Vale-presente não chegou por e-mail",
    lines: [
      ["user", "<p>Troquei meus pontos há dois dias e não recebi o vale.</p>"],
      [
        "desk",
        "<p>Vamos verificar com o parceiro. O e-mail do seu cadastro está certo?</p><ul><li>Confira também a caixa de spam.</li></ul>",
      ],
      ["user", "<p>O e-mail está certo e não está no spam.</p>"],
      ["desk", "<p>Reenviamos o vale. O código vale por doze meses.</p>"],
    ],
  },
  {
    category: "cadastro",
    subject: "Mudei de loja",
    lines: [
      ["user", "<p>Mudei para outra loja da rede. Perco as campanhas?</p>"],
      [
        "desk",
        "<p>Não! Atualize o local de trabalho em <em>Minha conta</em>. O que você já vendeu fica.</p>",
      ],
      ["user", "<p>A loja nova não aparece na busca.</p>"],
      ["desk", "<p>Cadastramos a loja. Pode procurar de novo pelo CNPJ.</p>"],
    ],
  },
];

/** How many lines the thread has in each status. */
const statuses: [status: string, lines: number][] = [
  ["Aberto", 1],
  ["Pendente", 2],
  ["Em espera", 3],
  ["Resolvido", 4],
  ["Fechado", 4],
];

/**
 * One ticket in short form, from which both tables derive their rows.
 */
interface PlannedTicket {
  userId: number;
  /**
   * Index into threads, which supplies subject, category and text.
   */
  thread: number;
  status: string;
  /**
   * How many lines of the thread exist so far, counted from its first.
   */
  lines: number;
  created: string;
  rated: boolean;
}

/** Those of the last days are still being answered. */
function plannedTickets(calendar: Calendar): PlannedTicket[] {
  // Days run from -150 to -61. As 17 and 110 share no factor, the 90 user ids are distinct and lie
  // between 10 and 119: i = 7 gives 119 % 110 = 9, hence user 19.
  const older = Array.from({ length: 90 }, (_, i) => ({ days: -150 + i, userId: 10 + ((i * 17) % 110) }));
  const others = older.map(({ days, userId }, i) => ({ days, userId, status: days < -20 ? 4 : i % 4 }));
  // The tickets of user 1 pair days and status indexes by position, so both arrays must keep the
  // same length. The ticket of day -4 has index 2, "Em espera", and therefore three lines.
  const own = [-70, -32, -9, -4, -2, -1].map((days, i) => ({
    days,
    userId: 1,
    status: [4, 3, 3, 2, 1, 0][i]!,
  }));
  // The position in the joined list picks thread and hour. The ticket of day -9 stands at 92, so
  // it takes thread 0 and 14:20 and gets id 20572.
  return [...others, ...own].map(({ days, userId, status }, i) => ({
    userId,
    thread: i % threads.length,
    status: statuses[status]![0],
    lines: statuses[status]![1],
    created: calendar.day(days, `1${i % 8}:20`),
    // One of the seller's tickets waits for her mark.
    rated: status > 2 && days !== -9,
  }));
}

export default {
  /** A ticket with a thread of comments, as a help desk keeps them. */
  tickets: {
    // A solution comes 30 hours after creation, later than the fourth comment at 27 hours. Of the
    // two rating fields, only the first receives a mark.
    rows: ({ make }) =>
      plannedTickets(make).map(({ userId, thread, status, created, rated }, i) => ({
        id: 20_480 + i,
        userId,
        subject: threads[thread]!.subject,
        description: null,
        category: threads[thread]!.category,
        status,
        closed: status === "Fechado",
        created,
        solvedAt: ["Resolvido", "Fechado"].includes(status) ? hoursAfter(created, 30) : null,
        authorId: authorOf(userId),
        custom_fields: ratingFields.map((id, j) => ({ id, value: rated && j === 0 ? "Bom" : null })),
      })),
    // Office users get an empty condition and see the tickets of everyone; others are held to
    // their own userId.
    only: ({ user }) => (user.isOfficeUser ? {} : { userId: user.id }),
    relations: { ticketComments: hasMany("ticket-comments"), user: belongsTo("users") },
  },
  "ticket-comments": {
    internal: true,
    // Comments follow each other at nine-hour steps: a "Pendente" ticket has two, at 0 and 9 hours
    // after its creation.
    rows: ({ make }) =>
      plannedTickets(make).flatMap(({ userId, thread, lines, created }, i) =>
        threads[thread]!.lines.slice(0, lines).map(([from, description, photo], j) => {
          // Thumbnails and attachments show the same list, empty for a line without a photo.
          const pictures = photo ? [`/s3/img/${picture("invoice", photo)}`] : [];
          return {
            ticketId: 20_480 + i,
            authorId: from === "user" ? authorOf(userId) : helpDesk.id,
            description,
            created: hoursAfter(created, j * 9),
            thumbnails: pictures,
            attachments: pictures,
          };
        }),
      ),
  },
} satisfies Tables;

/**
 * The result is in UTC, and a date that Date.parse cannot read makes toISOString throw a
 * RangeError.
 */
const hoursAfter = (date: string, hours: number) =>
  new Date(Date.parse(date) + hours * 3_600_000).toISOString();
