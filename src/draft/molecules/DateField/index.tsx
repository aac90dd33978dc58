import dayjs from "dayjs";
import { OfficeField, type OfficeFieldProps } from "draft/molecules/TextField/OfficeField";
import { useState } from "react";
import { MaskDate, MaskDateTime } from "shared/format/MaskDate";
import { readDate } from "shared/format/typed";
import { useRefusal } from "shared/hooks/useRefusal";
import { useTypedText } from "shared/hooks/useTypedText";
import { CalendarButton } from "./CalendarButton";

export interface DateFieldProps extends Omit<OfficeFieldProps, "type" | "value" | "onChange" | "mask"> {
  /** As `onChange` gives it, or as the backend stores it. */
  value?: string | null;
  /**
   * Gets "YYYY-MM-DD", with a time "YYYY-MM-DDTHH:mm". Null stands for an empty field and for a text that
   * is no date; `valid` is false only for the latter.
   */
  onChange?: (value: string | null, typed: { text: string; valid: boolean }) => void;
  withTime?: boolean;
  /** A day that is picked counts to its last minute, unless a time stands there already. */
  isEnd?: boolean;
  /** Reads a stored instant in UTC, as the backend keeps days; otherwise in local time. */
  utc?: boolean;
}

const DAY = { pattern: "DD/MM/YYYY", placeholder: "dd/mm/aaaa", mask: MaskDate };
const DAY_AND_TIME = { pattern: "DD/MM/YYYY HH:mm", placeholder: "dd/mm/aaaa hh:mm", mask: MaskDateTime };

/** A day, typed or picked, that reads day/month/year whatever the language of the browser. */
export default function DateField({
  value,
  onChange,
  onBlur,
  withTime,
  isEnd,
  utc = !withTime,
  error,
  helperText,
  slotProps,
  ...others
}: DateFieldProps) {
  const { pattern, placeholder, mask } = withTime ? DAY_AND_TIME : DAY;
  const stored = value ? (utc ? dayjs.utc(value) : dayjs(value)) : null;
  const { text, type, leave } = useTypedText(stored?.isValid() ? stored.format(pattern) : "");
  const read = (typed: string) => (typed.length === pattern.length ? readDate(typed) : null);
  const day = readDate(text.slice(0, DAY.pattern.length));
  const lacksTime = withTime && day && text.trimEnd().length === DAY.pattern.length;
  const refusal = !text || read(text) ? "" : lacksTime ? "Informe também a hora" : "Data inválida";
  const [isTyping, setTyping] = useState(false);
  const complains = refusal !== "" && (!isTyping || text.length === pattern.length);
  const input = useRefusal(refusal);

  const handleChange = (next: string) => {
    const date = read(next);
    type(next, date ? next : "");
    onChange?.(date, { text: next, valid: next === "" || date !== null });
  };
  const handlePick = (day: Date) => {
    const time = read(text) ? text.slice(DAY.pattern.length) : withTime ? (isEnd ? " 23:59" : " 00:00") : "";
    handleChange(dayjs(day).format(DAY.pattern) + time);
  };

  const endAdornment = <CalendarButton day={day} disabled={others.disabled} onPick={handlePick} />;
  return (
    <OfficeField
      autoComplete="off"
      placeholder={placeholder}
      {...others}
      inputRef={input}
      mask={mask}
      value={text}
      error={error || complains}
      helperText={complains ? refusal : helperText}
      onChange={(next) => {
        setTyping(true);
        handleChange(next);
      }}
      onBlur={(event) => {
        setTyping(false);
        leave();
        onBlur?.(event);
      }}
      slotProps={{ ...slotProps, input: { endAdornment, ...slotProps?.input } }}
    />
  );
}
