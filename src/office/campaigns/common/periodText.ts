import { DateFormatter } from "@trevon/core";

export const periodText = (start: string, end: string) => `${DateFormatter(start)} até ${DateFormatter(end)}`;
