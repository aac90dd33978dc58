/*
 * Shows the older reports in tabs, picked by the realm and role of the logged-in user. It observes
 * the user store, so a change of either draws the tabs anew.
 */
import { UserStore } from "@trevon/core";
import { GridTabs, Span } from "components";
import { observer } from "mobx-react-lite";
import { hasMerchantRole } from "shared/roles";
import { UsageProfileLegendDialog } from "../score/UsageProfileLegendDialog";
import {
  ExchangesReport,
  RankingReport,
  RrpPosReport,
  RrpReport,
  RrvReport,
  UsersReport,
} from "./legacyGrids";

/** The reports of the years before 2019. They belong to the user's own realm, whatever company is current. */
export const LegacyReports = observer(function LegacyReports() {
  // Used twice: it drops the ranking tab and hides columns within the RRP and RRV grids.
  const isMerchant = hasMerchantRole();
  // Without a logged-in user the realm is undefined and the second set applies. For a merchant the
  // ranking entry is `false` instead of a tab, and no tab appears for it.
  const tabs =
    UserStore.logged?.realm === "brantel"
      ? [
          { value: "rrp", label: "RRP", page: <RrpPosReport /> },
          { value: "users", label: "Relatório de Usuários", page: <UsersReport /> },
          { value: "exchanges", label: "Relatório de trocas", page: <ExchangesReport /> },
        ]
      : [
          { value: "rrp", label: "RRP", page: <RrpReport isMerchant={isMerchant} /> },
          { value: "rrv", label: "RRV", page: <RrvReport isMerchant={isMerchant} /> },
          !isMerchant && {
            value: "ranking",
            label: "Ranking",
            page: <RankingReport controlBar={<UsageProfileLegendDialog />} />,
          },
        ];
  return (
    <Span>
      <GridTabs tabs={tabs} />
    </Span>
  );
});
