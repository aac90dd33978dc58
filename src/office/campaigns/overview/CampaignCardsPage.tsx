/*
 * Shows the campaigns of a month as a grid of cards for the vendor's company, with a switch that
 * brings in the disabled ones. The request fills the shared campaignListStore, and the cards are
 * drawn from that store; the load itself only steers what Loaded displays.
 */
import { Box } from "@mui/material";
import { useLoad } from "@trevon/core";
import { Toolbar, VendorOnly } from "components";
import { EmptyMessage, Loaded, PeriodNavigator, Switch } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { usePeriod } from "shared/period/Period";
import { campaignListStore } from "stores";
import { CampaignSummaryCard } from "./CampaignSummaryCard";

/** What the campaigns of a month ask for and pay, side by side. */
export const CampaignCardsPage = () => (
  <VendorOnly>{({ companyId }) => <MonthCards companyId={companyId} />}</VendorOnly>
);

const MonthCards = observer(function MonthCards({ companyId }: { companyId: number }) {
  const period = usePeriod();
  // Goes into the request as withDisabled and starts off, so disabled campaigns are asked for only
  // after the switch is turned on.
  const [showEnded, setShowEnded] = useState(false);
  const { start, end } = period;
  // The second argument lists each value the request uses. One left out could change without a new
  // request, leaving the cards of the former month or company.
  const load = useLoad(
    () => campaignListStore.runningIn({ companyId, start, end, withDisabled: showEnded }),
    [companyId, start, end, showEnded],
  );
  return (
    <>
      <Toolbar>
        <Switch
          label="Mostrar campanhas desativadas"
          fullWidth={false}
          checked={showEnded}
          onChange={setShowEnded}
        />
        <PeriodNavigator period={period} showPicker />
      </Toolbar>
      <Loaded load={load}>
        {campaignListStore.models.length === 0 && <EmptyMessage content="Nenhuma campanha neste mês." />}
        <Box
          sx={{
            display: "grid",
            alignItems: "start",
            gap: 2,
            p: 2,
            gridTemplateColumns: { sm: "repeat(3, minmax(0, 1fr))", lg: "repeat(6, minmax(0, 1fr))" },
          }}
        >
          {campaignListStore.map((campaign) => (
            <CampaignSummaryCard key={campaign.id} campaign={campaign} />
          ))}
        </Box>
      </Loaded>
    </>
  );
});
