import CalendarMonth from "@mui/icons-material/CalendarMonthOutlined";
import { IconButton, InputAdornment, Popover } from "@mui/material";
import dayjs from "dayjs";
import { lazy, Suspense, useState } from "react";

const Calendar = lazy(() => import("draft/molecules/DateRange/Calendar"));

interface Props {
  /** "YYYY-MM-DD" */
  day: string | null;
  disabled?: boolean;
  onPick: (day: Date) => void;
}

export function CalendarButton({ day, disabled, onPick }: Props) {
  const [anchor, setAnchor] = useState<Element | null>(null);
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
        slotProps={{ paper: { role: "dialog", "aria-label": "Calendário" } }}
      >
        <Suspense fallback={<div style={{ width: 340, height: 370 }} />}>
          <Calendar
            mode="single"
            selected={selected}
            defaultMonth={selected}
            onSelect={(_, picked) => {
              setAnchor(null);
              onPick(picked);
            }}
          />
        </Suspense>
      </Popover>
    </InputAdornment>
  );
}
