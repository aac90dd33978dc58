import { compareStructural } from "mobx";

const isObject = (value: unknown): value is Record<string, any> =>
  typeof value === "object" && value !== null;

/**
 * What a save sends of a record. A list of records that nobody has touched stays out: the backend may hold more of
 * them by now. So does an object beside the id of another record: it stood there before that one was chosen.
 */
export function bodyOf(now: any, stored: any): any {
  if (!isObject(now)) return now;
  if (Array.isArray(now)) {
    return now.map((entry) =>
      bodyOf(
        entry,
        stored?.find?.((other: any) => other?.id === entry?.id),
      ),
    );
  }
  const before = now.id && now.id === stored?.id ? stored : {};
  const sent = Object.entries(now).filter(([key, value]) => {
    if (Array.isArray(value)) return !value.every(isObject) || !compareStructural(value, before[key]);
    const id = now[`${key}Id`];
    return id === undefined || !isObject(value) || value.id === undefined || String(value.id) === String(id);
  });
  return Object.fromEntries(sent.map(([key, value]) => [key, bodyOf(value, before[key])]));
}
