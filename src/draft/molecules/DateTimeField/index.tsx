import DateField, { type DateFieldProps } from "draft/molecules/DateField";

/** A day and a time to the minute, reported as the clock reads and without a zone: "2026-04-30T08:15". */
export default function DateTimeField(props: Omit<DateFieldProps, "withTime">) {
  return <DateField {...props} withTime />;
}
