/*
 * Takes an open campaign either straight to its registration screen or to a yes/no question.
 * `registrationPath` decides: a path is followed by the effect, while undefined opens the dialog,
 * whose answer picks the route.
 */
import { UserStore, useRouter } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import type { CampaignRecord } from "stores";
import ModalYesNot from "../ModalYesNot";
import { keyBeginning, registrationPath } from "./registration";

interface Props {
  open: boolean;
  campaign?: CampaignRecord | null;
  onBackdropClick?: () => void;
}

/** Leads to the screen where sales of the campaign are registered, and asks first where the invoice decides. */
export default observer(function CampaignRegister({ open, campaign, onBackdropClick }: Props) {
  const router = useRouter();
  const { logged } = UserStore;
  const store = logged?.seller?.store;
  // Undefined while closed as well, so the dialog has to test `open` and `campaign` again.
  const path = open && campaign ? registrationPath(campaign, store) : undefined;
  // The pathname check spares a second push to the screen already shown.
  useEffect(() => {
    if (path && router.pathname !== path) router.push(path);
  }, [path]);

  const register = (kind: "image-key" | "cf") =>
    router.push(`/campaign/${campaign?.id}/sale-register/${kind}`);
  // For a manager the store is left out, so the key beginning falls back to state 21.
  return (
    <ModalYesNot
      open={open && Boolean(campaign) && !path}
      message={
        <>
          A nota fiscal possui "chave de acesso" com 44 dígitos, iniciando com{" "}
          <strong>{keyBeginning(logged?.isManager ? null : store)}</strong>...?
        </>
      }
      onBackdropClick={onBackdropClick}
      onClickYes={() => register("image-key")}
      onClickNot={() => register("cf")}
    />
  );
});
