import { useEffect, useRef, useState } from "react";
import { type ContactData, customServiceStore } from "stores";

interface Outcomes {
  /** Street and district are missing where a town has one postal code for all. */
  onFound: (address: Partial<ContactData>) => void;
  onFailure: (failure: unknown) => void;
}

/** The answer may be the whole contact record of somebody who lives there. */
function withoutPerson(found: Partial<ContactData> | null) {
  const { id, ddd, phone, dddMobile, mobile, addressNumber, addressDetail, ...address } = found ?? {};
  return address;
}

/** Finds the address of a CEP. An answer for a code that has been changed since is dropped. */
export function usePostalCodeLookup(outcomes: Outcomes) {
  const [busy, setBusy] = useState(false);
  const newest = useRef(0);
  // The form goes on being filled in while the answer is on its way.
  const current = useRef(outcomes);
  useEffect(() => {
    current.current = outcomes;
  });
  useEffect(() => () => void newest.current++, []);

  /** Sends the text as it is, complete or not. */
  const lookUp = (text: string) => {
    const call = ++newest.current;
    setBusy(true);
    customServiceStore
      .postalCode(text)
      .finally(() => call === newest.current && setBusy(false))
      .then(
        (address) => call === newest.current && current.current.onFound(withoutPerson(address)),
        (failure) => call === newest.current && current.current.onFailure(failure),
      );
  };

  /** For every change of the field: looks the code up when it has its eight digits, and tells if it has. */
  const handleCep = (text: string) => {
    const isComplete = /^\d{5}-?\d{3}$/.test(text);
    newest.current++;
    setBusy(false);
    if (isComplete) lookUp(text);
    return isComplete;
  };

  return { busy, lookUp, handleCep };
}
