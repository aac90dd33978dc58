/*
 * Two read-only inputs share one popover calendar for choosing a range. `editing` names the side
 * that the next pick sets and also keeps the popover open; a click or key on an input sets it, and
 * `handlePick` moves it on. The range lives here in local state, and the parent hears of it
 * through `onRangeSelected` whenever a pick leaves both days set.
 */
import { Input, Popover, useMediaQuery } from "@mui/material";
import dayjs from "dayjs";
import lazyPiece from "draft/molecules/lazyPiece";
import { useRef, useState } from "react";
import type { PropsBase } from "react-day-picker";
import { makeStyles } from "tss-react/mui";

// The calendar brings a library of its own, and most visits leave the dates as they are.
const Calendar = lazyPiece(() => import("./Calendar"), null);

type Day = string | Date | null;

interface Props extends PropsBase {
  /** The range at the start; afterwards the component keeps its own. */
  startDate?: Day;
  endDate?: Day;
  /** Gets both days as "YYYY-MM-DD". */
  onRangeSelected?: (start: string, end: string) => void;
}

const useStyles = makeStyles()((theme) => ({
  root: { display: "inline-flex", alignItems: "center", gap: theme.spacing(1) },
  input: { width: 104, "& input": { minHeight: 44, padding: 0, textAlign: "center", cursor: "pointer" } },
  until: { fontSize: 12, fontWeight: 700, color: theme.palette.primary.main },
}));

/**
 * Cuts off the time, so that `handlePick` compares days and not hours.
 */
const read = (day?: Day) => (day ? dayjs(day).startOf("day").toDate() : undefined);

export default function DateRange({ startDate, endDate, onRangeSelected, ...others }: Props) {
  const { classes, theme } = useStyles();
  const [range, setRange] = useState({ start: read(startDate), end: read(endDate) });
  // Null means that the popover is closed.
  const [editing, setEditing] = useState<"start" | "end" | null>(null);
  // `noSsr` gives the real answer on the first render, so the popover does not start with the
  // wrong width.
  const isSmall = useMediaQuery(theme.breakpoints.down("md"), { noSsr: true });
  // The popover hangs on the whole row, not on one input, and so stays in place when the choice
  // passes from start to end.
  const root = useRef<HTMLDivElement>(null);

  // With 10 to 20 March set and the start being edited, picking the 25th would put the end before
  // the start: the 25th becomes the start, the end is cleared and the popover waits for a new one.
  // Picking the 5th as the end works the same way. Equal days are not reversed and make a range of
  // one day.
  const handlePick = (day: Date) => {
    const next = { ...range, [editing ?? "start"]: day };
    // An end before its start opens a new range.
    const isReversed = next.start && next.end && next.end < next.start;
    if (isReversed) Object.assign(next, { start: day, end: undefined });
    setRange(next);
    // A start leads on to the end; a valid end closes the popover.
    setEditing(editing === "start" || isReversed ? "end" : null);
    // Changing only the start of a complete range reports at once, with the old end, before the
    // end is picked again.
    if (next.start && next.end) {
      onRangeSelected?.(dayjs(next.start).format("YYYY-MM-DD"), dayjs(next.end).format("YYYY-MM-DD"));
    }
  };

  const input = (side: "start" | "end", placeholder: string) => (
    <Input
      id={`${side}_date_id`}
      className={classes.input}
      disableUnderline={editing !== side}
      readOnly
      placeholder={placeholder}
      value={range[side] ? dayjs(range[side]).format("DD/MM/YYYY") : ""}
      onClick={() => setEditing(side)}
      onKeyDown={(event) => {
        // Other keys keep their usual effect, so Tab still moves on to the next field.
        if (!["Enter", " ", "ArrowDown"].includes(event.key)) return;
        event.preventDefault(); // else the key presses the day that gets the focus
        setEditing(side);
      }}
      inputProps={{ "aria-label": placeholder, "aria-haspopup": "dialog" }}
    />
  );

  // `mode`, `selected` and `onSelect` come after the caller's props and cannot be overridden. The
  // range that the calendar works out itself is ignored; just the clicked day counts, as
  // `handlePick` has its own rules.
  return (
    <div ref={root} className={classes.root}>
      {input("start", "Início")}
      <span className={classes.until}>até</span>
      {input("end", "Fim")}
      <Popover
        open={editing !== null}
        anchorEl={() => root.current}
        anchorOrigin={{ vertical: "bottom", horizontal: "left" }}
        onClose={() => setEditing(null)}
        slotProps={{
          paper: {
            role: "dialog",
            "aria-label": editing === "end" ? "Fim" : "Início",
            // As large as the calendar, so that its place is right from the start.
            sx: { width: isSmall ? 340 : 680, minHeight: 376 },
          },
        }}
      >
        <Calendar
          numberOfMonths={isSmall ? 1 : 2}
          defaultMonth={range.start}
          {...others}
          mode="range"
          selected={{ from: range.start, to: range.end }}
          onSelect={(_, day) => handlePick(day)}
        />
      </Popover>
    </div>
  );
}
