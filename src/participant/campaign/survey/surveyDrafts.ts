import type { SaleInputDetail } from "stores";

const KEY = "surveyDrafts";

function read(): Record<string, SaleInputDetail> {
  try {
    return JSON.parse(localStorage.getItem(KEY) ?? "{}");
  } catch {
    return {};
  }
}

function write(drafts: Record<string, SaleInputDetail>) {
  try {
    localStorage.setItem(KEY, JSON.stringify(drafts));
  } catch {
    // A full or closed storage: the survey goes on without it.
  }
}

/** What was entered for an answer and is not sent yet. Phones close the browser while the camera is in use. */
export const readDraft = (input: string): SaleInputDetail | undefined => read()[input];

export function keepDraft(input: string, detail: SaleInputDetail) {
  const drafts = read();
  write({ ...drafts, [input]: { ...drafts[input], ...detail } });
}

export function dropDraft(input: string) {
  const { [input]: _, ...others } = read();
  write(others);
}
