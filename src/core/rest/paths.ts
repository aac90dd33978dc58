type Step<T, K extends string> = T extends readonly (infer Item)[]
  ? K extends "length"
    ? number
    : K extends `${number}`
      ? Item
      : never
  : K extends keyof T
    ? T[K]
    : never;

/** The type at a dotted path; `never` for a path that the record does not have. */
export type At<T, P extends string> = 0 extends 1 & T
  ? any
  : P extends `${infer Key}.${infer Rest}`
    ? At<NonNullable<Step<NonNullable<T>, Key>>, Rest>
    : Step<NonNullable<T>, P>;

/** `P` itself where the record has that path, so that a misspelt one does not compile. */
export type Path<T, P extends string> = [At<T, P>] extends [never] ? never : P;

const steps = (path: string) => path.replace(/\[(\d+)\]/g, ".$1").split(".");

/** A missing or null step anywhere gives undefined, never a failure. */
export function readPath(source: any, path: string): any {
  let value = source;
  let rest = path;
  for (const step of steps(path)) {
    if (value === null || value === undefined) return undefined;
    // Reports name their fields as people do: "Qtd. vendas".
    if (Object.hasOwn(value, rest)) return value[rest];
    value = value[step];
    rest = rest.slice(step.length + 1);
  }
  return value;
}

/** Writes the value and creates the objects that are missing on the way. */
export function writePath(target: any, path: string, value: unknown) {
  const keys = steps(path);
  const last = keys.pop()!;
  if (keys.some((key) => key === "__proto__")) return;
  let owner = target;
  for (const key of keys) {
    if (owner[key] === null || typeof owner[key] !== "object") owner[key] = {};
    owner = owner[key];
  }
  owner[last] = value;
}
