/*
 * Shows the time a campaign has left: a running countdown at zero days, a number of days from one
 * to five, and otherwise the date of its end. The countdown runs to countedTo, which may lie
 * before campaignEnd, while the date is that of campaignEnd.
 */
import type { WallClock } from "@trevon/core";
import { useEffect, useReducer } from "react";
import { countdown, dayAndMonth } from "shared/campaign/campaignTime";
import { makeStyles } from "tss-react/mui";

interface Props {
  days: number;
  countedTo: WallClock;
  campaignEnd: WallClock;
}

const useStyles = makeStyles()((theme) => ({
  soon: { color: theme.palette.primary.main },
  chip: {
    padding: theme.spacing(0.25, 1),
    borderRadius: 8,
    background: theme.palette.primary.main,
    color: theme.palette.primary.contrastText,
    fontWeight: 700,
    fontVariantNumeric: "tabular-nums",
  },
}));

/** How long a campaign still runs: the closer the end, the finer. */
export function TimeLeft({ days, countedTo, campaignEnd }: Props) {
  const { classes } = useStyles();
  if (days === 0) return <Countdown end={countedTo} className={classes.chip} />;
  // 3 gives "Faltam 3 dias" and 6 the date in the normal colour. A negative number gives the date
  // too, but in the colour for soon.
  const isNear = days > 0 && days < 6;
  return (
    <span className={days < 6 ? classes.soon : undefined}>
      {isNear ? (days === 1 ? "Falta 1 dia" : `Faltam ${days} dias`) : dayAndMonth(campaignEnd)}
    </span>
  );
}

function Countdown({ end, className }: { end: WallClock; className: string }) {
  // The count itself is not read; raising it renders again, and countdown() then works out the
  // rest anew.
  const [, tick] = useReducer((ticks: number) => ticks + 1, 0);
  useEffect(() => {
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, []);
  return (
    <span role="timer" className={className}>
      {countdown(end)}
    </span>
  );
}
