import dayjs from "dayjs";
import { DateRange } from "draft";
import { useState } from "react";

const DAY = "YYYY-MM-DD";

/** The first and the last day of a report, at first those of this month, and the control that changes them. */
export function useDateRange() {
  const [{ start, end }, setRange] = useState(() => ({
    start: dayjs().startOf("month").format(DAY),
    end: dayjs().endOf("month").format(DAY),
  }));
  const picker = (
    <DateRange startDate={start} endDate={end} onRangeSelected={(start, end) => setRange({ start, end })} />
  );
  return { start, end, picker };
}
