/*
 * Shows one of two views, depending on whether `reminder` is set: a button for each offered number
 * of days, or the chosen date with a button that removes it. No state is kept here: both views
 * only report through `onChange`, and the view switches when the parent passes the new value back.
 */
import Alarm from "@mui/icons-material/AlarmOutlined";
import Close from "@mui/icons-material/Close";
import { Button, IconButton } from "@mui/material";
import { makeStyles } from "tss-react/mui";

interface Props {
  /** The days from now that are offered. */
  days?: number[];
  reminder?: Date | string | null;
  /**
   * Gets a date that carries a time of day, not midnight, or null when the reminder is removed.
   */
  onChange?: (reminder: Date | null) => void;
}

/**
 * In milliseconds, so a count of 3 adds 259,200,000 to the moment of the click.
 */
const DAY = 24 * 60 * 60 * 1000;
const LONG = { day: "numeric", month: "long", year: "numeric" } as const;

const useStyles = makeStyles()((theme) => ({
  days: { display: "flex", flexWrap: "wrap", gap: theme.spacing(1) },
  day: { borderRadius: 22 },
  chosen: {
    display: "flex",
    alignItems: "center",
    gap: theme.spacing(1),
    paddingLeft: theme.spacing(1.5),
    border: `1px solid ${theme.palette.primary.main}`,
    borderRadius: theme.shape.borderRadius,
    color: theme.palette.primary.main,
  },
  date: { flex: 1 },
  clear: { fontSize: 15 },
}));

/** Chooses the day on which to be reminded. */
export default function Reminder({ days = [], reminder, onChange }: Props) {
  const { classes } = useStyles();
  // An empty string counts as no reminder, just as null does.
  if (!reminder) {
    return (
      <div className={classes.days}>
        {days.map((count) => (
          <Button
            key={count}
            variant="outlined"
            className={classes.day}
            startIcon={<Alarm />}
            onClick={() => onChange?.(new Date(Date.now() + count * DAY))}
          >
            {count} dias
          </Button>
        ))}
      </div>
    );
  }
  return (
    <div className={classes.chosen}>
      <Alarm />
      <span className={classes.date}>{new Date(reminder).toLocaleDateString("pt-BR", LONG)}</span>
      <IconButton color="inherit" aria-label="Remover lembrete" onClick={() => onChange?.(null)}>
        <Close className={classes.clear} />
      </IconButton>
    </div>
  );
}
