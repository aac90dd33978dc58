import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";

dayjs.extend(utc);

/**
 * A typed number as programs write it: "1.299,90" is "1299.90". Without a comma, a lone point that cannot
 * stand between thousands is the decimal mark: "169.99". Null without a digit.
 */
export function readNumber(text: string) {
  if (!/\d/.test(text)) return null;
  const hasDecimalPoint = /^-?\d*\.\d*$/.test(text) && !/^-?[1-9]\d{0,2}\.\d{3}$/.test(text);
  const [whole = "", fraction] = hasDecimalPoint ? text.split(".") : text.replaceAll(".", "").split(",");
  // Leading zeros stay: the number may be that of a document.
  return (/\d/.test(whole) ? whole : `${whole}0`) + (fraction ? `.${fraction}` : "");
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
