/*
 * Shows one consent with the items it covers and a button that grants or revokes it. RecordPage
 * supplies the consent for the id in the path, and useSaving runs the change and provides the
 * form's state and success message. A successful change also clears the stores whose content
 * depends on consents.
 */
import { ListItem } from "@mui/material";
import { Failure, type Model, useParams, useRouter } from "@trevon/core";
import { RecordPage } from "components";
import { observer } from "mobx-react-lite";
import { appStateStore, campaignsStore, type UserConsent, userConsentsStore } from "stores";
import { AccountForm } from "../frame/AccountForm";
import { RowList } from "../frame/RowList";
import { useSaving } from "../frame/useSaving";
import { consentTitle } from "./consentTitle";

export function ConsentDetailScreen() {
  const { id = "" } = useParams();
  return (
    <RecordPage store={userConsentsStore} id={id}>
      {(consent) => <ConsentDetail consent={consent} />}
    </RecordPage>
  );
}

const ConsentDetail = observer(function ConsentDetail({ consent }: { consent: Model<UserConsent> }) {
  const router = useRouter();
  const { save, ...saving } = useSaving({ success: "Permisão alterada com sucesso." });
  return (
    <AccountForm
      {...saving}
      title={consentTitle(consent)}
      label={consent.g("enabled") ? "Revogar" : "Permitir"}
      secondary={{ label: "Voltar", onClick: router.goBack }}
      onSubmit={() => save(() => onRevoke(consent))}
    >
      <RowList>
        {consent.g("consent.consentItems")?.map(({ id, name }) => (
          <ListItem key={id} sx={{ py: 1.5 }}>
            {name}
          </ListItem>
        ))}
      </RowList>
    </AccountForm>
  );
});

/**
 * Works in both directions: an enabled consent is revoked and a disabled one is granted. A Failure
 * is passed on unchanged, while any other error is replaced by a general message.
 */
async function onRevoke(consent: Model<UserConsent>) {
  await consent.save({ enabled: !consent.g("enabled") }).catch((failure) => {
    throw failure instanceof Failure ? failure : new Error("Não foi possível completar sua sulicitação");
  });
  // Reached only after a successful save, since a failed one throws above and leaves the stores as
  // they were.
  userConsentsStore.reset([]);
  // Which campaigns are open to the participant depends on the consents.
  campaignsStore.assign({ availableResult: [] });
  appStateStore.reset();
}
