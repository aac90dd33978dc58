import ArrowBackIosNew from "@mui/icons-material/ArrowBackIosNew";
import ArrowForwardIos from "@mui/icons-material/ArrowForwardIos";
import { IconButton, Typography } from "@mui/material";
import type { Dayjs } from "dayjs";
import { observer } from "mobx-react-lite";
import type { Period } from "shared/period/Period";
import { makeStyles } from "tss-react/mui";
import { MonthPicker } from "./MonthPicker";

type DrawnProps = {
  /** Stands in for an empty `currentSelection`. */
  currentLabel?: string;
  /** Each arrow is drawn only with its handler. */
  onBack?: () => void;
  onNext?: () => void;
} & (
  | { showPicker?: false; currentSelection?: string | number | null; onChange?: never }
  | {
      /** Lets the user pick a month instead of only naming the period. */
      showPicker: true;
      currentSelection?: string | Date | Dayjs | null;
      /** Gets the selection moved to the picked month; a date in UTC stays in UTC. */
      onChange?: (month: Dayjs) => void;
    }
);

type Props = DrawnProps | { period: Period; showPicker?: boolean };

const useStyles = makeStyles()({
  root: { display: "inline-flex", alignItems: "center", justifyContent: "center", minHeight: 44 },
  text: { padding: "0 8px", whiteSpace: "nowrap" },
  arrow: { fontSize: 18 },
});

/** Steps through months or years: those of a `period`, or what the caller holds itself. */
export default observer(function PeriodNavigator(props: Props) {
  if (!("period" in props)) return <Arrows {...props} />;
  const { period, showPicker } = props;
  const steps = {
    onBack: period.back,
    onNext: period.next,
    atFirst: !period.hasBack,
    atLast: !period.hasNext,
  };
  return showPicker ? (
    <Arrows {...steps} showPicker currentSelection={period.currentDate} onChange={period.show} />
  ) : (
    <Arrows {...steps} currentSelection={period.label} />
  );
});

function Arrows(props: DrawnProps & { atFirst?: boolean; atLast?: boolean }) {
  const { classes } = useStyles();
  const { currentSelection, currentLabel, onBack, onNext } = props;
  return (
    <div className={classes.root}>
      {onBack && (
        <IconButton aria-label="Período anterior" disabled={props.atFirst} onClick={onBack}>
          <ArrowBackIosNew className={classes.arrow} />
        </IconButton>
      )}
      {props.showPicker ? (
        <MonthPicker value={props.currentSelection || currentLabel} onChange={props.onChange} />
      ) : (
        // Like the month that can be picked, which is a button.
        <Typography variant="button" className={classes.text} aria-live="polite">
          {String(currentSelection || currentLabel || "Mês atual")}
        </Typography>
      )}
      {onNext && (
        <IconButton aria-label="Próximo período" disabled={props.atLast} onClick={onNext}>
          <ArrowForwardIos className={classes.arrow} />
        </IconButton>
      )}
    </div>
  );
}
