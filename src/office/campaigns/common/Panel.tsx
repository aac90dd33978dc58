import ExpandMore from "@mui/icons-material/ExpandMore";
import { Accordion, AccordionDetails, AccordionSummary } from "@mui/material";
import { type ReactNode, useState } from "react";

export interface PanelState {
  expanded?: boolean;
  onChange?: (event: unknown, expanded: boolean) => void;
}

/** Lets one panel of a page be open at a time: `<Panel {...panel("ranking")} />`. */
export function usePanels() {
  const [expanded, setExpanded] = useState<string | false>(false);
  return (key: string): PanelState => ({
    expanded: expanded === key,
    onChange: (_, isOpen) => setExpanded(isOpen && key),
  });
}

/** Unfolds on demand. Its content exists only while it is open, so it loads afresh each time. */
export const Panel = ({
  title,
  children,
  ...state
}: PanelState & { title: ReactNode; children: ReactNode }) => (
  <Accordion
    {...state}
    disableGutters
    square
    variant="outlined"
    slotProps={{ transition: { unmountOnExit: true } }}
    sx={{ borderRadius: 1, overflow: "hidden", "&::before": { display: "none" } }}
  >
    <AccordionSummary expandIcon={<ExpandMore />} sx={{ fontSize: 15 }}>
      {title}
    </AccordionSummary>
    <AccordionDetails>{children}</AccordionDetails>
  </Accordion>
);
