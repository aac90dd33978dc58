import { UserStore } from "@trevon/core";
import { digitsOf } from "shared/format/digitsOf";
import { usersStore } from "stores";
import { refuse } from "../frame/useSaving";

const WEIGHTS = [3, 2, 9, 8, 7, 6, 5, 4, 3, 2];

export const isPisComplete = (pis: string) => digitsOf(pis).length === 11;

export function pisValid(pis: string) {
  const digits = Array.from(pis.replace(/[.-]/g, ""), Number);
  const rest = WEIGHTS.reduce((sum, weight, i) => sum + weight * (digits[i] ?? 0), 0) % 11;
  return digits.length === 11 && digits[10] === (rest < 2 ? 0 : 11 - rest);
}

export function checkPis(pis: string) {
  if (pis && !pisValid(pis)) refuse("Número de pis inválido");
}

/** The registry has been asked, and has no number yet. */
export const pisHint = (pis: string) =>
  usersStore.requestPisResult &&
  !usersStore.requestPisResult.pis &&
  !pis &&
  "Atenção: O seu PIS será preenchido automaticamente pelo sistema.";

/** The backend writes the number that it finds into the user's details. */
export async function requestMissingPis() {
  const detail = UserStore.loggedInstance?.userDetail;
  if (!detail || detail.g("pis")) return;
  const answer = await usersStore.requestPis();
  // The backend has made the details of a user who had none. Their id is not known here, so the user is read instead.
  if (answer?.pis) await (detail.isNew ? UserStore.refresh() : detail.fetch());
}
