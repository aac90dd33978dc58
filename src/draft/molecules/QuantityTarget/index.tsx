/*
 * Picks one view in a fixed order: a spinner while busy, a message once a positive target is
 * reached, otherwise the dots.
 */
import { CircularProgress } from "@mui/material";
import NumberedDots from "draft/atoms/NumberedDots";

interface Props {
  current: number;
  target: number;
  busy?: boolean;
}

/** A target of few units, each a dot of its own. */
export default function QuantityTarget({ current, target, busy }: Props) {
  if (busy) return <CircularProgress size={24} aria-label="Carregando..." />;
  if (target > 0 && current >= target) {
    return <div style={{ fontWeight: 700, textAlign: "center" }}>Meta alcançada!</div>;
  }
  // With `current` 2 and `target` 5, dots 1 and 2 are done and 3 to 5 are open.
  const dots = Array.from({ length: target }, (_, i) => ({
    label: i + 1,
    look: i < current ? ("done" as const) : ("open" as const),
  }));
  return <NumberedDots dots={dots} />;
}
