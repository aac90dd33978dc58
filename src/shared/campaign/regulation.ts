import { ResourceLoader } from "@trevon/core";

/** The address of a regulation that was stored as a PDF; nothing for one that is a text itself. */
export const regulationFile = (rule: string | null | undefined) =>
  rule && rule.length < 200 && /\.pdf/i.test(rule) ? ResourceLoader.load(rule) : undefined;
