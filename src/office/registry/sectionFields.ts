import { type Collection, type Model, readPath } from "@trevon/core";

/** What an editor hands to a section of its form. */
export interface WorkingRecordProps<M extends Model> {
  /** Its working record is the one being edited. */
  model: Collection<M>;
  /** Gives the handler that writes a value at this path. */
  handleChange: (path: string) => (value: unknown) => void;
}

/** `<TextField label="Conta" {...field("userDetail.account")} />` */
export const fieldsOfSection =
  <M extends Model>({ model, handleChange }: WorkingRecordProps<M>) =>
  (path: string) => ({
    value: readPath(model.workingModel?.attributes, path),
    onChange: handleChange(path),
  });
