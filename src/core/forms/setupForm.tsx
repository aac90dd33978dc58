import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { Model } from "../rest/Model";
import { PlainTextField, type PlainTextFieldProps } from "./PlainTextField";

interface FieldProps extends Omit<PlainTextFieldProps, "name" | "value" | "onChange"> {
  /** Path of the field in the record. */
  name: string;
}

interface DateProps extends FieldProps {
  /** Turns the stored value into "YYYY-MM-DD". */
  render?: (value: any) => string;
}

/** Inputs that show the fields of one record and write into it what is typed. */
export function setupForm(record: Model) {
  const Text = observer(function Text({ name, ...others }: FieldProps) {
    return (
      <PlainTextField
        size="small"
        {...others}
        name={name}
        value={record.g(name) ?? ""}
        onChange={({ target }) => record.s(name, target.value)}
      />
    );
  });

  const DateNative = observer(function DateNative({
    name,
    render = (value) => String(value).slice(0, 10),
    ...others
  }: DateProps) {
    // Half a year such as "0020" is a date as well; formatting it would change what is being typed.
    const [typed, setTyped] = useState<string | null>(null);
    const value = record.g(name);
    return (
      <PlainTextField
        size="small"
        {...others}
        type="date"
        name={name}
        value={typed ?? (value ? render(value) : "")}
        onChange={({ target }) => {
          setTyped(target.value);
          record.s(name, target.value || null);
        }}
        onBlur={() => setTyped(null)}
      />
    );
  });

  return { Text, DateNative };
}
