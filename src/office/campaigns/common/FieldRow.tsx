import { Box } from "@mui/material";
import type { ReactNode } from "react";

/** Fields of equal width beside each other; where one would get narrower than `min`, they wrap. */
export const FieldRow = ({ min = 160, children }: { min?: number; children: ReactNode }) => (
  <Box
    sx={{
      display: "grid",
      gridTemplateColumns: `repeat(auto-fit, minmax(min(${min}px, 100%), 1fr))`,
      alignItems: "start",
      gap: 2,
      "&& > *": { minWidth: 0, margin: 0 },
    }}
  >
    {children}
  </Box>
);
