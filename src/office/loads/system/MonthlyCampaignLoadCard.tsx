/*
 * Adapts a month-based load to `SheetLoadCard`, adding the method's prefix and the month list.
 */
import dayjs from "dayjs";
import { SheetLoadCard, type SheetLoadCardProps } from "./SheetLoadCard";

type Props = Pick<SheetLoadCardProps, "title" | "method" | "setMessage">;

export function MonthlyCampaignLoadCard({ title, method, setMessage }: Props) {
  // In January the options are 01 of this year, then 12 and 11 of the last.
  return (
    <SheetLoadCard
      title={title}
      method={`ondrak-cup-${method}`}
      selectLabel="Mês campanha"
      options={[0, 1, 2].map((back) => dayjs().subtract(back, "month").format("MM/YYYY"))}
      setMessage={setMessage}
    />
  );
}
