import Visibility from "@mui/icons-material/Visibility";
import { IconButton, InputAdornment } from "@mui/material";
import { useState } from "react";

/** Hides the text of a field but for as long as the eye button at its end is held down. */
export function usePassword() {
  const [shown, setShown] = useState(false);
  const hide = () => setShown(false);
  return {
    type: shown ? "text" : "password",
    endAdornment: (
      <InputAdornment position="end">
        <IconButton
          aria-label="Ver senha"
          edge="end"
          tabIndex={-1}
          onPointerDown={(event) => {
            event.preventDefault(); // the field keeps the focus and the phone its keyboard
            setShown(true);
          }}
          onPointerUp={hide}
          onPointerLeave={hide}
          onPointerCancel={hide}
          onContextMenu={(event) => event.preventDefault()}
        >
          <Visibility />
        </IconButton>
      </InputAdornment>
    ),
  };
}
