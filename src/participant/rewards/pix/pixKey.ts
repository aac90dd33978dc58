import { CpfFormatter, UserStore } from "@trevon/core";
import { phoneText } from "shared/format/phoneText";
import type { PixKey } from "stores";

/** Stands in the place of the key for someone who wants no PIX. */
export const NO_KEY = "no_key";

/** What the participant has chosen, if anything. It is JSON text until the backend has read it. */
export function storedPixData(): PixKey | null {
  const stored = UserStore.logged?.userDetail?.pixData;
  try {
    const pixData: PixKey | null | undefined = typeof stored === "string" ? JSON.parse(stored) : stored;
    return pixData?.chave ? pixData : null;
  } catch {
    return null;
  }
}

/** "CPF - 100.000.001-08" */
export function keyText(key: string) {
  if (/^\d{11}$/.test(key)) return `CPF - ${CpfFormatter(key)}`;
  return /[a-z]/i.test(key) ? `E-mail - ${key}` : `Celular - ${phoneText(key)}`;
}
