/*
 * Draws a button with the selected month and, under it, a popover with the twelve months of the
 * same year. The selection comes from `value` alone: a pick closes the popover and hands the moved
 * date to `onChange`, and the title follows only when the parent passes that date back. The one
 * state kept here is the anchor, which also says whether the popover is open.
 */
import { Button, Popover } from "@mui/material";
import dayjs, { type Dayjs } from "dayjs";
import { useState } from "react";
import { makeStyles } from "tss-react/mui";

interface Props {
  value?: string | Date | Dayjs | null;
  onChange?: (month: Dayjs) => void;
}

const useStyles = makeStyles()((theme) => ({
  months: {
    display: "grid",
    gridTemplateColumns: "repeat(3, 1fr)",
    gap: theme.spacing(0.5),
    padding: theme.spacing(1),
  },
}));

/**
 * Only the month of these dates is used, to get its name; the year and the day do not matter.
 */
const MONTHS = Array.from({ length: 12 }, (_, month) => new Date(2000, month, 1));
const monthName = (month: Date, style: "short" | "long") =>
  month.toLocaleDateString("pt-BR", { month: style }).replace(".", "");

/** Shows the month and offers the others of its year. */
export function MonthPicker({ value, onChange }: Props) {
  const { classes } = useStyles();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  // dayjs reads `undefined` as now but `null` as an invalid date; text that it cannot read falls
  // back to now on the next line.
  const given = dayjs(value ?? undefined);
  const selection = given.isValid() ? given : dayjs();
  const title = selection.format("MM/YYYY");
  return (
    <>
      <Button
        color="inherit"
        aria-label={`Mês ${title}`}
        aria-haspopup="dialog"
        onClick={(event) => setAnchor(event.currentTarget)}
      >
        {title}
      </Button>
      <Popover
        open={Boolean(anchor)}
        anchorEl={anchor}
        anchorOrigin={{ vertical: "bottom", horizontal: "center" }}
        transformOrigin={{ vertical: "top", horizontal: "center" }}
        onClose={() => setAnchor(null)}
        slotProps={{ paper: { role: "dialog", "aria-label": `Mês de ${selection.year()}` } }}
      >
        <div className={classes.months}>
          {MONTHS.map((month, index) => {
            const isChosen = index === selection.month();
            return (
              <Button
                key={index}
                color={isChosen ? "primary" : "inherit"}
                variant={isChosen ? "contained" : "text"}
                autoFocus={isChosen}
                aria-pressed={isChosen}
                aria-label={monthName(month, "long")}
                onClick={() => {
                  setAnchor(null);
                  // Year, time and UTC mode are kept, and the day is cut to the month's last: 31
                  // January 2026 with index 1 becomes 28 February.
                  onChange?.(selection.month(index));
                }}
              >
                {monthName(month, "short")}
              </Button>
            );
          })}
        </div>
      </Popover>
    </>
  );
}
