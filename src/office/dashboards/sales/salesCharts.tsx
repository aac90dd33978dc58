/*
 * Renders the sales charts of the dashboard, each from the same filters but from a store of its
 * own. A chart gives useSales its store, the request fields that are fixed for it and a drawing
 * function; the answered rows pass through that function and come back as chart properties. How
 * rows become series is left to the salesSeries functions. What the user switches, such as the
 * running total or the opened region, is local state of the single chart.
 */
import ArrowBack from "@mui/icons-material/ArrowBack";
import HelpIcon from "@mui/icons-material/HelpOutlineOutlined";
import { IconButton } from "@mui/material";
import dayjs from "dayjs";
import { AlertDialog, ColumnChart, HalfCircleChart, Switch } from "draft";
import { useState } from "react";
import { BRANTEL_COMPANY } from "shared/companies";
import {
  type ReportRowsCollection,
  type SalesDataRow,
  saleQualityByDayFilterStore,
  saleQualityByMonthFilterStore,
  salesByDayFilterStore,
  salesByMonthFilterStore,
  salesByNetworkFilterStore,
  salesByRegionFilterStore,
  salesByStoreFilterStore,
  sellerStatusFilterStore,
} from "stores";
import { type ChartFilters, requestFields, useChartRows } from "../common/useChartRows";
import {
  type Drawing,
  qualityByDay,
  qualityByMonth,
  ranking,
  salesByDay,
  salesByMonth,
  salesByStore,
} from "./salesSeries";

/** More than most charts, for the legend of the products. */
export const CHART_HEIGHT = 460;

const BY_STATUS = "Quantidade de vendas por status";
const BY_PRODUCT = "Quantidade de vendas por produto";

/** What a chart needs to draw the rows of its store, or to say why there are none. */
function useSales(
  store: ReportRowsCollection<SalesDataRow>,
  filters: ChartFilters,
  fixed: object,
  draw: (rows: SalesDataRow[], filters: ChartFilters) => Drawing,
) {
  // The last two fields are written after the spread, so they win over fields of the same name
  // from requestFields.
  const fields = { ...requestFields(filters), cpfs: filters.cpfs, codigo_loja: filters.codigosLoja };
  const { rows, state } = useChartRows(store, { initialized: filters.initialized, fields, fixed, delay: 50 });
  // The order matters: the drawing is spread last and can replace anything before it. Without rows
  // the chart still gets an empty series list, while state tells why.
  return {
    ...state,
    chartHeight: CHART_HEIGHT,
    allowDecimals: false,
    ...(rows ? draw(rows, filters) : { series: [] }),
  };
}

/**
 * Read in UTC, so that an end such as 2026-01-31T23:59:59.999Z stays in January in every time
 * zone. The month counts from 0, so this example gives 2026 and 0. The utc plugin that this needs
 * is registered by salesSeries when it is imported.
 */
function monthOf({ endDate }: ChartFilters) {
  const end = dayjs.utc(endDate);
  return { currentYear: end.year(), currentMonth: end.month() };
}

export function SalesByDayChart(filters: ChartFilters) {
  const [accumulate, setAccumulate] = useState(true);
  // The switch is used only while drawing and is no part of the request fields: the same rows
  // serve both views.
  const chart = useSales(salesByDayFilterStore, filters, { group_by: "DAY" }, (rows) =>
    salesByDay(rows, filters, accumulate),
  );
  return (
    <ColumnChart
      {...chart}
      {...monthOf(filters)}
      title="Vendas por dia"
      description={BY_STATUS}
      toolBar={<Switch label="Acumular" fullWidth={false} checked={accumulate} onChange={setAccumulate} />}
    />
  );
}

export function SalesByMonthChart(filters: ChartFilters) {
  // The drawing function can be passed as it is, because useSales calls it with the rows and the
  // filters, and the filters hold all that its view needs.
  const chart = useSales(salesByMonthFilterStore, filters, { group_by: "MONTH" }, salesByMonth);
  return <ColumnChart {...chart} title="Vendas por mês" description={BY_STATUS} />;
}

export function SalesQualityByDayChart(filters: ChartFilters) {
  // Unlike the sales by day, this asks for validated sales only, and its drawing splits them by
  // product without looking at the status.
  const fixed = { group_by: "DAY", only_validated: true };
  const chart = useSales(saleQualityByDayFilterStore, filters, fixed, qualityByDay);
  return (
    <ColumnChart
      {...chart}
      {...monthOf(filters)}
      percent
      title="Qualidade da venda por dia"
      description={BY_PRODUCT}
    />
  );
}

export function SalesQualityByMonthChart(filters: ChartFilters) {
  const fixed = { group_by: "MONTH", only_validated: true };
  const chart = useSales(saleQualityByMonthFilterStore, filters, fixed, qualityByMonth);
  return <ColumnChart {...chart} percent title="Qualidade da venda por mês" description={BY_PRODUCT} />;
}

/** A column opens the regionals: all of the filter, as the request names no group. */
export function SalesByRegionChart(filters: ChartFilters) {
  // Undefined means the upper level. A clicked category is kept here; it goes into the title and
  // switches the level, but is not sent.
  const [group, setGroup] = useState<string>();
  const [isHelping, setHelping] = useState(false);
  // The same key is asked for in the request and read from the rows by ranking, so both must
  // change together.
  const key = group ? "regional_name" : "regional_grupo";
  const fixed = { group_by: "DISABLED", custom_group: [key], only_validated: true };
  const chart = useSales(salesByRegionFilterStore, filters, fixed, (rows) => ranking(rows, key, filters));
  // Only the wording depends on the company. With the group "Sul" opened, the title is "Vendas por
  // Estado Sul" for this one and "Vendas por Regional Sul" for others.
  const place = filters.companyId === BRANTEL_COMPANY ? "Estado" : "Regional";
  // There are just two levels: once a group is open, columns take no click, and the help button
  // turns into the way back.
  return (
    <>
      <ColumnChart
        {...chart}
        title={`Vendas por ${place}${group ? ` ${group}` : ""}`}
        description={`Quantidade de vendas por ${place.toLowerCase()}`}
        onClick={group ? undefined : ({ category }) => setGroup(category)}
        toolBar={
          <IconButton
            size="small"
            color="secondary"
            aria-label={group ? "Voltar" : "Ajuda"}
            onClick={() => (group ? setGroup(undefined) : setHelping(true))}
          >
            {group ? <ArrowBack /> : <HelpIcon />}
          </IconButton>
        }
      />
      <AlertDialog
        open={isHelping}
        title="Gráfico interativo"
        message="Clique nas colunas para visualizar a regional 'Aberta'"
        onClose={() => setHelping(false)}
      />
    </>
  );
}

export function SalesByNetworkChart(filters: ChartFilters) {
  const fixed = { group_by: "shop_group", custom_group: "shop_group", only_validated: true };
  // The 10 keeps the ten networks with the largest totals and drops the rest, as the description
  // "(10+)" announces. Change both together.
  const chart = useSales(salesByNetworkFilterStore, filters, fixed, (rows) =>
    ranking(rows, "shop_group", filters, 10),
  );
  return <ColumnChart {...chart} title="Vendas por Rede" description="Quantidade de vendas por Rede (10+)" />;
}

export function SalesByStoreChart(filters: ChartFilters) {
  const fixed = { group_by: "DISABLED", custom_group: ["loja"], only_validated: true, regional_grupo: null };
  // No limit here: every store that the drawing finds gets a column.
  const chart = useSales(salesByStoreFilterStore, filters, fixed, salesByStore);
  return <ColumnChart {...chart} title="Vendas por Loja" description="Quantidade de vendas por loja" />;
}

export function SellerStatusChart(filters: ChartFilters) {
  const chart = useSales(sellerStatusFilterStore, filters, {}, (rows) => {
    // Each row is one slice, a pair of name and value. The const assertion keeps it a pair of
    // fixed length; otherwise it would widen to an array of mixed values. A row without a status
    // gets an empty name.
    const data = rows.map((row) => [row.seller_status ?? "", row[filters.valueField]] as const);
    return { series: [{ name: "Usuários", type: "pie", innerSize: "50%", data }] };
  });
  return (
    <HalfCircleChart {...chart} title="Usuários participantes campanha" description="Status dos usuários" />
  );
}
