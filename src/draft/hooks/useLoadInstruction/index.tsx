import { failureMessage } from "@trevon/core";
import SnackBarAlert from "draft/molecules/SnackBarAlert";
import LoadInstructionEdit, { type TabReply } from "draft/organisms/LoadInstructionEdit";
import { useState } from "react";
import { type LoadInstruction, type LoadInstructionPayload, loadInstructionStore } from "stores";

interface Options {
  /**
   * For a sheet that must be read right before anything goes on: a warning opens the editor, another tab is
   * held against the stored columns, and one that cannot be read cannot be saved.
   */
  strict?: boolean;
}

type Alert = { message: string; severity: "error" | "success" };

/** The load instruction of an uploaded sheet, with its editor. The observer that uses it draws `dialogs`. */
export default function useLoadInstruction(key: string, { strict }: Options = {}) {
  const [loadInstruction, setLoadInstruction] = useState<LoadInstruction | null>(null);
  const [open, setOpen] = useState(false);
  const [alert, setAlert] = useState<Alert | null>(null);
  const warn = (message?: string) => message && setAlert({ message, severity: "error" });

  /** Takes what the drop area found for its file; null when the file is gone. */
  const hold = (found: LoadInstruction | null) => {
    setLoadInstruction(found);
    setOpen(Boolean(strict && found?.alertMessage));
    warn(found?.alertMessage);
  };

  const handleChangeTab = async ({ filename, data }: LoadInstruction, tab: number, reply: TabReply) => {
    try {
      const stored = strict && data?.columns ? Object.keys(data.columns) : undefined;
      const { sheetColumns, alertMessage } = await loadInstructionStore.getSheetColumns(
        filename,
        key,
        tab,
        stored,
      );
      warn(alertMessage);
      reply({ sheetColumns });
    } catch (failure) {
      if (strict) reply({ error: failureMessage(failure) });
      else warn(failureMessage(failure));
    }
  };

  const handleSubmit = async (edited: LoadInstruction, payload: LoadInstructionPayload) => {
    if (loadInstructionStore.busy()) return;
    try {
      await loadInstructionStore.createOrUpdate(payload);
      setLoadInstruction((held) => (held === edited ? { ...edited, ...payload } : held));
      setAlert({ message: "Instrução para carga de vendas atualizada com sucesso!", severity: "success" });
      setOpen(false);
    } catch (failure) {
      warn(failureMessage(failure));
    }
  };

  const message = (
    <SnackBarAlert
      {...alert}
      open={alert !== null}
      autoHideDuration={alert?.severity === "error" ? null : 3000}
      onClose={() => setAlert(null)}
    />
  );
  const dialogs = (
    <>
      {loadInstruction && (
        <LoadInstructionEdit
          open={open}
          loadInstruction={loadInstruction}
          busy={loadInstructionStore.busy()}
          onClose={() => setOpen(false)}
          onChangeTab={(tab, reply) => handleChangeTab(loadInstruction, tab, reply)}
          onSubmit={(payload) => handleSubmit(loadInstruction, payload)}
          message={message}
        />
      )}
      {!open && message}
    </>
  );
  return { loadInstruction, hold, edit: () => setOpen(true), dialogs };
}
