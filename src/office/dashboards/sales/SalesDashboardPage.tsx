import { Paper, Tab, Tabs } from "@mui/material";
import { CompanyOnly } from "components";
import { useState } from "react";
import { usePeriod } from "shared/period/Period";
import { SalesDashboardByCpf } from "./SalesDashboardByCpf";
import { SalesDashboardByNetwork } from "./SalesDashboardByNetwork";

const screens = { network: SalesDashboardByNetwork, cpf: SalesDashboardByCpf };

/** The sales of the current company in a month and the two before it. */
export function SalesDashboardPage() {
  const [view, setView] = useState<keyof typeof screens>("network");
  const Screen = screens[view];
  const period = usePeriod();
  return (
    <CompanyOnly>
      {(companyId, merchantMode) => (
        <>
          <Paper square>
            <Tabs value={view} onChange={(_, next) => setView(next)} sx={{ px: 2 }}>
              <Tab value="network" label="Por rede" />
              <Tab value="cpf" label="Por CPF" />
            </Tabs>
          </Paper>
          {/* Another company has other networks and sellers to choose from. */}
          <Screen
            key={`${companyId} ${merchantMode}`}
            companyId={companyId}
            merchantMode={merchantMode}
            period={period}
          />
        </>
      )}
    </CompanyOnly>
  );
}
