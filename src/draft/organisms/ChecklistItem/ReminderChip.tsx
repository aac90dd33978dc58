/*
 * Shows the day and month of a reminder as a small bordered label that stays on one line.
 */
import dayjs from "dayjs";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()((theme) => ({
  root: {
    padding: "0 6px",
    border: "1px solid #909090",
    borderRadius: 10,
    fontSize: 11,
    lineHeight: "16px",
    whiteSpace: "nowrap",
    color: theme.palette.text.secondary,
  },
}));

/** The day of a reminder. */
export function ReminderChip({ reminder }: { reminder: Date | string }) {
  // The year is left out: 5 March of this year and of the next both read 05/03.
  const { classes } = useStyles();
  return (
    <span className={classes.root} title="Lembrete">
      {dayjs(reminder).format("DD/MM")}
    </span>
  );
}
