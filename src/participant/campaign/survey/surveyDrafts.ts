import { deviceNotes } from "shared/deviceNotes";
import type { SaleInputDetail } from "stores";

/** What was entered for an answer and is not sent yet. Phones close the browser while the camera is in use. */
const drafts = deviceNotes<SaleInputDetail>("surveyDrafts");

export const { read: readDraft, drop: dropDraft } = drafts;

export const keepDraft = (input: string, detail: SaleInputDetail) =>
  drafts.keep(input, { ...readDraft(input), ...detail });
