import type { Model } from "../rest/Model";
import type { Path } from "../rest/paths";

/**
 * Ties the inputs of a form to a record: `<TextField label="Nome" {...field("name")} />` shows the name and
 * writes what is typed.
 */
export function fieldsOf<T extends object>(record: Model<T>) {
  return <P extends string>(path: Path<T, P>) => ({
    name: path as string,
    value: record.g(path) as any,
    onChange: (value: any) => record.s(path, value),
  });
}
