/*
 * Explains on a full screen that an update of the workplace replaces the stores registered before,
 * so that all of them have to be named again. The caller owns the open state, and the close button
 * and the dialog's own ways of closing both end in onClose.
 */
import Close from "@mui/icons-material/Close";
import { AppBar, Dialog, IconButton, Toolbar, Typography } from "@mui/material";
import { SlideUpTransition } from "draft";
import { useId } from "react";
import { useCover } from "shared/hooks/useCover";
import { AccountPage } from "../frame/AccountPage";

export function StoreChangeInfoDialog({ open, onClose }: { open: boolean; onClose: () => void }) {
  // Links the dialog to its heading for screen readers, with an id that no second instance
  // repeats.
  const id = useId();
  // Called whether the dialog is open or not, as hooks must run on every render.
  useCover(open, onClose);
  return (
    <Dialog
      fullScreen
      open={open}
      onClose={onClose}
      aria-labelledby={id}
      slots={{ transition: SlideUpTransition }}
      slotProps={{ paper: { style: { margin: 0 } } }}
    >
      <AppBar position="static" color="secondary" elevation={0}>
        <Toolbar sx={{ gap: 1 }}>
          <IconButton edge="start" color="inherit" aria-label="Fechar" onClick={onClose}>
            <Close />
          </IconButton>
          <Typography id={id} variant="h6" component="h2">
            Informações
          </Typography>
        </Toolbar>
      </AppBar>
      <AccountPage>
        <Typography>
          Ao atualizar seu local de trabalho, caso você trabalhe em mais de uma loja, é necessário indicar
          todas as lojas nas quais você trabalha.
        </Typography>
        <Typography>
          Pois, a atualização de local de trabalho não inclui as lojas que estavam previamente cadastradas,
          logo é necessário indicar todos os seus locais de trabalho novamente.
        </Typography>
      </AccountPage>
    </Dialog>
  );
}
