import { Button } from "@mui/material";
import type { ReactNode } from "react";
import SuccessMessage from "../SuccessMessage";

interface Props {
  open?: boolean;
  message?: ReactNode;
  icon?: boolean;
  /** Takes the place of the default icon. */
  changeIcon?: ReactNode;
  children?: ReactNode;
  messageButton?: ReactNode;
  onClick?: () => void;
  /** Only shows how things stand: there are no buttons, the screen closes the window. */
  status?: boolean;
  /** Brings a second button. */
  onSecondaryClick?: () => void;
  messageSecondaryButton?: ReactNode;
}

/** The result at the end of a quiz. */
export default function QuizEnd({
  open,
  message = "",
  icon = true,
  changeIcon,
  children,
  messageButton = "OK",
  onClick,
  status = false,
  onSecondaryClick,
  messageSecondaryButton = "Cancelar",
}: Props) {
  const buttons = (
    <>
      {onSecondaryClick && <Button onClick={onSecondaryClick}>{messageSecondaryButton}</Button>}
      <Button variant="contained" autoFocus onClick={onClick}>
        {messageButton}
      </Button>
    </>
  );
  return (
    <SuccessMessage
      open={open}
      message={message}
      icon={icon && (changeIcon ?? true)}
      actions={status ? undefined : buttons}
      onClick={onClick}
    >
      {children}
    </SuccessMessage>
  );
}
