/*
 * Shows the sales of a company by network, with quality, region and network charts. The chosen
 * networks, area codes and measure are held here and turned by `useSalesFilters` into two sets of
 * chart props, `quarter` and `month`. `SalesFrame` places the controls and adds the charts that
 * are common to the sales screens.
 */
import { useLoad } from "@trevon/core";
import { AutoComplete, Switch } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { filterChoices } from "stores";
import { DDDS } from "../common/areaCodes";
import { Cell } from "../common/ChartGrid";
import { SelectMany } from "../common/SelectMany";
import { SalesFrame } from "./SalesFrame";
import {
  SalesByNetworkChart,
  SalesByRegionChart,
  SalesByStoreChart,
  SalesQualityByDayChart,
  SalesQualityByMonthChart,
} from "./salesCharts";
import { type SalesContext, useSalesFilters } from "./useSalesFilters";

export const SalesDashboardByNetwork = observer(function SalesDashboardByNetwork(context: SalesContext) {
  // Empty until a network is picked; the chart by store is drawn only while at least one is
  // chosen.
  const [rede, setRede] = useState<string[]>([]);
  // Starts with all the options selected, unlike the networks.
  const [ddd, setDdd] = useState(DDDS);
  const [isPoints, setPoints] = useState(false);
  // The switch changes only the field being summed: "sales_count" when off, "points_sum" when on.
  // As it is part of the filters, it applies to the frame's charts as well as to this screen's
  // own.
  const filters = useSalesFilters(context, {
    rede,
    ddd,
    valueField: isPoints ? "points_sum" : "sales_count",
  });
  const { companyId, merchantMode } = context;
  // Asked again when the company or the mode changes, but not when a filter does, so picking a
  // network does not shorten the list of suggestions.
  const networks = useLoad(
    () => filterChoices.networks({ company_id: companyId, merchant_mode: merchantMode }),
    [companyId, merchantMode],
  );
  const { quarter, month } = filters;
  return (
    <SalesFrame
      filters={filters}
      pickers={
        <AutoComplete
          size="small"
          label="Rede"
          placeholder="Pesquise pelo nome da Rede"
          suggestions={networks.answer ?? []}
          onChange={setRede}
        />
      }
      select={<SelectMany label="DDD" options={DDDS} value={ddd} onChange={setDdd} />}
      last={<Switch label="Visão por Pontos" fullWidth={false} checked={isPoints} onChange={setPoints} />}
    >
      <Cell width={8}>
        <SalesQualityByDayChart {...quarter} />
      </Cell>
      <Cell width={4}>
        <SalesQualityByMonthChart {...quarter} />
      </Cell>
      <Cell width={8}>
        <SalesByRegionChart {...month} />
      </Cell>
      <Cell width={4}>
        <SalesByNetworkChart {...month} />
      </Cell>
      {rede.length > 0 && (
        <Cell width={12}>
          <SalesByStoreChart {...month} />
        </Cell>
      )}
    </SalesFrame>
  );
});
