import { Button } from "@mui/material";
import Dialog from "draft/molecules/Dialog";
import type { ComponentProps } from "react";

interface Props extends ComponentProps<typeof Dialog> {
  onClose: () => void;
}

/** A window that only shows something: there is nothing to do but to close it. */
const InfoDialog = ({ onClose, actions, closeLabel = "Fechar", ...others }: Props) => (
  <Dialog
    fullWidth
    {...others}
    onClose={onClose}
    actions={
      <>
        {actions}
        <Button autoFocus onClick={onClose}>
          {closeLabel}
        </Button>
      </>
    }
  />
);

export default InfoDialog;
