/*
 * Generates the sandbox's awards, their options and the redemptions made with them, and answers
 * the screens that list those redemptions. An entry of the catalogue names a kind, the kind names
 * a group, an input and a method, and the ids of input and method come from their place in the two
 * word lists. Options and custom exchanges build on the catalogue; redemptions then join users
 * with one or the other and derive status, target and receipt. The views at the end read the
 * stored redemptions. Ids and list positions are shared by these steps, so reordering a list
 * changes what stored numbers mean.
 */
import type { Database } from "../core/database.ts";
import { cents } from "../core/ledger.ts";
import { picture } from "../core/pictures.ts";
import { type Maker, wallClock } from "../core/seed.ts";
import { belongsTo, hasMany, type Tables } from "../core/tables.ts";
import { notPeople, searched } from "../story/history.ts";
import { prizesSent } from "./consumers.ts";

/**
 * Declaration merging ties these table names to their row types. It exists for the type checker
 * and does nothing at run time.
 */
declare module "../core/tables.ts" {
  interface Records {
    awards: Award;
    "award-options": AwardOption;
    "award-exchanges": AwardExchange;
  }
}

/**
 * awardInputId and awardMethodId are places in the two word lists counted from 1, so readers
 * subtract 1. The index signature lets further fields through unchecked; a misspelt field name is
 * not reported.
 */
export interface Award {
  id: number;
  name: string;
  awardGroupId: number;
  awardInputId: number;
  awardMethodId: number;
  [field: string]: any;
}

/**
 * For generated options price and value are equal, and cost is 97% of them.
 */
export interface AwardOption {
  id: number;
  awardId: number;
  price: number;
  cost: number;
  value: number | null;
  [field: string]: any;
}

/**
 * A generated redemption has either awardOptionId or customExchangeId and null in the other, while
 * awardId is filled in both cases.
 */
export interface AwardExchange {
  id: number;
  userId: number | null;
  awardId: number;
  awardOptionId: number | null;
  customExchangeId: number | null;
  awardStatusId: number;
  created: string;
  [field: string]: any;
}

/** The first of each list is what the editor proposes for a new award. */
const inputs = words("EMAIL ADDRESS CARD PHONE BANK_ACCOUNT BILLET LIVELO CPF PIX");
/**
 * GIFTTY stands fifth, so an award stores 5 and readers take methods[5 - 1]. Add new words at the
 * end, or the stored ids point at another method.
 */
const methods = words("EXTERNAL MANUAL TRANSFER CARD GIFTTY RECHARGE");

/**
 * The texts have to match the keys of groups and the words of inputs and methods exactly. An
 * unknown word would give indexOf() -1 and thus the id 0, and an unknown group an undefined id.
 */
const kinds = {
  gift: { group: "Vales-presente", input: "EMAIL", method: "GIFTTY" },
  code: { group: "Vales-presente", input: "CPF", method: "GIFTTY" },
  cone: { group: "Vales-presente", input: "EMAIL", method: "MANUAL" },
  bank: { group: "Dinheiro e contas", input: "BANK_ACCOUNT", method: "TRANSFER" },
  pix: { group: "Dinheiro e contas", input: "PIX", method: "TRANSFER" },
  bill: { group: "Dinheiro e contas", input: "BILLET", method: "TRANSFER" },
  points: { group: "Dinheiro e contas", input: "LIVELO", method: "TRANSFER" },
  card: { group: "Cartões", input: "CARD", method: "CARD" },
  mobile: { group: "Recargas", input: "PHONE", method: "RECHARGE" },
  transport: { group: "Recargas", input: "CPF", method: "RECHARGE" },
  product: { group: "Produtos", input: "ADDRESS", method: "MANUAL" },
  credit: { group: "Consumidores", input: "PHONE", method: "EXTERNAL" },
  film: { group: "Consumidores", input: "EMAIL", method: "EXTERNAL" },
};
/** A role lists groups and awards side by side, so that their ids differ. The client hides group 4. */
const groups: Record<string, number> = {
  Destaques: 3,
  "Vales-presente": 5,
  "Dinheiro e contas": 6,
  Cartões: 7,
  Recargas: 8,
  Produtos: 9,
  Consumidores: 4,
};

/**
 * These flag sets are spread into the last element of a catalogue entry and from there over the
 * false defaults of the award row.
 */
const highlight = { isHighlight: true, isCategoryHighlight: true };
const best = { isBestChoice: true };
const restricted = { hasRestriction: true };
/**
 * The awards that carry this, 13, 14 and 178, are the ones custom-exchanges draws from; keep the
 * two in step.
 */
const open = { allowCustomValue: true };

/** With the fixed values. The client knows some by their ids: 11, 13, 112, 172 and 178. */
const catalogue: [id: number, name: string, kind: keyof typeof kinds, values: number[], more?: object][] = [
  [1, "Crédito no celular", "credit", [15, 15, 15, 15], { hidden: true }],
  [2, "Filmes para ver em casa", "film", [9, 18, 27, 45], { hidden: true }],
  [11, "Cartão pré-pago", "card", [50, 100, 200, 500], { ...highlight, ...best }],
  [12, "Cartão refeição", "card", [100, 200, 300]],
  [13, "Transferência bancária", "bank", [100, 300], { ...open, min: 50, max: 2000, fee: "3.50" }],
  [14, "Pix", "pix", [50, 100, 200], { ...open, ...highlight, min: 10, max: 1000, feeRate: 1.02 }],
  [15, "Pagamento de boletos", "bill", [5]],
  [16, "Pontos Livelo", "points", [100]],
  [20, "Vale-compras Casa Verano", "gift", [50, 100, 200], { ...highlight, ...best }],
  [21, "Vale Cinema Tela Grande", "gift", [35, 70], best],
  [22, "Vale Restaurante Bom Prato", "gift", [40, 80, 120]],
  [23, "Vale Combustível Rota Certa", "code", [50, 100, 150], best],
  [24, "Assinatura Música Viva", "gift", [22, 60]],
  [25, "Vale Games Arena", "gift", [30, 60, 100]],
  [26, "Vale Farmácia Boa Hora", "gift", [30, 50, 100], { paused: true }],
  [30, "Recarga de celular", "mobile", [15, 20, 30, 50], { ...highlight, ...best }],
  [31, "Recarga de transporte", "transport", [20, 50]],
  [40, "Fone de ouvido Bluetooth", "product", [149], highlight],
  [41, "Liquidificador 900 W", "product", [189]],
  [42, "Smart TV 43 polegadas", "product", [1790], restricted],
  [43, "Mochila para notebook", "product", [129]],
  [44, "Bicicleta aro 29", "product", [1390], { ...restricted, enabled: false }],
  [112, "Vale-presente Livraria do Largo", "gift", [25, 50, 100]],
  [172, "Casquinha Sorvetes Nevada", "cone", [6]],
  [178, "Prêmio sob medida", "product", [], { ...restricted, ...open, allowOnlyInteger: true, min: 100 }],
];
/**
 * Has to stay the id of the catalogue entry of kind cone. Redemptions take its first option
 * without a check, and the list for manual delivery leaves this award out.
 */
const coneAward = 172;

/**
 * Keyed by input. Inputs without an entry, such as PIX or BANK_ACCOUNT, get the general sentence
 * of two working days in the award's description. The texts are HTML because that description is.
 */
const deliveries: Record<string, string> = {
  EMAIL: "O código chega no seu e-mail em até <strong>2 dias úteis</strong>.",
  ADDRESS: "A entrega é feita no endereço cadastrado em até <strong>15 dias úteis</strong>.",
  CARD: "O valor é creditado no seu cartão em até <strong>3 dias úteis</strong>.",
  PHONE: "O crédito entra no número informado em até <strong>24 horas</strong>.",
};

/** The options of the consumers' prizes have fixed ids too. */
const consumerOptions: Record<number, string[]> = {
  1: ["Crédito VIREL", "Crédito DORVA", "Crédito SALTI", "Crédito para outras operadoras"],
  2: ["1 Filme", "2 Filmes", "3 Filmes", "5 Filmes"],
};

/**
 * The numbers are used directly further down: 3 gets a receipt and counts in the monthly report, 4
 * has no integration code yet and waits in the list for manual delivery.
 */
const statuses: Record<number, string> = {
  1: "Em processamento",
  2: "Recusado",
  3: "Entregue",
  4: "Novo",
  5: "Cancelado",
  6: "Enviado ao parceiro",
};

/**
 * The row builders are functions, so they may use constants declared below, such as more and
 * receipt. Calling one while this module is still loading would throw.
 */
export default {
  "award-groups": {
    // No kind refers to Destaques, so no generated award has it as its group.
    rows: () => Object.entries(groups).map(([name, id]) => ({ id, name, isHighlight: name === "Destaques" })),
    relations: { awards: hasMany("awards") },
  },
  "award-inputs": { rows: () => inputs.map((key) => ({ key })) },
  "award-methods": { rows: () => methods.map((key) => ({ key })) },
  "award-statuses": {
    // Object.entries() gives the keys as text; without Number() the ids would not equal the
    // numeric awardStatusId of a redemption.
    rows: () => Object.entries(statuses).map(([id, description]) => ({ id: Number(id), description })),
  },

  awards: {
    // Defaults come first and the catalogue's extras last, so the extras win: award 44 ends up
    // with enabled false. Award 11 is the third entry and of kind card, which gives group 7, input
    // 3, method 4, displayOrder 3 and the code LUM-1011.
    rows: ({ make }) =>
      catalogue.map(([id, name, kind, , more], i) => ({
        id,
        name,
        internalName: `${name} (${kinds[kind].method.toLowerCase()})`,
        reportLabel: name.split(" ").slice(0, 2).join(" "),
        description: `<p>${name}.</p><p>${deliveries[kinds[kind].input] ?? "O valor chega em até <strong>2 dias úteis</strong>."}</p>`,
        picture: picture("award", name),
        banner: null,
        awardGroupId: groups[kinds[kind].group],
        awardInputId: inputs.indexOf(kinds[kind].input) + 1,
        awardMethodId: methods.indexOf(kinds[kind].method) + 1,
        realmId: 1,
        integrationCode: `LUM-${1000 + id}`,
        displayOrder: i + 1,
        highlightDisplayOrder: i + 1,
        enabled: true,
        paused: false,
        hidden: false,
        isHighlight: false,
        isCategoryHighlight: false,
        isBestChoice: false,
        hasRestriction: false,
        allowCustomValue: false,
        allowOnlyInteger: false,
        min: null,
        max: null,
        fee: null,
        feeRate: null,
        lastEditionBy: "Helena Magalhães Rocha",
        created: make.day(-400 + i * 3, "12:00"),
        ...notPeople,
        ...more,
      })),
    relations: { awardOptions: hasMany("award-options") },
  },

  "award-options": {
    // One row for each value of an award. Award 178 has no values and so no options; it can be
    // redeemed through a custom exchange alone. The eight options of awards 1 and 2 come first
    // because these awards open the catalogue, so nothing should be put before them.
    rows: () =>
      catalogue.flatMap(([awardId, , kind, values]) =>
        values.map((value, i) => {
          // Kinds are looked up for their input, which decides the text, the fee and the duration.
          const { input } = kinds[kind];
          const amounts: Record<string, string> = { BILLET: "Pagar um boleto", LIVELO: "Transferir pontos" };
          // The first text found wins: award 2 at index 1 gives "2 Filmes", award 15 gives "Pagar
          // um boleto", and award 20 with value 50 gives "R$ 50".
          const option = consumerOptions[awardId]?.[i] ?? amounts[input] ?? `R$ ${value}`;
          // The cost is computed in whole cents before dividing: 35 * 97 = 3395, hence 33.95. The
          // integration code is not unique, since award 1 has the value 15 four times.
          return {
            awardId,
            option,
            description: option,
            integrationCode: `${awardId}-${value}`,
            displayOrder: i + 1,
            price: value,
            cost: Math.round(value * 97) / 100,
            value,
            fee: input === "BILLET" ? 2.5 : null,
            duration: input === "EMAIL" ? 90 : 0,
            enabled: 1,
            created: "2023-02-01T12:00:00.000Z",
          };
        }),
      ),
  },

  "award-realms": {
    // One row for each pair of realm and award, without the consumers' prizes. In the three named
    // realms all these awards are enabled and no chance is drawn; elsewhere the draw decides. Ids
    // from 40 up, which include 112, 172 and 178, are not marked secure.
    rows: ({ db, make }) =>
      db.rows("realms").flatMap((realm) =>
        catalogue
          .filter(([, , kind]) => kinds[kind].group !== "Consumidores")
          .map(([awardId]) => ({
            awardId,
            realmId: realm.id,
            enabled: ["lumora", "pontua", "seguro"].includes(realm.name) || make.chance(0.8),
            secure: awardId < 40,
          })),
      ),
  },
  "merchant-award-realms": {},
  "award-users": {
    rows: () => [11, 21, 30].map((awardId) => ({ awardId, userId: 1 })),
  },
  "award-filters": {
    // blockOf() reads the award, so both ids have to be in the catalogue. The block's own fields
    // are spread after it and would win over equal names.
    rows: ({ db, make }) =>
      [
        { awardId: 31, filterKey: "ALL", value: [] as number[] },
        { awardId: 43, filterKey: "MERCHANT", value: [2, 3] },
      ].map((block, i) => ({
        ...blockOf(db, block.awardId),
        ...block,
        realm: "lumora",
        created: make.day(-90 + i * 30, "14:10"),
      })),
  },

  "custom-exchanges": {
    // A stock of 40 amounts chosen by users. The redemptions below take from it, and those left
    // over stay as exchanges nobody refers to.
    rows: ({ make }) =>
      Array.from({ length: 40 }, () => {
        // Repeating 14 makes Pix three times as likely as each of the others.
        const awardId = make.pick([13, 14, 14, 14, 178]);
        // Award 178 gets hundreds from 200 up, the others multiples of 5 from 50 up, so that the
        // lower limits in the catalogue (100, 50 and 10) are respected.
        const value = awardId === 178 ? make.int(2, 9) * 100 : make.int(10, 24) * 5;
        // Read from the catalogue and not from the award row, where an absent feeRate is null: the
        // default of 1 replaces undefined but not null, and a null rate would multiply to 0.
        const { fee, feeRate = 1 }: { fee?: string; feeRate?: number } = more(awardId);
        // The fee is kept as text, hence Number(). A value of 100 costs 100 * 1 + 3.50 = 103.50
        // with award 13 and 100 * 1.02 = 102 with award 14.
        return { awardId, value, price: cents(value * feeRate + Number(fee ?? 0)) };
      }),
  },

  "award-exchanges": {
    // Works in two passes: first it decides who redeems on which day and sorts that, then it draws
    // award, status and target for each event, oldest first.
    rows({ db, make }) {
      // Users without an account redeem nothing. The first one left gets the long regular history
      // below, so this list must not be empty.
      const participants = db.rows("users").filter((user) => user.accountId);
      // pop() below shortens this array, so it works on a copy and leaves the table's rows alone.
      const customs = [...db.rows("custom-exchanges")];
      // Leaves out the consumers' prizes, options of 200 or more, and the awards for bills and
      // points, for which delivery() has no target of their own.
      const options = db
        .rows("award-options")
        .filter(({ awardId, price }) => awardId > 10 && price < 200 && ![15, 16].includes(awardId));
      // The catalogue gives this award a single value, so the first option is the one.
      const cone = db.by("award-options", "awardId", coneAward)[0]!;
      // The first participant redeems each fifth day, from day -1 back to -1 - 63 * 5 = -316. The
      // others get a few redemptions, drawn from a short or a long period, and with a chance of
      // 0.4 a recent cone.
      const events = [
        ...Array.from({ length: 64 }, (_, i) => ({ user: participants[0]!, day: -1 - i * 5, cone: false })),
        ...participants.slice(1).flatMap((user) => [
          ...Array.from({ length: make.int(0, 3) }, () => ({
            user,
            day: -make.int(1, make.pick([30, 300])),
            cone: false,
          })),
          ...(make.chance(0.4) ? [{ user, day: -make.int(1, 25), cone: true }] : []),
        ]),
      ].sort((a, b) => a.day - b.day);
      const redemptions = events.map(({ user, day, cone: isCone }) => {
        // Cones never use a custom exchange. Once the stock is used up pop() gives undefined, and
        // the redemption falls back to a normal option.
        const custom = !isCone && make.chance(0.12) ? customs.pop() : undefined;
        // Drawn even when a custom exchange was taken; the option is then ignored, and award and
        // awardOptionId follow the exchange.
        const option = isCone ? cone : make.pick(options);
        const award = db.find("awards", (custom ?? option).awardId)!;
        // Recent redemptions are mostly new (4). One choice in five depends on the age: on day -2
        // it is 6, on day -10 it is 3. From day -30 back nothing is pending: custom exchanges are
        // delivered, and of the others six choices in eight are, the rest being refused or
        // cancelled.
        const awardStatusId =
          day > -30
            ? make.pick([4, 4, 4, 1, day > -3 ? 6 : 3])
            : custom
              ? 3
              : make.pick([3, 3, 3, 3, 3, 3, 2, 5]);
        // Hours start at 11 and minutes at 10, so both have two digits without padding.
        const created = make.day(day, `${make.int(11, 23)}:${make.int(10, 59)}`);
        const code = make.digits(8);
        const target = delivery(inputs[award.awardInputId - 1]!, user, make, db);
        // The remainder keeps the sign of the day, so it is compared with a negative number. In
        // the series of five days this matches -41, -121, -201 and -281.
        const isPrize = user.id === 1 && day % 80 === -41;
        // The request code and the receipt share the same digits, with PED and LUM in front. A new
        // redemption has neither, and one that was not delivered has no receipt.
        return {
          userId: user.id,
          ...searched(user),
          awardId: award.id,
          awardOptionId: custom ? null : option.id,
          customExchangeId: custom?.id ?? null,
          awardStatusId,
          input: target.input,
          inputDetail: isPrize ? { ...target.inputDetail, ...fromRanking } : target.inputDetail,
          integrationCode: awardStatusId === 4 ? null : `PED${code}`,
          integrationDetail: awardStatusId === 3 ? receipt(award, `LUM${code}`) : null,
          companyId: make.pick([2, 2, 2, 3]),
          consumerRequestId: null,
          created,
          modified: created,
        };
      });
      // The consumers' prizes stand before the redemptions whatever their dates, so the whole
      // table is not in order of time.
      return [...prizesSent(db), ...redemptions];
    },
    relations: { user: belongsTo("users") },
    // The fields from searched() are copies of user data, so they are taken afresh on each save.
    // An exchange without a user keeps its own. The time comes last and replaces one that was sent
    // along.
    beforeSave: (exchange, _stored, db) => ({
      ...exchange,
      ...(exchange.userId && searched(db.find("users", exchange.userId)!)),
      modified: new Date().toISOString(),
    }),
  },

  "award-exchanges/my": {
    // Both ways to the award are included, since a redemption has either an option or a custom
    // exchange.
    view: ({ db, user }) =>
      db.list("award-exchanges", {
        where: { userId: user.id },
        include: ["awardStatus", { awardOption: { award: "awardMethod" } }, { customExchange: "award" }],
      }),
  },
  /** What the office has to deliver by hand; the cones have a list of their own. */
  "manage-award-exchanges": {
    // The value comes from the custom exchange first and otherwise from the option. A null input,
    // as delivery() returns for products, is shown as the registered address.
    view: ({ db }) =>
      db
        .list("award-exchanges", {
          where: { awardStatusId: 4, awardId: { neq: coneAward }, userId: { neq: null } },
          include: ["user", "awardOption", "customExchange"],
        })
        .map(({ id, input, awardId, awardOption, customExchange, user, created }) => ({
          id,
          input: input ?? "Endereço cadastrado",
          awardId,
          awardName: db.find("awards", awardId)?.name,
          value: (customExchange ?? awardOption)?.value,
          userName: user?.name,
          userMobile: user?.mobile,
          userEmail: user?.email,
          created,
        })),
  },
  "award-exchanges/finantial-report": {
    parameters: ["year", "month"],
    // The month needs its leading zero: as a prefix, a month of "1" would match October to
    // December. The cost of an option is used where there is one; a custom exchange has no cost,
    // so its full value counts.
    view: ({ db, parameters: { year, month } }) =>
      db
        .rows("award-exchanges")
        .filter(
          ({ created, awardStatusId }) =>
            wallClock(created).startsWith(`${year}-${month}`) && awardStatusId === 3,
        )
        .map(({ id, awardId, awardOptionId, customExchangeId, integrationCode, created }) => ({
          id,
          key: methods[db.find("awards", awardId)!.awardMethodId - 1],
          integrationCode,
          custo:
            db.find("award-options", awardOptionId)?.cost ??
            db.find("custom-exchanges", customExchangeId)?.value,
          created,
        })),
  },

  "user-cards": {
    // User 1 has two cards without a draw, other participants one with a chance of 0.4. The
    // enabled card is created first, and delivery() relies on that when it takes a user's first
    // card.
    rows: ({ db, make }) =>
      db
        .rows("users")
        .filter((user) => user.accountId && (user.id === 1 || make.chance(0.4)))
        .flatMap((user) =>
          Array.from({ length: user.id === 1 ? 2 : 1 }, (_, i) => ({
            userId: user.id,
            externalCode: `CP${make.digits(9)}`,
            cardNumber: `5094 **** **** ${make.digits(4)}`,
            enabled: i === 0,
            userCardStatus:
              i === 0
                ? { id: 1, description: "Ativo" }
                : { id: 3, description: "Cartão bloqueado por perda" },
            created: make.day(-make.int(40, 400), "16:00"),
          })),
        ),
  },
} satisfies Tables;

/**
 * The extras of a catalogue entry, or an empty object both for an award without extras and for an
 * unknown id.
 */
const more = (awardId: number): object => catalogue.find(([id]) => id === awardId)?.[4] ?? {};

/**
 * Has to remain a function declaration: inputs and methods call it at the top while the module
 * loads, before a constant down here would have a value.
 */
function words(text: string) {
  return text.split(" ");
}

/** Some redemptions are made by the system. */
const fromRanking = { fromSystem: true, systemDisplayInfo: "Prêmio do ranking" };

/** Each integrator answers in a form of its own. */
const receipt = ({ awardMethodId }: Award, code: string) =>
  methods[awardMethodId - 1] === "RECHARGE"
    ? { Pedido: { Informacoes: { codPedido: code } } }
    : { voucherCode: code };

/** What a list of blocks shows of the award. */
export function blockOf(db: Database, awardId: number) {
  // The award has to exist, or the destructuring throws. Inside this function picture is the
  // award's field and hides the imported function.
  const { name, picture } = db.find("awards", awardId)!;
  return { description: `Bloqueio de ${name}`, picture };
}

/** The target of a delivery, as the redemption screens send it. */
function delivery(kind: string, user: any, make: Maker, db: Database) {
  // Each kind with a target of its own returns early; whatever is left is treated as e-mail at the
  // end.
  const { email, cpf } = user;
  if (kind === "ADDRESS") {
    // The address goes into the detail as id and postal code. A user without contact data gets an
    // empty detail instead of an error.
    const home = db.find("contact-data", user.contactDataId);
    return { input: null, inputDetail: home ? { id: home.id, postalCode: home.postalCode } : {} };
  }
  if (kind === "BANK_ACCOUNT") return { input: null, inputDetail: {} };
  if (kind === "CARD")
    return { input: String(db.by("user-cards", "userId", user.id)[0]?.id ?? ""), inputDetail: {} };
  if (kind === "PHONE") {
    // Cut after the second and the seventh digit, so eleven digits become groups of 2, 5 and 4.
    // The input keeps the bare digits.
    const mobile = user.mobile ?? "11987654321";
    const phone = `(${mobile.slice(0, 2)}) ${mobile.slice(2, 7)}-${mobile.slice(7)}`;
    return { input: mobile, inputDetail: { phone } };
  }
  if (kind === "CPF") return { input: cpf, inputDetail: { cpf } };
  if (kind === "PIX") return { input: email, inputDetail: { pixKey: email, chave: email } };
  // Some people have another address by now than when they redeemed.
  const former = make.chance(0.2) && email ? email.replace("@", ".antigo@") : email;
  // Both places carry the same text, changed or not. A user without e-mail keeps the empty value,
  // since replace() is reached only with a text.
  return { input: former, inputDetail: { email: former } };
}
