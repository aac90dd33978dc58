/*
 * Gives the sheet grids one shared processing action: the hook sends a row's id to the store's
 * `process` and returns the row button with the dialogs the page must render. The two marks stand
 * in the same cell for rows without a button.
 */
import Done from "@mui/icons-material/Done";
import Busy from "@mui/icons-material/HourglassTop";
import Play from "@mui/icons-material/PlayCircleOutlined";
import { type Id, RowButton, UserStore } from "@trevon/core";
import { useAction } from "draft";
import { useState } from "react";

/** The button in the row of a sheet that waits to be processed; one sheet at a time. */
export function useProcessing(store: { process: (id: Id) => Promise<unknown> }, onSuccess?: () => void) {
  const { run, watch, busy, dialogs } = useAction();
  // Kept after the request ends, so the button compares it only together with `busy`; the busy
  // sign then shows on the sent row while the others are merely disabled.
  const [sentId, setSentId] = useState<Id>();
  const send = (id: Id) => {
    setSentId(id);
    return store.process(id);
  };
  const button = (id: Id) => (
    <RowButton
      label="Processar"
      icon={Play}
      color="secondary"
      busy={busy && id === sentId}
      disabled={busy || UserStore.adminLogin}
      onClick={() => run({ send: () => send(id), onSuccess })}
    />
  );
  return { button, watch, dialogs };
}

const MARK = { display: "block", mx: 0.75 };

export const BusyMark = ({ color }: { color?: "secondary" }) => (
  <Busy fontSize="small" color={color} titleAccess="Processando" sx={MARK} />
);

export const DoneMark = ({ color }: { color?: string }) => (
  <Done fontSize="small" htmlColor={color} titleAccess="Concluído" sx={MARK} />
);
