import { Button, Typography } from "@mui/material";
import { type Id, useLoad } from "@trevon/core";
import ModalBusy from "components/molecules/ModalBusy";
import Dialog from "draft/molecules/Dialog";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect } from "react";
import { adminUsersStore, ROLE, type UserModel, usersStore } from "stores";

interface Props {
  open: boolean;
  onClose?: () => void;
  adminUserId?: Id;
  closeButtonMessage?: ReactNode;
  /** The panel that edits the working record of `usersStore`, drawn once the record is there. */
  children?: ReactNode;
}

async function findAdministrator(id?: Id): Promise<UserModel | undefined> {
  if (!id) return undefined;
  // The list of users may stand behind the dialog, and keeps its rows.
  const user = await adminUsersStore.find(id);
  return user.g("roles")?.[0]?.id === ROLE.systemAdministrator ? user : undefined;
}

/** Lets a system administrator change the own access to companies. */
export default observer(function ModalVendorInfo({
  open,
  onClose,
  adminUserId,
  closeButtonMessage,
  children,
}: Props) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: looked up at each opening
  const load = useLoad(() => (open ? findAdministrator(adminUserId) : undefined), [open]);
  const isChecked = open && load.loaded && !load.outdated;
  const user = isChecked ? load.answer : undefined;
  useLayoutEffect(() => {
    if (!user) return;
    usersStore.assign({ workingModel: user });
    return () => usersStore.assign({ workingModel: null });
  }, [user]);

  // The browser's way back can bring another user's page behind the dialog, and the panel would edit that user.
  const shown = usersStore.workingModel;
  const isOther = user !== undefined && shown !== null && String(shown.id) !== String(adminUserId);
  const close = useEffectEvent(() => onClose?.());
  useEffect(() => {
    if (open && isOther) close();
  }, [open, isOther]);

  let body: ReactNode = <ModalBusy busy={open} />;
  if (isChecked ? !user : load.errorMessage) {
    body = (
      <>
        <Typography component="h2" variant="h6">
          Erro!
        </Typography>
        <p>Este usuário não é Administrador do sistema!</p>
      </>
    );
  } else if (user && shown && !isOther) body = children;

  return (
    <Dialog
      open={open}
      onClose={() => onClose?.()}
      fullWidth
      maxWidth="md"
      aria-label="Acesso do administrador"
      actions={<Button onClick={() => onClose?.()}>{closeButtonMessage || "Fechar"}</Button>}
    >
      {body}
    </Dialog>
  );
});
