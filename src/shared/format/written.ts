import { figure } from "@trevon/core";
import type { ReactNode } from "react";

/** For a value of any kind: ids and years are numbers too, so that only a fraction tells an amount. */
export const written = (value: ReactNode) =>
  typeof value === "number" && !Number.isInteger(value) ? figure(value) : value;
