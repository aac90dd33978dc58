import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";

dayjs.extend(utc);

/** How an amount is written, here and elsewhere, without its sign: the whole part, then the fraction. */
const NUMBERS = [
  /^(\d*)(?:,(\d*))?$/, // 1299,90
  /^(\d*)\.(\d\d?)$/, // 169.99
  /^(0*|\d{4,})\.(\d+)$/, // 0.125: no points between thousands
  /^(\d{1,3}(?:\.\d{3})+)(?:[.,](\d\d?)|,(\d*))?$/, // 1.299,90 and 1.299.90
  /^(\d{1,3}(?:,\d{3})+)\.(\d\d?)$/, // 1,299.90
];

/**
 * A typed number as programs write it: "1.299,90" is "1299.90". Null without a digit, and undefined for what
 * may mean several numbers: whoever asked refuses it.
 */
export function readNumber(text: string) {
  if (!/\d/.test(text)) return null;
  const [, sign = "", digits = ""] = /^(-?)(.*?)[.,]*$/.exec(text) ?? [];
  // Leading zeros stay, since the number may be that of a document; "02.499" was typed behind a "0".
  const number = /^\d{3}\./.test(digits) ? digits : digits.replace(/^0+(?=\d+[.,])/, "");
  for (const way of NUMBERS) {
    const [match, whole = "", ...fractions] = way.exec(number) ?? [];
    const fraction = fractions.find(Boolean);
    if (match) return `${sign}${whole.replace(/\D/g, "") || "0"}${fraction ? `.${fraction}` : ""}`;
  }
}

/**
 * "30/04/2026" is "2026-04-30", and "30/04/2026 08:15" is "2026-04-30T08:15". Null for what is unfinished or
 * does not exist.
 */
export function readDate(text: string) {
  const [, day, month, year, time] = /^(\d\d)\/(\d\d)\/([1-9]\d{3})(?: (\d\d:\d\d))?$/.exec(text) ?? [];
  const date = `${year}-${month}-${day}${time ? `T${time}` : ""}`;
  return dayjs.utc(date).format("YYYY-MM-DDTHH:mm").startsWith(date) ? date : null;
}

/** A valid address as the HTML standard has it. */
export const EMAIL =
  /^[\w.!#$%&'*+/=?^`{|}~-]+@[a-z\d](?:[a-z\d-]{0,61}[a-z\d])?(?:\.[a-z\d](?:[a-z\d-]{0,61}[a-z\d])?)*$/i;
