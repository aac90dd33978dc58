/*
 * Turns the scores of participants into rows for two views: the raw figures and grades, and a
 * comparison with the team of the store. Both read `scoresOf`, which gives a map of scores by user
 * and the cut values of each scale. `scoreRows` also takes a quotation, so that a caller can have
 * the value cuts in other points.
 */
import type { Database } from "../core/database.ts";
import type { Row } from "../core/filter.ts";
import type { Tables } from "../core/tables.ts";
import { peopleOf, type Scale, type Score, scoresOf } from "../story/facts.ts";

/** What helps most is said about the weakest grade. */
const tips: Record<Scale, string> = {
  recency: "Registre uma venda hoje: quem vende toda semana sobe de nota.",
  frequency: "Cada venda conta! Registre também os acessórios que saem junto com o produto.",
  value: "Ofereça os produtos do topo da linha: eles valem mais pontos.",
};

/**
 * Gives the share of the full 12 points with two decimals: 12 gives 100 and 7 gives 58.33.
 */
const percent = ({ total }: Score) => Math.round((total * 10_000) / 12) / 100;

export default {
  /** How each participant sells, compared with the team of the store. */
  "user-scores": {
    view: ({ db }) => scoreRows(db),
  },
  "data-analytic": {
    view: ({ db }) =>
      [...scoresOf(db).scores.values()].map(({ userId, figures, grades, total }) => ({
        userId,
        ...figures,
        recencyCategory: grades.recency,
        frequencyCategory: grades.frequency,
        valueCategory: grades.value,
        score: total,
      })),
  },
} satisfies Tables;

/** A scale without a cut value has none yet; the values count in the points of the realm. */
export function scoreRows(db: Database, walletQuotation = 1): Row[] {
  const { scores, cuts } = scoresOf(db);
  // Makes keys such as `recencyAB`, the same for everybody, so they are built once. A value cut of
  // 50 with a quotation of 2 becomes 100; zero or a missing cut becomes null.
  const labels = Object.fromEntries(
    Object.entries(cuts).flatMap(([scale, values]) =>
      ["AB", "BC", "CD"].map((between, i) => [
        scale + between,
        values[i]! * (scale === "value" ? walletQuotation : 1) || null,
      ]),
    ),
  );
  return peopleOf(db).map(({ user }) => {
    const score = scores.get(user.id);
    // People without a score still get a row, with nothing but a message.
    if (!score) return { userId: user.id, message: "Registre suas vendas e acompanhe aqui a sua evolução." };
    // The team includes the participant, so it is not empty and the average and maximum below are
    // defined.
    const team = [...scores.values()].filter(({ storeId }) => storeId === score.storeId).map(percent);
    // The lowest position is the weakest. The sort is stable, so on a tie the order of `tips`
    // decides, recency first.
    const weakest = (Object.keys(tips) as Scale[]).toSorted(
      (a, b) => score.positions[a] - score.positions[b],
    )[0]!;
    return {
      userId: user.id,
      message: score.total === 12 ? "Nota máxima! Você está entre quem mais vende." : tips[weakest],
      score: percent(score),
      personalResult: percent(score),
      teamAverage: Math.round(team.reduce((sum, result) => sum + result, 0) / team.length),
      bestResult: Math.max(...team),
      recencyCategory: score.grades.recency,
      frequencyCategory: score.grades.frequency,
      valueCategory: score.grades.value,
      percentRecency: score.positions.recency,
      percentFrequency: score.positions.frequency,
      percentValue: score.positions.value,
      ...labels,
    };
  });
}
