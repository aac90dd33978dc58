/*
 * Shows a chosen picture on a full black page and asks whether to keep it. Closing the modal
 * counts as repeating, so that just OK confirms.
 */
import { Box, Button, Modal, Stack } from "@mui/material";
import { useCover } from "shared/hooks/useCover";

interface Props {
  address: string;
  /** Lays a document that was photographed upright on its side. */
  turned: boolean;
  onRepeat: () => void;
  onConfirm: () => void;
}

/**
 * The image box is sized before it is rotated, so a turned one has its sides swapped: 80vh wide
 * and 100vw high looks 100vw wide and 80vh high after the quarter turn.
 */
export function PhotoPreview({ address, turned, onRepeat, onConfirm }: Props) {
  // Constantly true, since the preview is open for as long as it is mounted.
  useCover(true, onRepeat);
  return (
    <Modal open onClose={onRepeat}>
      <Stack
        role="dialog"
        aria-label="Sua foto"
        sx={{ height: 1, color: "white", bgcolor: "black", outline: 0 }}
      >
        <Box sx={{ flex: 1, position: "relative" }}>
          <Box
            component="img"
            src={address}
            alt="Foto escolhida"
            sx={{
              position: "absolute",
              top: "50%",
              left: "50%",
              width: turned ? "80vh" : "100%",
              height: turned ? "100vw" : "100%",
              objectFit: "contain",
              transform: `translate(-50%, -50%) rotate(${turned ? -90 : 0}deg)`,
            }}
          />
        </Box>
        <Stack
          direction="row"
          spacing={1}
          sx={{ p: 2, justifyContent: "center", "& button": { flex: "0 1 280px" } }}
        >
          <Button variant="outlined" color="inherit" onClick={onRepeat}>
            REPETIR
          </Button>
          <Button variant="contained" onClick={onConfirm}>
            OK
          </Button>
        </Stack>
      </Stack>
    </Modal>
  );
}
