import { Button } from "@mui/material";
import type { ReactNode } from "react";

/** Opens a file or a page in a window of its own. */
export const OpenButton = (props: { href: string; children: ReactNode }) => (
  <Button variant="contained" target="blank" rel="noreferrer" {...props} />
);
