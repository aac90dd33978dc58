/*
 * Puts the vendor's reports side by side as tabs and, for two realms, adds a notice that leads to
 * the older sales reports. The current vendor's realm and the user's role decide which tabs and
 * labels appear. The notice opens the "legacy" subpage through the router, so a route of that name
 * must exist beside this page.
 */
import { Link } from "@mui/material";
import { useRouter } from "@trevon/core";
import { GridTabs, Span } from "components";
import { Alert } from "draft";
import { observer } from "mobx-react-lite";
import { isMaster } from "shared/roles";
import { vendorsStore } from "stores";
import { UsageProfileLegendDialog } from "../score/UsageProfileLegendDialog";
import { PaymentsReport } from "./PaymentsReport";
import { PointsByHierarchyReport, PointsReport } from "./pointsReports";
import { RankingUserReport } from "./RankingUserReport";

/**
 * With no current vendor the realm is undefined: the notice stays away and the ranking tab is
 * labelled "RANKING".
 */
export const ReportsHub = observer(function ReportsHub() {
  const router = useRouter();
  const realm = vendorsStore.currentVendor?.realm;
  // Without hierarchy the tab list holds false in place of the second tab, so GridTabs has to skip
  // such entries.
  const hasHierarchy = realm === "brantel" || isMaster();
  return (
    <Span vertical>
      {(realm === "brantel" || realm === "vek") && (
        <Alert severity="info">
          Para relatórios de vendas realizadas antes de 2019, por favor{" "}
          <Link
            component="button"
            color="secondary"
            sx={{ font: "inherit", verticalAlign: "baseline" }}
            onClick={() => router.pushSubpage("legacy")}
          >
            clique aqui
          </Link>
        </Alert>
      )}
      <GridTabs
        tabs={[
          {
            value: "salesReport",
            label: hasHierarchy ? "Relatório de Registro de Pontos" : "Relatório de Registro de Pontos (RRP)",
            page: <PointsReport />,
          },
          hasHierarchy && {
            value: "pointsReport",
            label: "Relatório de Registro de Pontos (Aberto por hierarquia)",
            page: <PointsByHierarchyReport />,
          },
          { value: "payments", label: "Pagamentos", page: <PaymentsReport /> },
          {
            value: "rankingUser",
            label: realm === "brantel" ? "USUÁRIOS" : "RANKING",
            page: <RankingUserReport controlBar={<UsageProfileLegendDialog />} />,
          },
        ]}
      />
    </Span>
  );
});
