/*
 * Shows the balance with its picture, a button to redeem it and, when one is scheduled, the day of
 * the next Pix. A flag of the logged user switches the layout: with `onlyAwards` the content is
 * centred and the button is dropped even if a handler was given. The Pix day passes through a
 * helper that chooses between "hoje" and a written date.
 */
import { DateFormatter, type Day, DayFormatter, UserStore } from "@trevon/core";
import Button from "draft/atoms/Button";
import CurrencyHandler from "draft/atoms/CurrencyHandler";
import { observer } from "mobx-react-lite";
import { makeStyles } from "tss-react/mui";

export interface Props {
  points?: number | null;
  /** The address of the picture of the points. */
  icon?: string;
  pointType?: string;
  /** Without it there is no button. */
  onWithDraw?: () => void;
  scheduledPix?: Day | null;
  rounded?: boolean;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    padding: theme.spacing(1.5, 2),
    border: `1px solid ${theme.palette.primary.main}`,
    borderRadius: theme.shape.borderRadius,
    backgroundColor: theme.palette.background.paper,
    fontSize: 14,
  },
  rounded: { borderRadius: 48, paddingLeft: theme.spacing(4), paddingRight: theme.spacing(4) },
  centred: { textAlign: "center" },
  balance: { display: "flex", alignItems: "center", gap: theme.spacing(1), minHeight: 44 },
  alone: { justifyContent: "center" },
  icon: { width: 24 },
  points: { fontSize: 24, fontWeight: 700, fontVariantNumeric: "tabular-nums" },
  withdraw: { marginLeft: "auto" },
  pix: { fontSize: 12, color: theme.palette.text.secondary },
}));

/**
 * The scheduled day is compared as text with the present date, so both formatters must write a day
 * alike. Otherwise the date is written in UTC: "2026-12-27T00:00:00.000Z" reads "27 de dezembro",
 * where a zone behind UTC would give the 26th.
 */
const dayText = (day: Day) =>
  DayFormatter(day) === DateFormatter(new Date())
    ? "hoje"
    : new Date(day).toLocaleDateString("pt-BR", { day: "2-digit", month: "long", timeZone: "UTC" });

/** The balance of the participant, and the way to spend it. */
export default observer(function UserPoints({
  points,
  icon,
  pointType,
  onWithDraw,
  scheduledPix,
  rounded,
}: Props) {
  // `cx` merges the classes in the order given, so `rounded` can override the radius and side
  // padding of `root`.
  const { classes, cx } = useStyles();
  // Who only redeems awards is already where the button leads.
  const onlyAwards = !!UserStore.customFlags?.onlyAwards;
  return (
    <div className={cx(classes.root, rounded && classes.rounded, onlyAwards && classes.centred)}>
      <div>Saldo {pointType}</div>
      <div className={cx(classes.balance, onlyAwards && classes.alone)}>
        {icon && <img className={classes.icon} src={icon} alt="" />}
        <span className={classes.points}>
          <CurrencyHandler value={points} />
        </span>
        {!onlyAwards && onWithDraw && (
          <Button size="small" className={classes.withdraw} onClick={onWithDraw}>
            Resgatar
          </Button>
        )}
      </div>
      {scheduledPix && <div className={classes.pix}>Próximo Pix agendado para {dayText(scheduledPix)}</div>}
    </div>
  );
});
