import type { ChecklistItem } from "stores";

export type Status = NonNullable<ChecklistItem["status"]>;

export const statuses: { value: Status; label: string; color: string }[] = [
  { value: "SIM", label: "SIM", color: "#5BBA77" },
  { value: "NAO", label: "NÃO", color: "rgb(214, 22, 14, 0.5)" },
  { value: "PARCIAL", label: "PARCIAL", color: "rgb(255, 185, 0, 0.5)" },
];

/** The colour stays where the answer is only looked at. */
export const statusColor = (color: string) => ({ "&.Mui-checked, &.Mui-checked.Mui-disabled": { color } });
