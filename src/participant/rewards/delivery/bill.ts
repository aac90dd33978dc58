import { type MaskitoOptions, maskitoTransform } from "@maskito/core";
import dayjs from "dayjs";
import { digitsOf } from "shared/format/digitsOf";
import { digits, masked } from "shared/format/masks";
import { isUtilityBill, isValidLine } from "shared/rewards/billLines";

export const MIN_VALUE = 5;
export const MAX_VALUE = 5000;

const slipRows = digits("#####.#####\n#####.######\n#####.###### #\n##############");
const utilityRows = digits("###########-#\n".repeat(4).trimEnd());
const rowsOf = (text: string) => (isUtilityBill(digitsOf(text)) ? utilityRows : slipRows);
const lineMask: MaskitoOptions = { mask: ({ value }) => rowsOf(value).mask as RegExp[] };

/** A line in rows, grouped as it is printed on the paper. */
export const MaskBillLine = masked(lineMask, "numeric", 4);
export const formatLine = (line: string) => maskitoTransform(line, lineMask);

export interface Bill {
  line: string;
  /** In reais; 0 where the payer says how much. */
  valueFromCode: number;
  billetDueDate: string | number;
  /** Utility bills have none that could be read. */
  dueDate: dayjs.Dayjs | null;
}

/** A bill that can be paid; throws why this one cannot. */
export function readBill(text: string, today = dayjs().startOf("day")): Bill {
  const line = digitsOf(text);
  if (!isValidLine(line)) throw new Error("Código inválido. Verifique a digitação");
  const isUtility = isUtilityBill(line);
  const valueFromCode = Number(isUtility ? line.slice(5, 11) + line.slice(12, 16) : line.slice(-10)) / 100;
  const { billetDueDate, daysLeft } = readFactor(line.slice(-14, -10), today);
  if (!isUtility && daysLeft < 0) throw new Error("Boletos vencidos não podem ser pagos");
  if (valueFromCode > MAX_VALUE) throw new Error("O valor máximo é de R$5000,00");
  return { line, valueFromCode, billetDueDate, dueDate: isUtility ? null : today.add(daysLeft, "day") };
}

/** The due factor counts days, and begins again at 1000 when it has reached 9999. */
const FIRST_DAY = "1997-10-07";
const CYCLE = 9000;

function readFactor(factor: string, today: dayjs.Dayjs) {
  // Between days in UTC: a change of the clocks would cost one.
  const daysSoFar = (Date.parse(today.format("YYYY-MM-DD")) - Date.parse(FIRST_DAY)) / 86_400_000;
  if (factor.startsWith("0")) return { billetDueDate: daysSoFar, daysLeft: 0 };
  const cycles = Math.max(0, Math.round((daysSoFar - Number(factor)) / CYCLE));
  return { billetDueDate: factor, daysLeft: Number(factor) + cycles * CYCLE - daysSoFar };
}
