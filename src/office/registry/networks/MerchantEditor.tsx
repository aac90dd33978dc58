/*
 * Creates or edits a network together with the awards it controls in the current vendor's app.
 * MerchantEditor loads the record and merges the stored award links into it, and MerchantForm then
 * edits that one model. Award switches only change the links in memory, and these go out when the
 * form is submitted. Campaigns and stores are handled by grids of their own, which appear only for
 * a network that exists.
 */
import { Stack } from "@mui/material";
import { Form, fieldsOf, type ScreenProps, useRouter } from "@trevon/core";
import { Center, FormSection, RecordPage, RestingFields, UnsavedEdits, VendorOnly } from "components";
import { Switch, TextField, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useMemo, useState } from "react";
import { type AwardLink, awardRealmsStore, merchantsStore } from "stores";
import { AllowedCampaignsGrid } from "./AllowedCampaignsGrid";
import { ControlledAwardsGrid } from "./ControlledAwardsGrid";
import { LinkedStoresGrid } from "./LinkedStoresGrid";
import {
  NEW_NETWORK,
  type Network,
  type Offer,
  savedMessage,
  setLinked,
  settleEnabled,
  NOTICE_TITLE as title,
} from "./network";
import { NetworkEmails, NetworkFlag, NetworkMarks, NetworkPicture } from "./networkFields";
import { SaveButton } from "./SaveButton";
import { StoreSheetLoadDialog } from "./StoreSheetLoadDialog";
import { loadAwardLinks } from "./useAppAwards";

/** A network on one page, with the awards of the current vendor's app. */
export function MerchantEditor({ match }: ScreenProps) {
  const { id } = match.params;
  // The realm is the page's key, so a change of app remounts the page and loads the links again
  // instead of keeping a form made for the other app.
  return (
    <VendorOnly>
      {({ realm }) => (
        <RecordPage
          key={realm}
          store={merchantsStore}
          id={id}
          newRecord={NEW_NETWORK}
          fresh
          load={async (network) => {
            // Saved without naming an app, the list is that of all apps.
            const stored = await loadAwardLinks(network, realm, true);
            // Without stored links there is nothing to merge, and the record is left alone.
            if (!stored) return;
            // A list that is already on the model holds the user's ticks and wins over the stored
            // one, which is taken over whole only when there is no such list.
            const ticked = network.get("merchantAwardRealms");
            if (ticked) {
              // After a lost answer: a link that has arrived must not be made a second time.
              const known = (link: AwardLink) =>
                stored.find((other) => other.awardRealmId === link.awardRealmId);
              // A ticked link that is stored already is replaced by its stored form, and the
              // others stay as they are. With awards 5 and 8 ticked and only 5 stored, the result
              // is the stored 5 and the new 8. A stored link that is not ticked is not brought
              // back.
              network.set({ merchantAwardRealms: ticked.map((link) => known(link) ?? link) });
            } else network.accept({ merchantAwardRealms: stored });
          }}
        >
          {(network) => <MerchantForm network={network} id={id} realm={realm} />}
        </RecordPage>
      )}
    </VendorOnly>
  );
}

/** A link that was just ticked names no app: it is of the one on the page. */
const isOf = (realm: string, { awardRealm }: AwardLink) => !awardRealm || awardRealm.realm?.name === realm;
/**
 * True when at least one link belongs to the given app. A missing list counts as no links.
 */
const controls = (network: Network, realm: string) =>
  network.g("merchantAwardRealms")?.some((link) => isOf(realm, link)) ?? false;

interface FormProps {
  network: Network;
  id?: string;
  /** The app whose awards are edited. */
  realm: string;
}

const MerchantForm = observer(function MerchantForm({ network, id, realm }: FormProps) {
  // The route carries no id for a new network.
  const isCreation = !id;
  const router = useRouter();
  const action = useAction();
  // Follows the links as they are ticked and unticked, unlike controlledAwards below.
  const hasLinks = controls(network, realm);
  // As the record was read: a grid whose last award is unticked stays, to say that one is needed.
  const controlledAwards = useMemo(() => controls(network, realm), [network, realm]);
  // Undefined until the user flips the switch, and so long the value from the record applies. Only
  // undefined brings in the default, so an explicit false stays false even if the record had
  // links.
  const [controlsAwards = controlledAwards, setControlsAwards] = useState<boolean>();
  // Set by the picture field. Saving is disabled meanwhile, so the record is not sent in the
  // middle of an upload.
  const [uploading, setUploading] = useState(false);
  const [sheetOpen, setSheetOpen] = useState(false);
  const field = fieldsOf(network);

  const handleLink = (offers: Offer[], linked: boolean) => setLinked(network, offers, linked, id);
  // Turning control on links all available awards as a starting point, from which the user can
  // untick some; turning it off leaves this app without links.
  const handleControl = (on: boolean) => {
    setControlsAwards(on);
    // Only the links of this app are dropped, and those just ticked, which name no app, go with
    // them. Links of other apps share the same list and must survive.
    network.set({
      merchantAwardRealms: network.get("merchantAwardRealms")?.filter((link) => !isOf(realm, link)),
    });
    handleLink(awardRealmsStore.availableAwardResult, on);
  };
  const handleSubmit = () => {
    settleEnabled(network);
    // Whether awards are controlled is read back from the links alone. Saved with the switch on
    // but no link, the network would open with the switch off the next time, so the user is asked
    // to pick an award first.
    if (controlsAwards && !hasLinks) {
      return action.tell({ title, message: "Selecione pelo menos um prêmio para ser controlado" });
    }
    action.run({
      send: () => network.save(null, { patch: false }),
      success: { title, message: savedMessage(isCreation) },
      failure: { title },
      onClose: router.pushBack,
    });
  };

  // The campaign and store grids stand outside the form and its resting fields, because their
  // changes do not travel with the record. The warning about unsaved edits is held back while a
  // save is being sent.
  return (
    <Center>
      <RestingFields rest={isCreation ? action.isSending : action.isPressed}>
        <Form onSubmit={handleSubmit}>
          <FormSection
            title="Rede"
            subtitle="Gerencie abaixo as informações referentes a rede"
            rightTitle={<SaveButton busy={action.busy} disabled={uploading} />}
            aside={<NetworkPicture network={network} onUploading={setUploading} />}
          >
            <TextField label="Nome" placeholder="Digite o nome de sua rede" {...field("company.name")} />
            <NetworkMarks network={network} />
            <Stack direction="row" spacing={2}>
              <TextField
                label="Nome abreviado"
                placeholder="Informe uma abreviação para o nome da rede"
                {...field("shortName")}
              />
              <TextField label="Nome fantasia" {...field("alternativeName")} />
            </Stack>
            <NetworkEmails network={network} />
            <div>
              <NetworkFlag network={network} flag="company.enabled" />
              <NetworkFlag network={network} flag="validated" />
              <NetworkFlag network={network} flag="managed" />
              <Switch
                label="Controlar prêmios"
                fullWidth={false}
                checked={controlsAwards}
                onChange={handleControl}
              />
            </div>
          </FormSection>
        </Form>
        {controlsAwards && (
          <FormSection padding={false}>
            <ControlledAwardsGrid network={network} onLink={handleLink} />
          </FormSection>
        )}
      </RestingFields>
      {!isCreation && (
        <>
          <FormSection padding={false}>
            <AllowedCampaignsGrid merchantId={network.id} />
          </FormSection>
          <FormSection padding={false}>
            <LinkedStoresGrid merchantId={network.id} onLoadSheet={() => setSheetOpen(true)} />
          </FormSection>
          <StoreSheetLoadDialog
            merchantId={network.id}
            open={sheetOpen}
            override
            closeLabel="Fechar"
            onClose={() => setSheetOpen(false)}
          />
        </>
      )}
      <UnsavedEdits exist={() => network.isEdited && !action.isSending} />
      {action.dialogs}
    </Center>
  );
});
