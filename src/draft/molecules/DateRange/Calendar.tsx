import { useMediaQuery, useTheme } from "@mui/material";
import type { CSSProperties } from "react";
import { DayPicker, type PropsBase } from "react-day-picker";
import { ptBR } from "react-day-picker/locale/pt-BR";
import "react-day-picker/style.css";

export interface Props extends PropsBase {
  from?: Date;
  to?: Date;
  onPick: (day: Date) => void;
}

/** Two months, or one on a phone, with the range in the colour of the realm. */
export default function Calendar({ from, to, onPick, ...others }: Props) {
  const { palette, breakpoints } = useTheme();
  const isSmall = useMediaQuery(breakpoints.down("md"), { noSsr: true });
  const colours = {
    "--rdp-accent-color": palette.primary.main,
    "--rdp-accent-background-color": palette.primary.transparency,
    padding: 16,
  } as CSSProperties;
  return (
    <DayPicker
      autoFocus
      locale={ptBR}
      numberOfMonths={isSmall ? 1 : 2}
      defaultMonth={from}
      style={colours}
      {...others}
      mode="range"
      selected={{ from, to }}
      onSelect={(_, day) => onPick(day)}
    />
  );
}
