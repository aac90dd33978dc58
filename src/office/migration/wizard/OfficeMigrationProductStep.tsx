/*
 * Lets the office user pick a payment form and an offer for the client. The offers are loaded for
 * the seller that the step before has put into activationsStore, then grouped by payment form into
 * tabs. The picked offer lives in the shared migration state, from which paymentType tells whether
 * the step is ready.
 */
import { Tab, Tabs } from "@mui/material";
import { PageLoading, useLoad, useRouter } from "@trevon/core";
import { AlertDialog, MigrationOffers } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import {
  isPaidOrPaying,
  loadOffers,
  offersByPayment,
  paymentType,
  pickOffer,
} from "shared/migration/migration";
import { activationsStore } from "stores";
import { OfficeStep, START } from "./OfficeStep";

export const OfficeMigrationProductStep = observer(function OfficeMigrationProductStep() {
  const router = useRouter();
  const [tab, setTab] = useState(0);
  const waits = isPaidOrPaying();
  const hasSeller = activationsStore.clientDataParams.has("sellerDdd");
  // Without a seller, or while a payment is made or under way, nothing is requested and the list
  // stays empty.
  const {
    answer = [],
    busy,
    errorMessage,
  } = useLoad(
    () => (hasSeller && !waits ? loadOffers() : undefined),
    [hasSeller, waits],
    undefined,
    // It takes back the offer that was picked.
    { isEdited: true },
  );
  // The tab is an index into this list, which may be empty before the answer arrives; hence the
  // fallback to no offers below.
  const tabs = offersByPayment(answer);

  // An offer belongs to one payment form, so pickOffer is called without one when the tab changes.
  const handleTab = (_: unknown, index: number) => {
    setTab(index);
    pickOffer();
  };
  return (
    <OfficeStep
      title="Produto"
      subtitle="Selecione abaixo a forma de pagamento e produto escolhido pelo cliente"
      isReached={hasSeller}
      isReady={Boolean(paymentType())}
      onlyReads
      next="/migration/details"
    >
      <div>
        <Tabs variant="fullWidth" value={tab} onChange={handleTab}>
          {tabs.map(({ name }) => (
            <Tab key={name} label={name} />
          ))}
        </Tabs>
        {busy || waits ? <PageLoading /> : <MigrationOffers offers={tabs[tab]?.offers ?? []} />}
      </div>
      <AlertDialog
        open={errorMessage !== null}
        title="Atenção"
        message={errorMessage}
        onClose={() => router.returnTo(START)}
      />
    </OfficeStep>
  );
});
