export const GAP = 16;

/**
 * The inside of an office page or card: rows that wrap, `GAP` apart. What sets no width of its own
 * takes a whole row; `FormSection` takes some of its twelve columns.
 */
export const columns = {
  display: "flex",
  flexWrap: "wrap",
  alignContent: "flex-start",
  gap: GAP,
  "& > :where(:not(button))": { width: "100%", minWidth: 0 },
} as const;

export const columnWidth = (count: number) => `calc((100% + ${GAP}px) * ${count / 12} - ${GAP}px)`;
