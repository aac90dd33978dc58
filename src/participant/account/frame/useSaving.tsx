import { UserStore, useRouter } from "@trevon/core";
import { SuccessMessage, useAction } from "draft";
import { useState } from "react";
import type { UserDetail } from "stores";

interface Options {
  success?: string;
  /** Follows the success message, in place of the way back. */
  onClose?: () => void;
  /** Follows the answer, in place of the success message. */
  handleChangeStep?: () => void;
}

/** What the account's pages do on "Salvar": send once, then tell the outcome and leave. */
export function useSaving({
  success = "Suas informações foram alteradas com sucesso",
  onClose,
  handleChangeStep,
}: Options = {}) {
  const router = useRouter();
  const { run, busy, dialogs } = useAction();
  const [openSuccess, setOpenSuccess] = useState(false);

  const handleClose = () => {
    setOpenSuccess(false);
    (onClose ?? router.goBack)();
  };
  return {
    busy,
    /** `send` may `refuse`; one that answers false has shown why by itself. */
    save: (send: () => unknown) =>
      !openSuccess &&
      run({
        send,
        onSuccess: (answer) => {
          if (answer === false) return;
          if (handleChangeStep) handleChangeStep();
          else setOpenSuccess(true);
        },
      }),
    dialogs: (
      <>
        {dialogs}
        <SuccessMessage open={openSuccess} onClick={handleClose}>
          {success}
        </SuccessMessage>
      </>
    ),
  };
}

export function refuse(message: string): never {
  throw new Error(message);
}

/** What is saved stays saved, also when it cannot be read again. Who has gone on to another form is not disturbed. */
export const reloadUser = () => UserStore.refresh().catch(() => {});

/** Sends these fields alone; the record keeps them only if the backend does. */
export async function saveDetail(fields: Partial<Record<keyof UserDetail, unknown>>) {
  const detail = UserStore.loggedInstance?.userDetail;
  await detail?.save(fields as Partial<UserDetail>);
  detail?.fetch().catch(() => {});
}
