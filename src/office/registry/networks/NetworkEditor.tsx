/*
 * Loads a network, or starts a new one, and edits it in vertical tabs within one form. NetworkForm
 * holds what the tabs share: the chosen app with its award links, the ticket, and whether a
 * picture is being uploaded. The panels write to the network record itself, and submitting adds
 * the realm and the ticket to it before useNetworkSave sends it. The dialog for store sheets and
 * the guard for unsaved edits stand outside the form.
 */
import { Box, Stack, Tab, Tabs } from "@mui/material";
import { Form, type ScreenProps } from "@trevon/core";
import { Center, FormSection, RecordPage, RestingFields, UnsavedEdits } from "components";
import { useState } from "react";
import { merchantsStore } from "stores";
import { AllowedCampaignsGrid } from "./AllowedCampaignsGrid";
import { LinkedStoresGrid } from "./LinkedStoresGrid";
import { NetworkAwards } from "./NetworkAwards";
import { NetworkBasics } from "./NetworkBasics";
import { NEW_NETWORK, type Network } from "./network";
import { SaveButton } from "./SaveButton";
import { StoreSheetLoadDialog } from "./StoreSheetLoadDialog";
import { useAppAwards } from "./useAppAwards";
import { useNetworkSave } from "./useNetworkSave";

/**
 * These labels are also the tab values and the keys of the panels, so a renamed tab must be
 * renamed there and in the ticket check too.
 */
const TABS = ["Dados básicos", "Prêmios habilitados", "Lojas vinculadas", "Campanhas permitidas"] as const;

export function NetworkEditor({ match }: ScreenProps) {
  // The "/add" route has no id, and that alone makes this a creation.
  const { id } = match.params;
  return (
    <RecordPage store={merchantsStore} id={id} newRecord={NEW_NETWORK} fresh>
      {(network) => <NetworkForm network={network} isCreation={!id} />}
    </RecordPage>
  );
}

function NetworkForm({ network, isCreation }: { network: Network; isCreation: boolean }) {
  // Read once, so the title keeps the name that the network came with while the user types
  // another. With neither name it ends after the colon.
  const [name] = useState(() => network.g("shortName") || network.g("alternativeName") || "");
  const [tab, setTab] = useState<(typeof TABS)[number]>(TABS[0]);
  // Kept here and not in the awards panel, which unmounts when another tab is shown.
  const [ticket, setTicket] = useState("");
  // While true, saving and the tabs are disabled: another tab would unmount the picture field in
  // the middle of its upload.
  const [uploading, setUploading] = useState(false);
  const [sheetOpen, setSheetOpen] = useState(false);
  // Called here so that the chosen app and its links stay on the network whichever tab is open.
  const awards = useAppAwards(network);
  // After a save the ticket is emptied, so that the next change of awards asks for a new one, and
  // the links are read again, so that ticks are compared with what is saved by now.
  const save = useNetworkSave(network, isCreation, () => {
    setTicket("");
    awards.load.reload();
  });

  // Only the panel of the current tab is mounted; the others are mere elements until chosen.
  const panels = {
    "Dados básicos": (
      <RestingFields rest={save.rests}>
        <NetworkBasics network={network} isCreation={isCreation} onUploading={setUploading} />
      </RestingFields>
    ),
    "Prêmios habilitados": (
      <RestingFields rest={save.rests}>
        <NetworkAwards network={network} awards={awards} ticket={ticket} onTicket={setTicket} />
      </RestingFields>
    ),
    "Lojas vinculadas": <LinkedStoresGrid merchantId={network.id} onLoadSheet={() => setSheetOpen(true)} />,
    "Campanhas permitidas": <AllowedCampaignsGrid merchantId={network.id} />,
  };
  // The other tabs work with the id of a saved network, so a creation has the first one only.
  const labels = isCreation ? [TABS[0]] : TABS;
  // A ticket of blanks does not count, and it is asked for only while the awards tab is open.
  const needsTicket = tab === "Prêmios habilitados" && !ticket.trim();

  // The realm and the ticket must be on the network before submit is called, since the save sends
  // them along with it. With no app chosen, or its links not loaded, the realm is null.
  const handleSubmit = () => {
    // An app without its links could be taken for one that is to have none.
    network.set({ realm: awards.load.loaded ? awards.app : null, solicitationTicket: ticket });
    save.submit();
  };

  return (
    <Center>
      <Form onSubmit={handleSubmit}>
        <FormSection
          title={isCreation ? "Adicionar rede" : `Gerenciar  rede: ${name}`}
          rightTitle={<SaveButton busy={save.busy} disabled={uploading || needsTicket} />}
        >
          <Stack direction="row" spacing={3}>
            <Tabs
              orientation="vertical"
              value={tab}
              sx={{ flex: "0 0 20%", minWidth: 150, borderRight: 1, borderColor: "divider" }}
              onChange={(_, label) => setTab(label)}
            >
              {labels.map((label) => (
                <Tab
                  key={label}
                  value={label}
                  label={label}
                  disabled={uploading}
                  sx={{ alignItems: "start", textAlign: "left" }}
                />
              ))}
            </Tabs>
            <Box role="tabpanel" aria-label={tab} sx={{ flex: 1, minWidth: 0 }}>
              {panels[tab]}
            </Box>
          </Stack>
        </FormSection>
      </Form>
      {!isCreation && (
        <StoreSheetLoadDialog
          merchantId={network.id}
          open={sheetOpen}
          closeLabel="Cancelar"
          onClose={() => setSheetOpen(false)}
        />
      )}
      {/* Once an app is chosen, its awards count as edits though nobody has touched them: then it does not ask. */}
      <UnsavedEdits exist={() => network.isEdited && !awards.load.loaded && !save.isSending} />
      {save.dialogs}
    </Center>
  );
}
