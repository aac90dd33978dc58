/*
 * Answers the reports about people, each computed from the tables at the time of the request. Most
 * start from peopleOf, which joins a user with seller, place and activity, and then filter by the
 * parameters and flatten the result into the columns of the report. The ranking rows serve three
 * reports: two return them as they are, the third renames their columns. The exchanges and tickets
 * reports start from their own tables instead and look up the person or place for each row. Cells
 * without a value are mostly null, so that rows keep the same columns.
 */
import type { Database } from "../core/database.ts";
import type { Row } from "../core/filter.ts";
import { cents, movements } from "../core/ledger.ts";
import { wallClock } from "../core/seed.ts";
import type { Tables } from "../core/tables.ts";
import { daysAgo, habits, latest, type Person, peopleOf, placesOf, scoresOf } from "../story/facts.ts";
import {
  birthDateOf,
  date,
  exchangesOf,
  groupBy,
  isWithin,
  monthly,
  priceOf,
  salesOfMonth,
  sum,
  turned,
  yesNo,
} from "../story/reports.ts";
import { categories } from "./tickets.ts";

/**
 * The columns about the store, spread into each ranking row. A person without a place still gets
 * all of them, as null. The column loja is filled from stateDocument, and the supervisor's name
 * appears twice, under two column names.
 */
function placeCells({ place }: Person) {
  return {
    loja_id: place?.code ?? null,
    loja: place?.store.stateDocument ?? null,
    rede: place?.merchant?.alternativeName ?? null,
    cidade: place?.city ?? null,
    uf: place?.uf ?? null,
    regional: place?.region ?? null,
    loja_ddd: place?.store.ddd ?? null,
    supervisor: place?.supervisor?.name ?? null,
    gerente: place?.manager?.name ?? null,
    reca_supervisor: place?.supervisor?.name ?? null,
  };
}

/** Everybody with the points of a month, the first ones on top. */
function rankingRows(db: Database, parameters: Row): Row[] {
  // Scores are worked out once for everybody and looked up by user id in the loop; the same goes
  // for the sales grouped below.
  const { scores } = scoresOf(db);
  // A missing, empty or non-numeric merchantId becomes null, which means no filter.
  const merchantId = Number(parameters.merchantId) || null;
  // Only these sales follow the chosen month. Exchanges, balance and score below are taken without
  // it, so changing the month leaves them as they are.
  const earned = groupBy(salesOfMonth(db, parameters), ({ user }) => user.id);
  return peopleOf(db, parameters.companyId)
    .filter(({ place }) => !merchantId || place?.merchant?.id === merchantId)
    .map((person) => {
      const { user, seller, agreements, lastAccess } = person;
      // People without sales in the month stay in the ranking with 0 points.
      const own = earned.get(user.id) ?? [];
      // Points and the last credit count only sales with status 2, while the column vendas counts
      // all of them: three sales with one still open give vendas 3 and the points of two.
      const approved = own.filter(({ sale }) => sale.statusId === 2);
      const exchanges = exchangesOf(db, user.id);
      const score = scores.get(user.id);
      // Splits the formatted date, which has the day first and the year last. Without a last
      // access there is nothing to split and the three parts end up as null.
      const [day, number, year] = date(lastAccess)?.split("/") ?? [];
      return {
        id: user.id,
        pontos: sum(approved, ({ points }) => points),
        trocas: sum(exchanges, (exchange) => priceOf(db, exchange)),
        saldo: db.find("accounts", user.accountId)?.currentBalance ?? 0,
        vendas: own.length,
        nome: user.name,
        email: user.email,
        telefone: user.mobile,
        cpf: user.cpf,
        data_cadastro: date(user.created),
        data_aceite: date(latest(agreements)),
        ...habits(person),
        ...placeCells(person),
        ultimo_acesso: date(lastAccess),
        ano_ultimo_acesso: year ?? null,
        mes_ultimo_acesso: number ?? null,
        dia_ultimo_acesso: day ?? null,
        perfil: seller?.roleDetail ?? null,
        ultimo_credito: date(latest(approved.map(({ sale }) => sale.validationDate!))),
        ultima_troca: date(latest(exchanges.map(({ created }) => created))),
        app: user.realm,
        status: user.enabled ? "Ativo" : "Bloqueado",
        score: score?.total ?? 0,
        recencyCategory: score?.grades.recency ?? null,
        frequencyCategory: score?.grades.frequency ?? null,
        valueCategory: score?.grades.value ?? null,
      };
    })
    .sort((a, b) => b.pontos - a.pontos);
}

/** Names, stores and last visits of the participants. */
const accessRow = ({ user, seller, place, lastAccess }: Person, db: Database) => ({
  id: user.id,
  enabled: user.enabled,
  name: user.name,
  userName: user.name,
  realm: user.realm,
  username: user.username,
  cpf: user.cpf,
  email: user.email,
  mobile: user.mobile,
  birthdate: birthDateOf(user),
  currentBalance: db.find("accounts", user.accountId)?.currentBalance ?? 0,
  storeKey: place?.code ?? null,
  storeName: place?.store.stateDocument ?? null,
  storeCategoryName: place?.region ?? null,
  storeAddress: db.find("contact-data", place?.store.contactDataId)?.address ?? null,
  storeCity: place?.city ?? null,
  storeUf: place?.uf ?? null,
  merchantName: place?.merchant?.alternativeName ?? null,
  role: seller?.roleDetail ?? null,
  status: user.enabled ? "ATIVO" : "BLOQUEADO",
  blacklist_update: user.enabled ? null : daysAgo(12),
  access: lastAccess,
  created: user.created,
  notificationToken: db.find("user-details", user.userDetailId)?.notificationToken ?? null,
});

export default {
  "reports-controller/ranking": {
    parameters: monthly,
    // The order comes from rankingRows, by points from high to low; people with equal points keep
    // the order of peopleOf.
    view: ({ db, parameters }) => rankingRows(db, parameters),
  },
  "reports-controller/ranking-user": {
    parameters: [...monthly, "merchantId"],
    view: ({ db, parameters }) => rankingRows(db, parameters),
  },
  "reports-controller/users": {
    parameters: monthly,
    // The same rows under other column names, so they too come sorted by points. Card number and
    // CNPJ aren't in the ranking and are looked up by the user's id, the CNPJ through the seller
    // and the store.
    view: ({ db, parameters }) =>
      rankingRows(db, parameters).map((row) => ({
        NOME: row.nome,
        CPF: row.cpf,
        EMAIL: row.email,
        TELEFONE: row.telefone,
        CARTAO_QUORVANE: db.by("user-cards", "userId", row.id)[0]?.cardNumber ?? null,
        DATA_NASCIMENTO: date(birthDateOf(row as { id: number })),
        ID_VALE_PRESENTE: row.id,
        DT_CRIACAO: row.data_cadastro,
        PERFIL_USO: row.perfil_uso,
        PDV: row.loja_id,
        LOJA: row.loja,
        CNPJ: db.find("stores", db.by("sellers", "userId", row.id)[0]?.storeId)?.cnpj ?? null,
        REDE: row.rede,
        CIDADE: row.cidade,
        UF: row.uf,
        DATA_CADASTRO: row.data_cadastro,
        N1: row.supervisor,
        NIVEL: row.perfil,
        REGIONAL: row.regional,
        PONTOS_VALIDADOS: row.pontos,
        PONTOS_TROCADOS: row.trocas,
      })),
  },
  "reports-controller/access-log": {
    parameters: ["realm", "companyId"],
    // An empty realm lets everybody through. The arrow around accessRow is needed because map
    // would otherwise pass the index where the function takes the database.
    view: ({ db, parameters: { realm, companyId } }) =>
      peopleOf(db, companyId)
        .filter(({ user }) => !realm || user.realm === realm)
        .map((person) => accessRow(person, db)),
  },
  "reports-controller/access-log-detail": {
    parameters: ["userId"],
    view({ db, parameters: { userId } }) {
      // The parameter may be text, so it is made a number before the strict comparison. If nobody
      // is found, the visits are empty and so is the answer.
      const person = peopleOf(db).find(({ user }) => user.id === Number(userId));
      // Visits aren't recorded as such; each agreement and each sale counts as one. The spread
      // makes a new array, so sorting below doesn't reorder the person's own agreements.
      const visits = [...(person?.agreements ?? []), ...(person?.sales.map(({ created }) => created) ?? [])];
      // Newest first, with two entries per visit: the visit itself and, 180 seconds earlier, its
      // login. The ids fall along with the times: of three visits the newest gets 6 and its login
      // 5, the oldest 2 and its login 1.
      return visits
        .sort()
        .reverse()
        .flatMap((created, i) =>
          [0, 1].map((isLogin) => ({
            id: (visits.length - i) * 2 - isLogin,
            isLogin,
            ip: `177.12.${i % 9}.${10 + (Number(userId) % 200)}`,
            created: new Date(Date.parse(created) - isLogin * 180_000).toISOString(),
          })),
        );
    },
  },
  "reports-controller/sellers": {
    parameters: ["user", "store"],
    view({ db, parameters: { user, store = {} } }) {
      // A store of a network counts as known to it, whether or not it has a code for it.
      const { customStores: _, ...place } = store;
      // A condition goes in only if it holds something. A store filter that had nothing but
      // customStores is left out altogether.
      const where = { ...(user && { user }), ...(Object.keys(place).length > 0 && { store: place }) };
      // The query on sellers only decides who is chosen; the columns come from peopleOf. The set
      // makes the check per person quick.
      const chosen = new Set(db.list("sellers", { where }).map(({ userId }) => userId));
      // Users without a seller are dropped here, which lets the rows read seller.roleDetail
      // directly.
      return peopleOf(db)
        .filter(({ user, seller }) => seller && chosen.has(user.id))
        .map(({ user, seller, place, agreements, lastAccess }) => ({
          userId: user.id,
          userCpf: user.cpf,
          userName: user.name,
          userEmail: user.email,
          userMobile: user.mobile,
          roleDetail: seller.roleDetail,
          storeCategoryName: place?.region ?? null,
          customStoreName: place?.store.stateDocument ?? null,
          storeCnpj: place?.store.cnpj ?? null,
          storeName: place?.store.name ?? null,
          cpfN1: place?.manager?.cpf ?? null,
          nameN1: place?.manager?.name ?? null,
          cpfN2: place?.supervisor?.cpf ?? null,
          nameN2: place?.supervisor?.name ?? null,
          userLastAccess: lastAccess,
          userCampaignParticipate: yesNo(agreements.length > 0),
        }));
    },
  },
  "reports-controller/payments-quantity": {
    view({ db }) {
      // Lower bounds in rising order; each band ends where the next begins.
      const bands = [0, 500, 1000, 2000, 3000];
      const balances = peopleOf(db).map(({ user }) => db.find("accounts", user.accountId)!.currentBalance);
      return bands.map((from, i) => {
        // The last band has no upper end. The lower bound belongs to a band and the upper one
        // doesn't, so a balance of 500 counts in "500 a 1000" only and nobody is counted twice.
        const to = bands[i + 1] ?? Number.POSITIVE_INFINITY;
        return {
          label: to === Number.POSITIVE_INFINITY ? `Mais de ${from}` : `${from} a ${to}`,
          qtd: balances.filter((balance: number) => balance >= from && balance < to).length,
        };
      });
    },
  },
  "reports-controller/tax-report": {
    parameters: ["companyId", "startDate", "endDate"],
    view({ db, parameters: { companyId, startDate, endDate } }) {
      return peopleOf(db, companyId).flatMap(({ user, seller, place }) => {
        // Only sale credits count; rankings, refunds and opening balances stay out. Someone
        // without such credits in the period gives no row.
        const credits = db
          .by("transactions", "accountId", user.accountId)
          .filter(
            ({ transactionTypeId, transactionDate }) =>
              transactionTypeId === movements.sale.id && isWithin(transactionDate, startDate, endDate),
          );
        return credits.map(({ id, amount, transactionDate }) => {
          // 11 percent is held back: of 1000, 110 is retained and 890 paid. The net amount is
          // taken from the retained amount already put through cents, so the two add up to the
          // gross.
          const retainedAmount = cents(amount * 0.11);
          // One row per credit, so the personal columns repeat. The transaction id at the end of
          // contrato tells the rows of one person apart.
          return {
            contrato: `000${place?.code ?? 0}-${id}`,
            name: user.name,
            cpf: user.cpf,
            roleDetail: seller?.roleDetail ?? null,
            birthdate: birthDateOf(user),
            pis: db.find("user-details", user.userDetailId)?.pis ?? null,
            grossAmount: amount,
            retainedAmount,
            netAmount: cents(amount - retainedAmount),
            transactionDate,
          };
        });
      });
    },
  },
  "reports-controller/exchanges": {
    parameters: monthly,
    view({ db, parameters: { year, month: number } }) {
      // Fetched once, then asked by store id for each exchange.
      const places = placesOf(db);
      // The month is compared as the beginning of a text, so it has to come with two digits: "1"
      // would match 10, 11 and 12 as well. Exchanges without a user are dropped here, since the
      // row reads the user's fields directly.
      return db
        .list("award-exchanges", { include: ["user", "awardStatus"] })
        .filter(({ created, user }) => user && wallClock(created).startsWith(`${year}-${number}`))
        .map((exchange) => {
          const { user, awardStatus, created, awardId, input } = exchange;
          const award = db.find("awards", awardId)!;
          const seller = db.by("sellers", "userId", user.id)[0];
          const place = places.get(seller?.storeId);
          // One price fills both VALOR and PONTOS.
          const price = priceOf(db, exchange);
          // The phone number is cut after its first two characters, which go to DDD and the rest
          // to TELEFONE. Year and month of the request are returned as they came.
          return {
            NOME: user.name,
            EMAIL: user.email,
            NIVEL: seller?.roleDetail ?? null,
            ID_VALE_PRESENTE: exchange.id,
            TIPO_PDV: "Loja",
            UF: place?.uf ?? null,
            REGIONAL: place?.region ?? null,
            PREMIO: award.name,
            RV: exchange.integrationCode,
            VALOR: price,
            PONTOS: price,
            ID_USUARIO: user.id,
            USUARIO: user.username,
            EMAIL_USUARIO: user.email,
            CPF: user.cpf,
            CARTAO: null,
            DDD: user.mobile?.slice(0, 2) ?? null,
            TELEFONE: user.mobile?.slice(2) ?? null,
            EMAIL_TROCA: input ?? null,
            DATA_SOLICITACAO: date(created),
            ANO_SOLICITACAO: year,
            MES_SOLICITACAO: number,
            TIPO_TROCA: db.find("award-groups", award.awardGroupId)?.name ?? null,
            STATUS: awardStatus?.description ?? null,
          };
        });
    },
  },

  "reports-controller/search-tickets": {
    parameters: ["companyId", "realm", "currentDate"],
    view({ db, parameters: { companyId, realm, currentDate } }) {
      // Indexed by user id, so each ticket finds its person without a search through the list.
      // Being limited to the company, the map also decides which tickets are shown.
      const people = new Map(peopleOf(db, companyId).map((person) => [person.user.id, person]));
      // currentDate is turned so that it can be compared with the beginning of the ticket's time;
      // all tickets of that day match.
      return db
        .rows("tickets")
        .filter(({ created }) => wallClock(created).startsWith(turned(currentDate)))
        .flatMap((ticket) => {
          const person = people.get(ticket.userId);
          // An empty list makes flatMap drop the ticket: its user is outside the company, or has
          // another realm than the one asked for.
          if (!person || (realm && person.user.realm !== realm)) return [];
          const { user, place } = person;
          return [
            {
              id: ticket.id,
              createdAt: ticket.created,
              externalId: user.id,
              userName: user.name,
              login: user.username,
              email: user.email,
              merchantName: place?.merchant?.alternativeName ?? null,
              pdvId: place?.code ?? null,
              pdvName: place?.store.stateDocument ?? null,
              category: categories.find(({ value }) => value === ticket.category)?.name ?? null,
              subject: ticket.subject,
              status: ticket.status,
              solvedAt: ticket.solvedAt,
            },
          ];
        });
    },
  },
} satisfies Tables;
