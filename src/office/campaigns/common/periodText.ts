/*
 * Writes a period as two formatted days, the start first.
 */
import { DayFormatter, type WallClock } from "@trevon/core";

export const periodText = (start: WallClock, end: WallClock) =>
  `${DayFormatter(start)} até ${DayFormatter(end)}`;
