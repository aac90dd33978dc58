import { UserStore } from "@trevon/core";
import { useState } from "react";
import type { UserDetail } from "stores";

/** The texts of a form. What is typed lies over what is stored, and goes with the page. */
export function useFields<Name extends string>(stored: Record<Name, string>) {
  type Texts = Partial<Record<Name, string>>;
  const [edits, setEdits] = useState<Texts>({});
  const values = { ...stored, ...edits } as Record<Name, string>;
  const changed = Object.entries(edits).filter(([name, text]) => text !== stored[name as Name]);
  return {
    values,
    changes: Object.fromEntries(changed) as Texts,
    isChanged: changed.length > 0,
    /** The properties that tie a field to its text. */
    field: (name: Name) => ({
      name,
      value: values[name],
      // Browsers would offer it to the next user of the device.
      autoComplete: "off",
      onChange: ({ target }: { target: { value: string } }) =>
        setEdits((before) => ({ ...before, [name]: target.value })),
    }),
  };
}

/** For an observer: these fields of the logged user's details, as texts. */
export const detailTexts = <Name extends keyof UserDetail>(...names: Name[]) =>
  Object.fromEntries(
    names.map((name) => [name, String(UserStore.logged?.userDetail?.[name] ?? "")]),
  ) as Record<Name, string>;

export const ownCpf = () => UserStore.logged?.cpf ?? "";
