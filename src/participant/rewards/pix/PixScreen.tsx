/*
 * Shows the stored Pix key with a button to change it, or the selection where there is no key yet
 * or a change was asked for. A chosen key comes back through handleSubmit, is saved in the user's
 * details and then read from there again by storedPixData. Used as one step of several, the screen
 * calls handleChangeStep after saving and does not return to the summary.
 */
import { RealmStore, UserStore, useLoad } from "@trevon/core";
import { useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useKept } from "shared/hooks/useKept";
import type { PixKey } from "stores";
import { PixKeyResume } from "./PixKeyResume";
import { PixKeySelect } from "./PixKeySelect";
import { NO_KEY, storedPixData } from "./pixKey";

interface Props {
  /** Given where the screen is one step of several: it follows the saving, in place of the summary. */
  handleChangeStep?: () => void;
}

/** Where the participant says to which key awards are paid. */
export const PixScreen = observer(function PixScreen({ handleChangeStep }: Props) {
  const { run, busy, dialogs } = useAction();
  const [isChanging, setIsChanging] = useState(false);
  // Another device may have changed the key.
  const refresh = useLoad(() => (userDetail().isNew ? undefined : userDetail().fetch()), []);
  // A key counts once the backend has accepted it.
  const pixData = useKept(!busy, storedPixData());

  // The selection opens without waiting for the reload, which fetches the details again unless
  // they are new.
  const handleChangePix = () => {
    setIsChanging(true);
    refresh.reload();
  };
  const handleShowResume = () => setIsChanging(false);
  const handleSubmit = (chosen: PixKey) =>
    run({
      // A rejected save leaves isChanging as it is, so the participant stays at the second step
      // and can press again.
      send: () => save(chosen),
      success: handleChangeStep ? undefined : savedNotice(chosen),
      failure: (message) => ({ message: message || "Algo ocorreu errado. Tente novamente." }),
      onSuccess: handleChangeStep ?? handleShowResume,
    });
  const fromInfoStep = handleChangeStep !== undefined;
  const withDrawer = !fromInfoStep && Boolean(RealmStore.customFlags.usePix);
  return (
    <>
      {pixData && !isChanging ? (
        <PixKeyResume
          pixData={pixData}
          busy={refresh.busy}
          withDrawer={withDrawer}
          handleChangePix={handleChangePix}
        />
      ) : (
        <PixKeySelect
          selectedValue={pixData?.chave}
          fromInfoStep={fromInfoStep}
          withDrawer={withDrawer}
          saving={busy}
          back={handleShowResume}
          handleSubmit={handleSubmit}
        />
      )}
      {dialogs}
    </>
  );
});

/**
 * Needs a logged-in user; without one the access throws.
 */
const userDetail = () => UserStore.loggedInstance!.userDetail;

async function save(pixData: PixKey) {
  // The first step already holds back the key in use, but a reload may bring in the chosen key
  // while the second step is open. Choosing NO_KEY again is refused in the same way.
  if (pixData.chave === storedPixData()?.chave) {
    throw new Error("Você já está utilizando esta opção. Por favor, selecione outra.");
  }
  // Goes out as JSON text, which storedPixData parses.
  await userDetail().save({ pixData: JSON.stringify(pixData) });
}

const savedNotice = ({ chave }: PixKey) => ({
  title: chave === NO_KEY ? "Você escolheu não receber Pix." : "Chave Pix cadastrada com sucesso!",
  message: "Confira mais detalhes no resumo. Para alterar a chave basta clicar em Alterar Pix.",
});
