/*
 * Adds a calendar button to the end of a date input. A click opens a popover with the month of the
 * current day, and a pick closes it and goes to `onPick`; the day itself stays with the parent,
 * which passes it back as `day`.
 */
import CalendarMonth from "@mui/icons-material/CalendarMonthOutlined";
import { IconButton, InputAdornment, Popover } from "@mui/material";
import dayjs from "dayjs";
import lazyPiece from "draft/molecules/lazyPiece";
import { useState } from "react";

/**
 * The dynamic import leaves the calendar out of the first load.
 */
const Calendar = lazyPiece(() => import("draft/molecules/DateRange/Calendar"), null);

interface Props {
  /** "YYYY-MM-DD" */
  day: string | null;
  disabled?: boolean;
  onPick: (day: Date) => void;
}

export function CalendarButton({ day, disabled, onPick }: Props) {
  // Both the place of the popover and its open state: null means closed.
  const [anchor, setAnchor] = useState<Element | null>(null);
  // dayjs reads a bare date as local midnight. `new Date("2026-03-10")` would take it as UTC and
  // show the 9th west of Greenwich.
  const selected = day ? dayjs(day).toDate() : undefined;
  return (
    <InputAdornment position="end">
      <IconButton
        edge="end"
        aria-label="Abrir calendário"
        aria-haspopup="dialog"
        disabled={disabled}
        onClick={({ currentTarget }) => setAnchor(currentTarget)}
      >
        <CalendarMonth />
      </IconButton>
      <Popover
        open={anchor !== null}
        anchorEl={anchor}
        anchorOrigin={{ vertical: "bottom", horizontal: "right" }}
        transformOrigin={{ vertical: "top", horizontal: "right" }}
        onClose={() => setAnchor(null)}
        slotProps={{
          paper: { role: "dialog", "aria-label": "Calendário", sx: { width: 340, minHeight: 376 } },
        }}
      >
        <Calendar
          mode="single"
          selected={selected}
          defaultMonth={selected}
          onSelect={(_, picked) => {
            // The second argument is the day clicked; the first would be undefined when the
            // selected day is clicked again.
            setAnchor(null);
            onPick(picked);
          }}
        />
      </Popover>
    </InputAdornment>
  );
}
