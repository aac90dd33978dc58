/*
 * Draws the work-place page of a role that has a single store. One SingleStoreRegistration per
 * mounted page holds the typed code, the store found and the busy state; the form reads them from
 * it and hands each event back to it. The same form serves two steps: while there is no newStore a
 * submit looks the code up, afterwards it goes on to the managers. A store that isUnknown asks for
 * its merchant as well, where a known one shows its details.
 */
import { Button } from "@mui/material";
import { AppStore, RealmStore, UserStore, useLoad } from "@trevon/core";
import { Field, Loaded, Subheader } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { CnpjMaskInput } from "shared/format/masks";
import { realmRoleDetailsStore } from "stores";
import { AccountForm } from "../frame/AccountForm";
import { CnpjTipDialog } from "./CnpjTipDialog";
import { workplaceLabel } from "./Registration";
import { RegistrationFrame } from "./RegistrationFrame";
import { isUnknown, SingleStoreRegistration } from "./SingleStoreRegistration";
import { StoreDetailFields } from "./StoreDetailFields";
import type { WorkplaceVisit } from "./WorkplaceVisit";

export const WorkplaceSingleStore = observer(function WorkplaceSingleStore({
  visit,
}: {
  visit: WorkplaceVisit;
}) {
  // Built once by the initializer: a new object on each render would lose what was typed. A visit
  // passed later is not picked up.
  const [registration] = useState(() => new SingleStoreRegistration(visit));
  const load = useLoad(registration.loadCurrentStore, []);
  const currentStore = load.answer;
  // Null where the realm has no role input, so no role is looked up by a leftover key.
  const key = RealmStore.currentRealm.useRoleInput ? UserStore.logged?.seller?.roleDetail : null;
  // Until the list of roles holds the key, the key itself is shown, for example GERENTE in place
  // of its name.
  const roleDetail = realmRoleDetailsStore.models.find((role) => role.g("key") === key)?.g("name") ?? key;
  return (
    <Loaded load={load}>
      <RegistrationFrame
        registration={registration}
        alertTitle="Consulta"
        changeLabel="Alterar local de trabalho"
        current={<StoreDetailFields detail={currentStore && { ...currentStore, roleDetail }} />}
      >
        <StoreLookup registration={registration} canCancel={Boolean(currentStore)} />
      </RegistrationFrame>
    </Loaded>
  );
});

interface LookupProps {
  registration: SingleStoreRegistration;
  canCancel: boolean;
}

/** A second Enter in the field would confirm a store that nobody has seen. */
const goOnTo = (found: HTMLElement | null) => found?.focus();

/**
 * Cancelling needs a current store to go back to, and does nothing while a request runs. goOnTo
 * stands outside the component because React calls a ref function again whenever it is a new one:
 * written inline it would take the focus at each render.
 */
const StoreLookup = observer(function StoreLookup({ registration, canCancel }: LookupProps) {
  const [cnpjTip, setCnpjTip] = useState(false);
  const { findValue, newStore, busy } = registration;
  // ONLY_CNPJ puts the mask on the field and ONLY_KEY drops the tip about the CNPJ. The 18
  // characters allowed just hold a CNPJ with its punctuation, as 11.222.333/0001-81.
  const mode = RealmStore.currentRealm.chooseWorkplaceMode;
  const label = workplaceLabel();
  const handleTip = () => {
    setCnpjTip(true);
    AppStore.logGa("cnpj_tip");
  };
  return (
    <AccountForm
      title="Local de trabalho"
      label={newStore ? "Confirmar" : "Consultar"}
      reads={!newStore}
      busy={busy}
      readOnly={busy}
      secondary={
        canCancel && { label: "Cancelar", onClick: () => !busy && registration.resolveEditWorkPlace() }
      }
      dialogs={<CnpjTipDialog open={cnpjTip} onClose={() => setCnpjTip(false)} />}
      onSubmit={newStore ? registration.showSelectManager : registration.handleFindStore}
    >
      <Field
        required
        label={label}
        helperText={`Informe o ${label} e clique no botão de consulta abaixo.`}
        autoComplete="off"
        readOnly={busy}
        mask={mode === "ONLY_CNPJ" ? CnpjMaskInput : undefined}
        slotProps={{ htmlInput: { maxLength: 18, enterKeyHint: newStore ? "go" : "search" } }}
        value={findValue}
        onChange={({ target }) => registration.handleChange(target.value)}
      />
      {mode !== "ONLY_KEY" && (
        <Button sx={{ m: 1, mt: -1 }} onClick={handleTip}>
          <u>Veja como é fácil descobrir o CNPJ</u>
        </Button>
      )}
      {isUnknown(newStore) ? (
        <Field
          required
          autoFocus
          label="Nome da rede"
          helperText="Informe a rede de sua loja e clique em confirmar."
          autoComplete="organization"
          readOnly={busy}
          value={newStore.merchant}
          onChange={({ target }) => registration.handleChangeMerchant(target.value)}
        />
      ) : (
        newStore && (
          <section ref={goOnTo} tabIndex={-1} style={{ outline: "none" }}>
            <Subheader title="Loja encontrada:" />
            <StoreDetailFields detail={newStore} />
          </section>
        )
      )}
    </AccountForm>
  );
});
