import { Paper } from "@mui/material";
import type { ReactNode } from "react";

/** A message of the frame, at the foot of whatever page is open; the buttons of a `FooterBar` stay free. */
export const FrameBar = ({ role, children }: { role: "status" | "alert"; children: ReactNode }) => (
  <Paper
    role={role}
    elevation={4}
    sx={{
      position: "fixed",
      bottom: "calc(78px + env(safe-area-inset-bottom))",
      left: "50%",
      transform: "translateX(-50%)",
      zIndex: "appBar",
      boxSizing: "border-box",
      width: "max-content",
      maxWidth: "min(560px, calc(100% - 32px))",
      display: "flex",
      alignItems: "center",
      minHeight: 52,
      px: 2,
      py: 1,
      typography: "body2",
      "& > button": { flex: "none", ml: 1 },
    }}
  >
    {children}
  </Paper>
);
