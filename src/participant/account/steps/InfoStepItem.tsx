/*
 * Draws one row of the checklist in InfoStepsScreen. It keeps no state: isCompleted picks the
 * colour of the avatar and the mark at the end, and a click goes to the caller whether the row is
 * done or not.
 */
import CheckCircle from "@mui/icons-material/CheckCircle";
import Unchecked from "@mui/icons-material/RadioButtonUnchecked";
import { Avatar, ListItemButton, ListItemText } from "@mui/material";
import type { ReactNode } from "react";

interface Props {
  primaryLabel: string;
  isCompleted: boolean;
  icon: ReactNode;
  onClick: () => void;
}

/**
 * The root is a list item, so it needs a list around it. The titles on the marks put into words
 * what is otherwise told by shape and colour alone.
 */
export const InfoStepItem = ({ primaryLabel, isCompleted, icon, onClick }: Props) => (
  <li>
    <ListItemButton sx={{ gap: 2, py: 1.5 }} onClick={onClick}>
      <Avatar sx={isCompleted ? { bgcolor: "primary.main" } : undefined}>{icon}</Avatar>
      <ListItemText primary={primaryLabel} />
      {isCompleted ? (
        <CheckCircle color="primary" titleAccess="Concluído" />
      ) : (
        <Unchecked color="disabled" titleAccess="Pendente" />
      )}
    </ListItemButton>
  </li>
);
