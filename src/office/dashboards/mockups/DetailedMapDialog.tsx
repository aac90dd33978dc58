/*
 * Offers a button that opens a full-screen dialog with the choices of the map, and holds whether
 * it is open.
 */
import { AppBar, Button, Dialog, Toolbar, Typography } from "@mui/material";
import { SlideUpTransition } from "draft";
import { useId, useState } from "react";
import { BrazilMapStub } from "./BrazilMapStub";

export function DetailedMapDialog() {
  const [isOpen, setOpen] = useState(false);
  // Ties the dialog to its heading for screen readers, with an id that stays unique if the
  // component is drawn twice.
  const titleId = useId();
  // Shared by the Escape key, through `onClose`, and the button in the bar. A closed dialog
  // unmounts its content, so the map's choice starts afresh on reopening.
  const close = () => setOpen(false);
  return (
    <>
      <Button color="inherit" variant="outlined" sx={{ m: 2 }} onClick={() => setOpen(true)}>
        Mapa detalhado
      </Button>
      <Dialog
        fullScreen
        open={isOpen}
        onClose={close}
        aria-labelledby={titleId}
        slots={{ transition: SlideUpTransition }}
        slotProps={{ paper: { style: { margin: 0 } } }}
      >
        <AppBar position="relative" elevation={0}>
          <Toolbar>
            <Typography id={titleId} variant="h6" component="h2" sx={{ flex: 1 }}>
              Mapa detelhado
            </Typography>
            <Button color="inherit" onClick={close}>
              fechar
            </Button>
          </Toolbar>
        </AppBar>
        <div style={{ margin: "1%" }}>
          <BrazilMapStub />
        </div>
      </Dialog>
    </>
  );
}
