/*
 * Offers the plans of a campaign, one tab for each way of paying that has offers, and lets the
 * seller pick one before moving on to the details. The campaign comes from the participation, and
 * the offers are loaded once it is there. While a plan is being paid or is paid already, nothing
 * is offered and a waiting page leads on instead. The picked offer lives in shared state, so
 * loading and changing tabs have to take it back.
 */
import { Button } from "@mui/material";
import { PageLoading, UserStore, useLoad, useRouter } from "@trevon/core";
import { FixedTabs, Loaded, MigrationOffers, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { JoinedCampaign } from "participant/campaign/JoinedCampaign";
import { useState } from "react";
import {
  isPaidOrPaying,
  loadOffers,
  offersByPayment,
  paymentType,
  pickOffer,
} from "shared/migration/migration";
import { usePaymentSettled } from "shared/migration/steps";
import { activationIntegrationsStore, activationsStore, type Plan } from "stores";
import { holdSaleFor, isConsumerPaid } from "./relatedSale";
import { StepPage } from "./StepPage";

/** Begins anew when a payment has ended: after a breakdown, its plan may have been sold all the same. */
export const MigrationProductsStep = observer(function MigrationProductsStep() {
  // The key flips when the payment starts or ends, which remounts the step and drops its tab and
  // loaded offers.
  return <ProductsStep key={String(activationsStore.isWriting("payment"))} />;
});

const ProductsStep = observer(function ProductsStep() {
  if (!usePaymentSettled()) return null;
  if (!isPaidOrPaying())
    return <JoinedCampaign>{(campaignUser) => <Offers id={campaignUser.g("campaignId")} />}</JoinedCampaign>;
  // Waits for the payment, and leads on once the plan is paid.
  return (
    <StepPage isReached isReady={false} next="/">
      <PageLoading />
    </StepPage>
  );
});

function Offers({ id }: { id: number }) {
  // Counts among the tabs that are shown, not among all ways of paying: if only one has offers, it
  // is tab 0.
  const [tab, setTab] = useState(0);
  const load = useLoad(
    () => {
      // The sale is tied to this campaign before its offers are asked for.
      holdSaleFor(id);
      return loadOffers();
    },
    [id],
    undefined,
    // It takes back the offer that was picked.
    { isEdited: true },
  );

  const handleTab = (index: number) => {
    setTab(index);
    // Without this, an offer picked under the hidden tab would still count and let the seller go
    // on.
    pickOffer();
  };
  return (
    <Loaded load={load}>
      {(offers) => {
        const tabs = offersByPayment(offers).filter(({ offers }) => offers.length > 0);
        // An empty list still goes to the offers component, which then says that none are
        // available.
        if (tabs.length === 0) return <MigrationOffers offers={[]} />;
        return (
          <FixedTabs
            variant="fullWidth"
            dataProvider={tabs}
            value={tab}
            onChange={handleTab}
            itemRenderer={({ offers }) => <OfferPage campaignId={id} offers={offers} />}
          />
        );
      }}
    </Loaded>
  );
}

const OfferPage = observer(function OfferPage({
  campaignId,
  offers,
}: {
  campaignId: number;
  offers: Plan[];
}) {
  const router = useRouter();
  const { run, dialogs } = useAction();
  const handleNoInterest = () =>
    run({
      question: { message: "Deseja informar que o usuário não se interessou pelas ofertas?" },
      // Reads the phone number while it is still there, as success clears the client's data.
      send: () => {
        const phoneNumber = activationsStore.clientDataParams.g("phoneNumber");
        return activationIntegrationsStore.saveFeedback(phoneNumber, String(campaignId));
      },
      onSuccess: () => {
        router.push("/");
        activationsStore.clear();
      },
    });
  // The next step opens only once an offer is picked, since the way of paying derives from it.
  return (
    <StepPage isReached onlyReads isReady={Boolean(paymentType())} next="/migration-details">
      {isConsumerPaid() && (
        <Button fullWidth sx={{ px: 2, py: 1.5 }} disabled={UserStore.adminLogin} onClick={handleNoInterest}>
          Caso o usuário não se interesse pelas ofertas, Clique aqui
        </Button>
      )}
      <MigrationOffers offers={offers} />
      {dialogs}
    </StepPage>
  );
});
