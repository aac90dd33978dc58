/*
 * Puts the registration of several stores on the screen: the stores held now, and the form that
 * builds a new list in their place. WorkplaceMultiStore makes one registration and gives it to
 * RegistrationFrame, which decides whether ManagedStores or StoreListForm is showing. Text, list
 * and pending lookups live in the registration and not in the form, so they outlast the form while
 * the manager step or another view takes its place.
 */
import InfoOutlined from "@mui/icons-material/InfoOutlined";
import { Alert, Stack } from "@mui/material";
import { Form, UserStore, useLoad } from "@trevon/core";
import { RestingFields } from "components";
import { BusyButton, Field, FooterBar, Loaded, Subheader } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useScrolledPart } from "shared/hooks/useScrolledPart";
import { useReturnedText } from "shared/selectText";
import { storesStore, usersStore } from "stores";
import { AccountPage, Card } from "../frame/AccountPage";
import { RowList } from "../frame/RowList";
import { MultiStoreRegistration, managedStores } from "./MultiStoreRegistration";
import { workplaceLabel } from "./Registration";
import { RegistrationFrame } from "./RegistrationFrame";
import { StoreChangeInfoDialog } from "./StoreChangeInfoDialog";
import { StoreListItem } from "./StoreListItem";
import type { WorkplaceVisit } from "./WorkplaceVisit";

const information = (
  <>
    <InfoOutlined fontSize="small" sx={{ mr: 1 }} />
    Informações
  </>
);

export function WorkplaceMultiStore({ visit }: { visit: WorkplaceVisit }) {
  // Made once per mount. A new registration on each render would lose the list and make the frame
  // close and open it again. A different visit passed later would not be taken up.
  const [registration] = useState(() => new MultiStoreRegistration(visit));
  const [infoModal, setInfoModal] = useState(false);
  return (
    <>
      <RegistrationFrame
        registration={registration}
        alertTitle="Atenção"
        changeLabel="Solicitar alteração"
        secondary={{ label: information, onClick: () => setInfoModal(true) }}
        current={<ManagedStores />}
      >
        <StoreListForm registration={registration} />
      </RegistrationFrame>
      <StoreChangeInfoDialog open={infoModal} onClose={() => setInfoModal(false)} />
    </>
  );
}

/**
 * A participant without managedStores but with storeId 5 gives [5], so one store is loaded. With
 * neither, the answer is an empty list and storesStore is not asked.
 */
async function loadManagedStores() {
  const ids = managedStores();
  return ids.length > 0 ? storesStore.withIds(ids) : [];
}

function ManagedStores() {
  const load = useLoad(loadManagedStores, []);
  // Gives the part of the list to draw and the element that goes after it. Until the load has
  // answered there are no stores, so it starts from an empty list.
  const [part, end] = useScrolledPart(load.answer ?? [], 100);
  return (
    <>
      <Field enabled={false} label="Cargo" disabledLabel={UserStore.logged?.seller?.roleDetail} />
      <Subheader title="Lojas:" />
      <Loaded load={load}>
        <RowList>
          {part.map((store) => (
            <StoreListItem key={store.id} store={store} />
          ))}
        </RowList>
        {end}
      </Loaded>
    </>
  );
}

const StoreListForm = observer(function StoreListForm({
  registration,
}: {
  registration: MultiStoreRegistration;
}) {
  const { storeKey, stores, lookups, busy } = registration;
  // Lookups can overlap, since addStore empties the field before it waits and the next store can
  // be typed meanwhile. Confirming is held back until none is pending, or a store still being
  // found would be missing from the request.
  const isFinding = lookups.pending > 0;
  const input = useReturnedText(registration.isReturned);
  const label = workplaceLabel();
  const handleSubmit = () => {
    // What still stands in the field is looked up first, and may be refused.
    if (storeKey) input.current?.scrollIntoView({ block: "center" });
    // With two stores listed and a third typed, the third is looked up first. If it is found, all
    // three go into the request; if not, its text returns to the field and nothing is sent.
    registration.handleSubmit();
  };
  // The footer counts listed stores only, so a first store that is merely typed has to be added
  // before the list can be confirmed.
  return (
    <>
      <RestingFields rest={usersStore.isWriting("store")}>
        <AccountPage title="Locais de trabalho">
          <Card>
            {/* Enter adds a store; it does not send the list. */}
            <Form noValidate onSubmit={registration.addStore}>
              <Field
                required
                label={label}
                helperText={`Informe o ${label.toLowerCase()} e clique em adicionar.`}
                autoComplete="off"
                inputRef={input}
                value={storeKey}
                onChange={({ target }) => registration.handleChange(target.value)}
              />
              <Stack sx={{ p: 2, pt: 0 }}>
                <BusyButton type="submit" variant="outlined" busy={isFinding} takesMore disabled={busy}>
                  Adicionar
                </BusyButton>
              </Stack>
            </Form>
            {lookups.missed && (
              <Alert severity="error" sx={{ whiteSpace: "pre-line" }} onClose={lookups.dismiss}>
                {lookups.missed.trim()}
              </Alert>
            )}
          </Card>
          {stores.length > 0 && (
            <Card>
              <RowList>
                {stores.map((store) => (
                  <StoreListItem
                    key={store.id}
                    store={store}
                    onClick={() => registration.removeStore(store.id)}
                  />
                ))}
              </RowList>
            </Card>
          )}
        </AccountPage>
      </RestingFields>
      <FooterBar
        label="Confirmar"
        busy={busy || UserStore.busy()}
        disabled={isFinding || stores.length === 0 || UserStore.adminLogin}
        onClick={handleSubmit}
      />
    </>
  );
});
