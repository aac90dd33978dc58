/*
 * Lets the user pick day and hour separately and joins them into one Date for onConfirm. It does
 * not close itself: the parent does that, and passes busy while its request runs. Times already
 * past are blocked both in the list of hours and at the agree button.
 */
import { MenuItem, Stack } from "@mui/material";
import dayjs from "dayjs";
import { Alert, ConfirmDialog, DateField, Select } from "draft";
import { useState } from "react";

interface Props {
  title: string;
  busy: boolean;
  onConfirm: (scheduleDate: Date) => void;
  onClose: () => void;
}

/**
 * From "00:00" to "23:00", the same form as the initial hour, which has to match one of the items.
 */
const HOURS = Array.from({ length: 24 }, (_, hour) => `${String(hour).padStart(2, "0")}:00`);

/** Asks for a day and a whole hour of the user's own clock. */
export function ScheduleDialog({ title, onConfirm, ...others }: Props) {
  // Day and hour both come from this one moment: at 14:20 it proposes 15:00 today, at 23:30 it
  // proposes 00:00 of the next day.
  const next = dayjs().add(1, "hour");
  const [day, setDay] = useState<string | null>(next.format("YYYY-MM-DD"));
  const [hour, setHour] = useState(next.format("HH:00"));
  // The text has no offset, so dayjs reads it as local time.
  const at = (time: string) => dayjs(`${day}T${time}`);
  // Without a day nothing counts as past; the agree button checks for null itself.
  const isPast = (time: string) => day !== null && at(time).isBefore(dayjs());

  return (
    <ConfirmDialog
      {...others}
      open
      title={title}
      agreeButtonMessage={title}
      agreeButtonDisabled={day === null || isPast(hour)}
      agreeButtonFocused={false}
      disagreeButtonMessage="Cancelar"
      onConfirm={() => onConfirm(at(hour).toDate())}
    >
      <Alert severity="warning">
        Ao criar um agendamento sua mensagem seja enviada automaticamente no momento informado abaixo
      </Alert>
      <Stack direction="row" spacing={2} sx={{ mt: 3 }}>
        <DateField
          label="Data e hora para envio da notificação"
          value={day}
          error={isPast(hour)}
          helperText={isPast(hour) ? "Este horário já passou." : " "}
          onChange={setDay}
        />
        <Select label="Hora" value={hour} onChange={setHour} sx={{ maxWidth: 140 }}>
          {HOURS.map((time) => (
            <MenuItem key={time} value={time} disabled={isPast(time)}>
              {time}
            </MenuItem>
          ))}
        </Select>
      </Stack>
    </ConfirmDialog>
  );
}
