/*
 * Loads the budgets of one year for the current vendor and draws a card for each month that comes
 * back. The navigator picks the year, and a new year or another company starts a new load. Each
 * card is given the reload, so that it can have the whole list fetched again after a change.
 */
import { Skeleton } from "@mui/material";
import { useLoad } from "@trevon/core";
import { FormSection, RestingFields } from "components";
import { EmptyMessage, PeriodNavigator, RetryAlert } from "draft";
import { observer } from "mobx-react-lite";
import { usePeriod } from "shared/period/Period";
import { vendorsStore } from "stores";
import { makeStyles } from "tss-react/mui";
import { CARD_HEIGHT, MonthlyBudgetItem } from "./MonthlyBudgetItem";

const useStyles = makeStyles()((theme) => ({
  cards: {
    display: "grid",
    gap: theme.spacing(1),
    transition: "opacity 150ms",
    [theme.breakpoints.up("sm")]: { gridTemplateColumns: "repeat(3, minmax(0, 1fr))" },
    [theme.breakpoints.up("lg")]: { gridTemplateColumns: "repeat(4, minmax(0, 1fr))" },
    // "NOVEMBRO" with its buttons and 100 % needs so much.
    [theme.breakpoints.up(1400)]: { gridTemplateColumns: "repeat(6, minmax(0, 1fr))" },
  },
  busy: { opacity: 0.3 },
}));

const placeholders = Array.from({ length: 12 }, (_, month) => (
  <Skeleton key={month} variant="rounded" height={CARD_HEIGHT} />
));

/** The budgets of the current vendor in the twelve months of a year. */
export const MonthlyBudgetPanel = observer(function MonthlyBudgetPanel({ companyId }: { companyId: number }) {
  const { classes, cx } = useStyles();
  const period = usePeriod({ unit: "year", max: "now" });
  const year = Number(period.year);
  // The request takes only the year; companyId stands among the dependencies so that a change of
  // vendor loads again.
  const load = useLoad(() => vendorsStore.budget(year), [year, companyId]);
  // An outdated answer is dropped, so the cards of one year or vendor do not stand under the
  // heading of another.
  const months = load.outdated ? undefined : load.answer;
  // Only cards that are already there are dimmed and put to rest; before the first answer the
  // placeholders show the waiting.
  const busy = Boolean(months) && vendorsStore.busy();
  return (
    <FormSection title="Orçamento mensal" rightTitle={<PeriodNavigator period={period} />}>
      {load.errorMessage && <RetryAlert message={load.errorMessage} onRetry={load.reload} />}
      {months?.length === 0 && <EmptyMessage content="Nenhum orçamento neste ano." />}
      <div className={cx(classes.cards, busy && classes.busy)}>
        <RestingFields rest={busy}>
          {months?.map((item) => <MonthlyBudgetItem key={item.id} item={item} refresh={load.reload} />) ??
            (load.busy && placeholders)}
        </RestingFields>
      </div>
    </FormSection>
  );
});
