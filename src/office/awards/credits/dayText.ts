import dayjs from "dayjs";
import utc from "dayjs/plugin/utc";

dayjs.extend(utc);

/** The dates of a credit are days in UTC, whatever time is stored with them. */
export const dayText = (date?: string | null) => (date ? dayjs.utc(date).format("DD/MM/YYYY") : "");
