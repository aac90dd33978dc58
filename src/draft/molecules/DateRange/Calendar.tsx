import { useTheme } from "@mui/material";
import type { CSSProperties } from "react";
import { DayPicker, type DayPickerProps } from "react-day-picker";
import { ptBR } from "react-day-picker/locale/pt-BR";
import "react-day-picker/style.css";

/** Months in Portuguese, with what is chosen in the colour of the realm. */
export default function Calendar(props: DayPickerProps) {
  const { palette } = useTheme();
  const colours = {
    "--rdp-accent-color": palette.primary.main,
    "--rdp-accent-background-color": palette.primary.transparency,
    padding: 16,
  } as CSSProperties;
  return <DayPicker autoFocus locale={ptBR} style={colours} {...props} />;
}
