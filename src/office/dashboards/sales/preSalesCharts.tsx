/*
 * Draws the pre-sales report twice: as columns per product and day, and as a pie of product
 * totals. Both charts call the same hook, which loads the report and holds the choice between
 * quantity and price, so each chart has its own load and its own choice. The rows then go through
 * sums aligned by position with a list of days or of products. Nothing about the choice reaches
 * the request; it only changes which field is summed.
 */
import MoneyIcon from "@mui/icons-material/AttachMoney";
import CountIcon from "@mui/icons-material/Numbers";
import { Paper, ToggleButton, ToggleButtonGroup } from "@mui/material";
import { useLoad } from "@trevon/core";
import { ColumnChart2, PieChart, Switch } from "draft";
import { spanOf } from "draft/charts/columns";
import { distinct, runningTotals, sumsOver } from "draft/charts/sums";
import { useState } from "react";
import { type PreSaleReportRow, preSalesStore } from "stores";
import { chartState } from "../common/useChartRows";
import { CHART_HEIGHT } from "./salesCharts";

type Kind = "quantity" | "price";

const DAY = 86_400_000;
const POINT_START = Date.parse("2019-10-01T03:00:00Z");

/** Every product has every day, so that a running total does not leave the stack on a day without a sale. */
export function preSalesByDay(rows: PreSaleReportRow[], kind: Kind, accumulate: boolean) {
  // Days are counted in UTC, so two sales at 01:00Z and 23:00Z of one date share a column. A row
  // whose date cannot be parsed gives NaN and is placed by its position among the rows of its
  // product: the third one lands two days after POINT_START.
  const products = distinct(rows, "product").map((name) => ({
    name,
    sales: rows
      .filter(({ product }) => product === name)
      .map((row, order) => ({
        ...row,
        day: Math.floor((Date.parse(row.saleDate) || POINT_START + order * DAY) / DAY),
      })),
  }));
  // The span is taken over the days of all products together, so every series gets the same x
  // positions. Sales on days 1, 2 and 4 give four positions.
  const days = spanOf(products.flatMap(({ sales }) => distinct(sales, "day")));
  return products.map(({ name, sales }) => {
    // One sum per entry of days, in that order, which is why values can be read by position below.
    const sums = sumsOver(days, sales, "day", kind);
    const values = accumulate ? runningTotals(sums) : sums;
    return { name, data: days.map((day, position) => ({ x: day * DAY, y: values[position] })) };
  });
}

/** The report knows no filter: it is asked for once. */
function usePreSales() {
  const { rows = [], state } = chartState<PreSaleReportRow>(useLoad(() => preSalesStore.report(), []));
  const [kind, setKind] = useState<Kind>("quantity");
  // An exclusive group reports null when the active button is pressed again; keeping the old kind
  // then means one of the two is always chosen.
  const selector = (
    <ToggleButtonGroup
      exclusive
      sx={{ my: 0.75 }}
      size="small"
      color="secondary"
      value={kind}
      onChange={(_, next) => setKind(next ?? kind)}
    >
      <ToggleButton value="quantity" sx={{ py: 0.25 }}>
        <CountIcon fontSize="small" /> Quantidade
      </ToggleButton>
      <ToggleButton value="price" sx={{ py: 0.25 }}>
        <MoneyIcon fontSize="small" /> Valor
      </ToggleButton>
    </ToggleButtonGroup>
  );
  return { rows, kind, selector, frame: { ...state, title: "Pré Vendas", chartHeight: CHART_HEIGHT } };
}

const waiting = <Paper sx={{ display: "grid", placeItems: "center", height: CHART_HEIGHT }}>...</Paper>;

export function PreSalesByDayChart() {
  const { rows, kind, selector, frame } = usePreSales();
  const [accumulate, setAccumulate] = useState(true);
  // Stands after the hooks, since React needs them to run in the same order on every render.
  if (frame.loading) return waiting;
  return (
    <ColumnChart2
      {...frame}
      description="Quantidade ou valor de vendas por dia"
      pointStart={POINT_START}
      series={preSalesByDay(rows, kind, accumulate)}
      toolBar={
        <>
          <Switch label="Acumular" fullWidth={false} checked={accumulate} onChange={setAccumulate} />
          {selector}
        </>
      }
    />
  );
}

export function PreSalesByProductChart() {
  const { rows, kind, selector, frame } = usePreSales();
  if (frame.loading) return waiting;
  const products = distinct(rows, "product");
  // The sums come back in the order of products, so a position finds the name again.
  const data = sumsOver(products, rows, "product", kind).map((y, position) => ({
    name: products[position],
    y,
  }));
  return (
    <PieChart
      {...frame}
      noPeriod
      description="Quantidade ou valor de vendas"
      series={[{ name: "Teste", data }]}
      toolBar={selector}
    />
  );
}
