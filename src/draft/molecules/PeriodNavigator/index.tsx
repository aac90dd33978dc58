import ArrowBackIosNew from "@mui/icons-material/ArrowBackIosNew";
import ArrowForwardIos from "@mui/icons-material/ArrowForwardIos";
import { IconButton } from "@mui/material";
import type { Dayjs } from "dayjs";
import { makeStyles } from "tss-react/mui";
import { MonthPicker } from "./MonthPicker";

type Props = {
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

const useStyles = makeStyles()({
  root: { display: "inline-flex", alignItems: "center", justifyContent: "center", minHeight: 44 },
  text: { padding: "0 10px", whiteSpace: "nowrap", fontVariantNumeric: "tabular-nums" },
  arrow: { fontSize: 18 },
});

/** Steps through months or years; the caller holds the current one. */
export default function PeriodNavigator(props: Props) {
  const { classes } = useStyles();
  const { currentSelection, currentLabel, onBack, onNext } = props;
  return (
    <div className={classes.root}>
      {onBack && (
        <IconButton aria-label="Período anterior" onClick={onBack}>
          <ArrowBackIosNew className={classes.arrow} />
        </IconButton>
      )}
      {props.showPicker ? (
        <MonthPicker value={props.currentSelection || currentLabel} onChange={props.onChange} />
      ) : (
        <span className={classes.text} aria-live="polite">
          {String(currentSelection || currentLabel || "Mês atual")}
        </span>
      )}
      {onNext && (
        <IconButton aria-label="Próximo período" onClick={onNext}>
          <ArrowForwardIos className={classes.arrow} />
        </IconButton>
      )}
    </div>
  );
}
