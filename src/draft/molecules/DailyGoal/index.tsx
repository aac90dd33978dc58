import NumberedDots from "draft/atoms/NumberedDots";

const MISSED = [2, 8, 9];

const days = Array.from({ length: 30 }, (_, i) => i + 1).map((day) => ({
  label: day,
  look: MISSED.includes(day) ? ("black" as const) : day < 10 ? ("done" as const) : ("dark" as const),
}));

/** An example of a month of daily goals. */
export default function DailyGoal() {
  return <NumberedDots dots={days} />;
}
