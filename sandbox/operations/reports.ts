/*
 * Answers the report screens with saved reports, scores, commission figures and replies to
 * spreadsheet loads. The score operations work on rows that the story and data modules derive from
 * the database, and the statistics here only filter, count and average them. The commission is
 * drawn from a generator seeded per user. The load operations validate their input and reply with
 * a fixed number of lines, without storing anything.
 */
import { fail } from "../core/failure.ts";
import type { Operations } from "../core/operations.ts";
import { createMaker } from "../core/seed.ts";
import { sellersBelow } from "../data/client-reports.ts";
import { scoreRows } from "../data/scores.ts";
import { peopleOf, type Scale, scoresOf } from "../story/facts.ts";
import { date } from "../story/reports.ts";

/** Methods that load a spreadsheet. */
const loads = new Set(
  `quilmar-update-manual-target invited-user-ondrak ondrak-cup-target tomvale-target-load quenby-nimbrel
  quenby-audience tarvel-target-zolm tarvel-target-varquel tarvel-target-lubrix tarvel-target-me
  tarvel-target-rede sinistro-inspetores sinistro-oficinas melvo-aluguel-users rondel-users
  melvo-ressarcimento-target melvo-outros-ramos-target morvik-lojas morvik-users morvik-meta-manager
  morvik-vendas morvik-bio morvik-nps morvik-pickup taldor-pelund brantel-audience dulmor-anteneiros
  dulmor-quality-sale xelo-invited-user gorvy-invited-user gorvy-sennet-sales gorvy-virel-sales
  quosta-target blacklist-vek dravo-update-audience-from-invited-users ostrel-manual-validation invited-user
  user manual-payment target custom-store campaign-create budget-create manual-validation performed-manual
  create-store create-product brantel-quiz-question test-date test-cpf test-cnpj`.split(/\s+/),
);

/**
 * The weights add up to 100, so the sum of weight * achievement / 100 is itself a percentage: 80
 * on every indicator gives 32 + 20 + 16 + 12 = 80. Changing one weight means adjusting the others.
 */
const indicators: [title: string, description: string, weight: number, target: number][] = [
  ["Faturamento", "Vendas faturadas no trimestre", 40, 120_000],
  ["Lojas ativas", "Lojas com ao menos um pedido", 25, 40],
  ["Linha de escritório", "Vendas da linha nova", 20, 30_000],
  ["Treinamentos", "Equipes treinadas", 15, 12],
];

export default {
  "POST reports/list": ({ db, user }) =>
    db.by("reports", "userId", user.id).map(({ viewName, name, description, options }) => ({
      ...{ viewName, name, description, options },
    })),

  "GET user-scores/my": ({ db, user, realm }) => {
    const rows = scoreRows(db, realm.config.walletQuotation);
    // A user without a score row falls back to an empty object. The message is taken out here so
    // that it goes back only in realms that use the score.
    const { message, ...score } = rows.find(({ userId }) => userId === user.id) ?? {};
    return realm.config.useScore ? { ...score, message } : score;
  },
  "GET data-analytic/users/processed": ({ db, query }) => {
    const { companyId, merchantId } = query.filter?.where ?? {};
    const { scores } = scoresOf(db);
    // People without a score contribute an empty list and drop out, so the averages and qtdSellers
    // cover graded people only. Without a merchantId the filter lets everyone of the company
    // through.
    const graded = peopleOf(db, companyId)
      .filter(({ place }) => !merchantId || place?.merchant?.id === Number(merchantId))
      .flatMap(({ user }) => scores.get(user.id) ?? []);
    // Rounds to one decimal: totals of 7, 8 and 8 give 230 / 3 = 76.67, then 77, then 7.7. The
    // divisor 1 for an empty group makes the average 0 instead of NaN.
    const average = (read: (score: (typeof graded)[number]) => number) =>
      Math.round((10 * graded.reduce((sum, score) => sum + read(score), 0)) / (graded.length || 1)) / 10;
    // Starts from the given keys, so a key that nobody has still appears with 0, while a value
    // outside the keys is not counted.
    const count = (keys: string[], read: (score: (typeof graded)[number]) => string) =>
      Object.fromEntries(keys.map((key) => [key, graded.filter((score) => read(score) === key).length]));
    const grades = (scale: Scale) => count(["A", "B", "C", "D"], (score) => score.grades[scale]);
    // aCount groups people by how many of their grades are A: the grades A, C and A fall under
    // "AA", and no A at all under "0". gradesCount has one key for each total from 0 to 12.
    return {
      recency: grades("recency"),
      frequency: grades("frequency"),
      value: grades("value"),
      recencyAverage: average(({ figures }) => figures.recency),
      frequencyAverage: average(({ figures }) => figures.frequency),
      valueAverage: average(({ figures }) => figures.value),
      aCount: count(
        ["0", "AAA", "AA", "A"],
        (score) => "A".repeat(Object.values(score.grades).filter((grade) => grade === "A").length) || "0",
      ),
      gradesCount: count(
        Array.from({ length: 13 }, (_, i) => String(i)),
        ({ total }) => String(total),
      ),
      averageScore: average(({ total }) => total),
      qtdSellers: graded.length,
    };
  },

  "GET little-farms/detail": ({ db, query }) => sellersBelow(db, query.filter ?? {}),

  "GET commission-tarvels/commission": ({ user }) => {
    const make = createMaker(`commission ${user.id}`);
    const rows = indicators.map(([title, description, weight, targetValueTarget]) => {
      const achievement = make.int(45, 115);
      return {
        title,
        description,
        target: {
          current: achievement,
          target: 120,
          handcap: ["80.00", "100.00"],
          handcapLegend: ["80.00", "100.00"],
          sufix: "%",
        },
        targetValueCurrent: Math.round((targetValueTarget * achievement) / 100),
        targetValueTarget,
        weight,
        achievement,
        result: (weight * achievement) / 100,
      };
    });
    const personalResult = rows.reduce((sum, { result }) => sum + result, 0);
    // bestResult is at least 97 and rises with the caller's own result, so nobody stands above the
    // best. rvvDsr is 6.25 % of the result with two decimals: 90 gives 562.5, rounded to 563,
    // hence 5.63.
    return {
      dateCut: date(new Date().toISOString()),
      bestResult: Math.max(97, personalResult),
      teamAverage: 74,
      personalResult,
      centervalue: personalResult,
      rvvDsr: Math.round(personalResult * 6.25) / 100,
      indicators: rows,
    };
  },

  /** Spreadsheets are not read here. */
  "POST engineering-controller/:method": ({ params, body, db }) => {
    // The method comes from the path and has to match a name in loads exactly; this check precedes
    // those of the file and the company.
    if (!loads.has(params.method!)) fail(404, `A carga "${params.method}" não existe neste ambiente.`);
    if (!body?.file) fail(422, "Envie a planilha.");
    const company = db.find("companies", body.companyId) ?? fail(422, "Selecione um fornecedor válido.");
    return `<p>Planilha recebida para <strong>${company.name}</strong>.</p><ul><li>Linhas lidas: 42</li><li>Linhas com erro: 0</li></ul>`;
  },
  "POST brevalto/verify": ({ body }) => {
    // A missing body already fails here, which is why the next line can read body.filename without
    // a guard.
    if (!["USER", "BID", "POINT"].includes(body?.type)) fail(422, "Tipo de carga desconhecido.");
    if (!body.filename) fail(422, "Envie a planilha.");
    return { message: "Planilha conferida: 42 linhas serão carregadas." };
  },
} satisfies Operations;
