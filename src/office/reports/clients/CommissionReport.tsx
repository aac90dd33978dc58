/*
 * Shows commissions per person for a year and a quarter. The year lives in a period outside the
 * component and the quarter in its state; both form the filter, so a change of either one changes
 * what the report asks for. The three result columns share one percent formatter.
 */
import { MenuItem } from "@mui/material";
import { DataGridColumn, twoDecimals } from "@trevon/core";
import { Divider, Span } from "components";
import { PeriodNavigator, Select } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { lastingPeriod } from "shared/period/Period";
import { tarvelCommissionReportStore } from "stores";
import { Report } from "../frame/Report";

/**
 * Created once for the module, so the chosen year outlives the component and is shared by each
 * mount. The quarter is component state and starts again at 0.
 */
const period = lastingPeriod({ unit: "year", min: "2021" });

/**
 * The order matters, since the position plus one is the value sent: the third label has index 2
 * and goes out as 3.
 */
const QUARTERS = ["1º Trimestre", "2º Trimestre", "3º Trimestre", "4º Trimestre"];

/** The figures arrive in percent already. */
const percent = (value: number | null) => twoDecimals(value) && `${twoDecimals(value)}%`;

/** Tarvel's commissions of one quarter. */
export const CommissionReport = observer(function CommissionReport() {
  // The backend gets 0 until something is chosen, and an empty text for the empty entry.
  const [quarter, setQuarter] = useState<number | "">(0);
  // The field shows 0 as the empty entry, while the filter still tells 0 and the empty text apart.
  // Picking the empty entry when it is already shown changes no value, so its own onClick is what
  // turns 0 into the empty text.
  return (
    <Span>
      <Report
        store={tarvelCommissionReportStore}
        filter={{ year: period.year, quarter }}
        titleBar={
          <>
            <Divider />
            <Select
              label="Selecione um trimestre"
              size="small"
              sx={{ width: 180, my: 1 }}
              value={quarter || ""}
              onChange={setQuarter}
            >
              <MenuItem value="" aria-label="Nenhum" onClick={() => setQuarter("")}>
                &nbsp;
              </MenuItem>
              {QUARTERS.map((label, i) => (
                <MenuItem key={label} value={i + 1}>
                  {label}
                </MenuItem>
              ))}
            </Select>
            <Divider />
            <PeriodNavigator period={period} />
          </>
        }
      >
        <DataGridColumn title="Matricula" field="matricula" />
        <DataGridColumn title="Cargo" field="cargo" />
        <DataGridColumn title="Área" field="area" />
        <DataGridColumn title="Empresa" field="empresa" />
        <DataGridColumn title="Unidade de Negócio" field="unidadeNegocio" />
        <DataGridColumn title="Resultado Pessoal" field="resultadoPessoal" numeric formatter={percent} />
        <DataGridColumn title="RVV + DSR" field="comdsr" numeric formatter={percent} />
        <DataGridColumn title="RVV - DSR" field="semdsr" numeric formatter={percent} />
      </Report>
    </Span>
  );
});
