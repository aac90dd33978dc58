import type { NotificationRecord } from "stores";

/** By the key of a notification type: the answers that it can get, with their names. */
const scales: Record<string, [result: string, name: string][]> = {
  RATE: ["1", "2", "3", "4", "5"].map((rating) => [rating, `Nota ${rating}`]),
  QUESTION: [
    ["deny", "NÃO"],
    ["confirm", "SIM"],
  ],
  MESSAGE: [["ok", "Com Interação"]],
};

export const hasScale = (typeKey: string) => Object.hasOwn(scales, typeKey);

/** Every notification counts once: under its answer, or else in the first bucket. */
export function countAnswers(
  typeKey: string,
  notifications: Pick<NotificationRecord, "result">[],
  isSent: boolean,
) {
  const counts = (scales[typeKey] ?? []).map(([answer, name]) => ({
    answer,
    name,
    y: notifications.filter(({ result }) => String(result) === answer).length,
  }));
  const answered = counts.reduce((sum, { y }) => sum + y, 0);
  const points = counts.reduce((sum, { answer, y }) => sum + Number(answer) * y, 0);
  return {
    buckets: [
      { name: isSent ? "Sem Interação" : "Não enviado", y: notifications.length - answered },
      ...counts.map(({ name, y }) => ({ name, y })),
    ],
    answered,
    mean: typeKey === "RATE" && answered > 0 ? (points / answered).toFixed(1) : undefined,
  };
}
