/*
 * Draws the submit button of an editor, which stays disabled under an admin login whatever the
 * caller passes.
 */
import { UserStore } from "@trevon/core";
import { BusyButton } from "draft";

export const SaveButton = ({ busy, disabled }: { busy: boolean; disabled: boolean }) => (
  <BusyButton
    type="submit"
    variant="contained"
    fullWidth={false}
    sx={{ minWidth: 160 }}
    busy={busy}
    disabled={disabled || UserStore.adminLogin}
  >
    Salvar
  </BusyButton>
);
