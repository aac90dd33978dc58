import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";

dayjs.extend(utc);

/** Of a field that holds a day in UTC, whatever time is stored with it; instants take `DateFormatter`. */
export function dayText(date?: string | null) {
  const day = dayjs.utc(date ?? "");
  return day.isValid() ? day.format("DD/MM/YYYY") : "";
}
