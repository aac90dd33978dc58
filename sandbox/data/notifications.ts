/*
 * Builds the notification tables from constants: a few hand-written messages and 52 weekly ranking
 * notices become batches, and each batch becomes one notification per recipient. A batch's id is
 * its place in the sorted batches constant, counted from 1, and the batch, schedule and
 * notification rows all rely on that numbering. The batch rows count their answers from the
 * notifications table, which reads the constant and not the batch table, so the two don't wait for
 * each other. A batch that is still being sent starts a timer that later marks it and its
 * notifications as sent.
 */
import type { Database } from "../core/database.ts";
import { picture } from "../core/pictures.ts";
import type { Maker } from "../core/seed.ts";
import { hasMany, hasOne, type Tables } from "../core/tables.ts";
import { invitedUserId } from "../story/plans.ts";

/** The client knows the types 9 and 10 by their ids. */
const types: [id: number, key: string, name: string, description: string, mobile: boolean][] = [
  [1, "MESSAGE", "Mensagem", "Mensagem com confirmação de leitura", true],
  [2, "QUESTION", "Pergunta", "Pergunta com resposta sim ou não", true],
  [3, "QUESTION_TEXT", "Pergunta aberta", "Pergunta com resposta escrita", true],
  [4, "RATE", "Avaliação", "Avaliação com nota de 1 a 5", true],
  [5, "MESSAGE", "Aviso do sistema", "Aviso criado pelo sistema", false],
  [9, "REDIRECT", "Redirecionamento", "Mensagem que abre uma tela do aplicativo", true],
  [10, "MESSAGE", "Notificação nativa", "Mensagem enviada aos celulares", true],
];

/**
 * Message.source points here by position, counted from 1, so a new name belongs at the end. All
 * but the first count as automated.
 */
const sources = ["Escritório", "Validação de vendas", "Metas e rankings", "Resgate de prêmios"];

interface Message {
  /**
   * Offset handed to make.day, negative throughout. It also orders the batches, and a multiple of
   * 3 brings an expiration date 40 days later: -9 expires at day 31.
   */
  days: number;
  title: string;
  message: string;
  /**
   * An id from types, not a position in it: 9 is the sixth entry.
   */
  type: number;
  source?: number;
  companyId?: number;
  /**
   * Absent once the batch has been sent. With a state, sendAt is null and the notifications stay
   * at status 1; only "scheduled" gets a schedule row and only "sending" starts the timer.
   */
  state?: "created" | "scheduled" | "sending";
  picture?: string;
  action?: string;
  anonymous?: boolean;
  /**
   * Leaves both fixed sellers, user 1 and the invited one, out of the recipients.
   */
  block?: boolean;
  /** Not answered yet by the seller who has all kinds; by Marina Duarte only where it leads to a screen. */
  waits?: boolean;
}

/**
 * Messages of the same day keep this order, as the sort is stable. The four at -1 get the last
 * ids, 59 to 62.
 */
const messages: Message[] = [
  {
    days: -1,
    title: "Pontos em dobro nas TVs 4K",
    message: "Cada Smart TV 4K registrada até domingo vale o dobro de pontos.",
    type: 1,
    picture: "Festival Aurik TV 4K em dobro",
    waits: true,
  },
  {
    days: -2,
    title: "Treinamento no sábado",
    message: "Você vai participar do treinamento de linha branca neste sábado, às 9h?",
    type: 2,
    waits: true,
  },
  {
    days: -3,
    title: "O que os clientes perguntam?",
    message: "Qual é a dúvida mais comum de quem quer comprar um smartphone na sua loja?",
    type: 3,
    waits: true,
  },
  {
    days: -4,
    title: "Sua opinião sobre o material de apoio",
    message: "Que nota você dá para o material de apoio das campanhas?",
    type: 4,
    anonymous: true,
    waits: true,
  },
  {
    days: -5,
    title: "Novos prêmios no catálogo",
    message: "Há vales e recargas a partir de poucos pontos. Veja o que dá para trocar hoje.",
    type: 9,
    action: "/award-list",
    waits: true,
  },
  {
    days: -1,
    title: "Última semana do ranking",
    message: "Faltam poucos dias: confira sua posição e registre todas as vendas.",
    type: 1,
    state: "created",
  },
  {
    days: -1,
    title: "Convite para o lançamento",
    message: "Você quer receber o kit de demonstração do novo Aurik Dobra?",
    type: 2,
    state: "scheduled",
  },
  {
    days: -1,
    title: "Como foi o seu mês?",
    message: "Dê uma nota para as campanhas deste mês.",
    type: 4,
    state: "sending",
  },
  {
    days: -9,
    title: "Confirme sua loja",
    message: "Você continua trabalhando na mesma loja?",
    type: 2,
    block: true,
  },
  {
    days: -12,
    title: "Fibra para todos",
    message: "A campanha da Fibra Vek foi prorrogada por quinze dias.",
    type: 10,
    companyId: 4,
  },
];

/** Every week the system tells how the ranking stands. */
const weekly = Array.from(
  { length: 52 },
  (_, i): Message => ({
    days: -15 - i * 7,
    title: "Ranking atualizado",
    message: `O ranking da ${52 - i}ª semana já considera as vendas validadas até ontem.`,
    type: 5,
    source: 3,
    companyId: i % 5 === 4 ? 3 : 2,
  }),
);

/** The oldest has the lowest id. */
const batches = [...messages, ...weekly].sort((a, b) => a.days - b.days);

const texts = ["Se a bateria dura o dia todo", "Se parcela sem juros", "Qual tira a melhor foto", "Garantia"];

/**
 * Gives the answer in the form its type calls for. It is asked only for notifications that were
 * read, so an unread one keeps a null result and doesn't count as an interaction.
 */
function answer(type: number, make: Maker): string {
  if (type === 2) return make.chance(0.7) ? "confirm" : "deny";
  if (type === 3) return make.pick(texts);
  // Repeated entries weight the pick: 5 fills three of seven places, 4 two, and 1 never comes up.
  return type === 4 ? String(make.pick([2, 3, 4, 4, 5, 5, 5])) : "ok";
}

export default {
  "notification-types": {
    rows: () => types.map(([id, key, name, description, mobile]) => ({ id, key, name, description, mobile })),
  },
  "notification-sources": { rows: () => sources.map((name, i) => ({ name, automated: i > 0 })) },
  "notification-statuses": {
    rows: () => ["Não enviada", "Enviada", "Entregue", "Lida"].map((description) => ({ description })),
  },
  "notification-batches": {
    // Here message is the rest of the seed object, not its text; action, anonymous and block are
    // read from it.
    rows: ({ db, make }) =>
      batches.map(({ days, title, type, source = 1, companyId = 2, state, ...message }, i) => {
        const id = i + 1;
        // The timer starts as the row is built, so the batch first shows as processing and as sent
        // 15 seconds later.
        if (state === "sending") finishSending(db, id);
        return {
          description: title,
          companyId,
          notificationTypeId: type,
          notificationSourceId: source,
          sendAt: state ? null : make.day(days, "11:00"),
          expirationDate: days % 3 === 0 ? make.day(days + 40) : null,
          push: type === 10 || source > 1,
          interaction: db.by("notifications", "notificationBatchId", id).filter(({ result }) => result)
            .length,
          processing: state === "sending",
          action: message.action ?? null,
          anonymous: message.anonymous ?? false,
          block: message.block ?? false,
          created: make.day(days, "10:30"),
        };
      }),
    relations: {
      notifications: hasMany("notifications"),
      notificationSchedule: hasOne("notification-schedules"),
    },
  },
  "notification-schedules": {
    rows: ({ make }) =>
      batches.flatMap(({ state }, i) =>
        state === "scheduled" ? [{ notificationBatchId: i + 1, scheduleDate: make.day(2, "13:00") }] : [],
      ),
  },
  notifications: {
    rows({ db, make }) {
      // The two fixed sellers are added by hand below. Leaving them out here keeps anyone from
      // getting the same notification twice.
      const people = db
        .rows("users")
        .filter(({ accountId, id }) => accountId && id > 9 && id !== invitedUserId);
      const invited = db.find("users", invitedUserId)!;
      const seller = db.find("users", 1)!;
      return batches.flatMap(
        ({ days, title, message, type, state, picture: drawn, waits, block, action }, i) => {
          const recipients = [...(block ? [] : [seller, invited]), ...make.some(people, make.int(20, 45))];
          return recipients.map((user) => {
            // The invited seller leaves everything with waits open, user 1 only what also has an
            // action: of the five such messages, user 1 has answered four.
            const isWaiting = waits && (user === invited || action);
            // Nobody has read a batch that still has a state. The fixed sellers read whatever
            // isn't waiting; for the others chance decides.
            const isRead = !state && (user === seller || user === invited ? !isWaiting : make.chance(0.6));
            return {
              notificationBatchId: i + 1,
              userId: user.id,
              title,
              message,
              img: drawn ? picture("banner", drawn) : null,
              notificationStatusId: state ? 1 : isRead ? 4 : make.int(2, 3),
              result: isRead ? answer(type, make) : null,
              created: make.day(days, "10:30"),
            };
          });
        },
      );
    },
  },
} satisfies Tables;

const sendingTime = 15_000;

/** It takes a while until all telephones have a message. */
export function finishSending(db: Database, batchId: number) {
  setTimeout(() => deliver(db, batchId), sendingTime);
}

export function deliver(db: Database, batchId: number) {
  // The batch may be gone by the time the timer fires; then nothing is updated.
  if (!db.find("notification-batches", batchId)) return;
  for (const { id } of db.by("notifications", "notificationBatchId", batchId)) {
    db.update("notifications", id, { notificationStatusId: 2 });
  }
  // The moment of delivery replaces the null that sendAt had while the batch was being sent.
  db.update("notification-batches", batchId, { processing: false, sendAt: new Date().toISOString() });
}
