/*
 * Registers a guard with the router and keeps the function that lets the user leave in state until
 * the dialog is answered.
 */
import { useRouter } from "@trevon/core";
import ConfirmDialog from "draft/organisms/ConfirmDialog";
import { useEffect, useEffectEvent, useState } from "react";

/** Asks before the page is left, if edits `exist` that are not saved. */
export default function UnsavedEdits({ exist }: { exist: () => boolean }) {
  const router = useRouter();
  const [leave, setLeave] = useState<(() => void) | null>(null);
  const isNeeded = useEffectEvent(exist);
  // The function is wrapped in another because a state setter would call a bare one as an updater.
  useEffect(
    () => router.guard({ isNeeded: () => isNeeded(), ask: (leave) => setLeave(() => leave) }),
    [router],
  );
  const close = () => setLeave(null);
  return (
    <ConfirmDialog
      open={leave !== null}
      title="Atenção!"
      message="Tem certeza que deseja sair sem salvar?"
      onConfirm={() => {
        // `leave` belongs to this render, so clearing the state first does not lose it.
        close();
        leave?.();
      }}
      onClose={close}
    />
  );
}
