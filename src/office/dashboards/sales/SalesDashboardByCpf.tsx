/*
 * Shows the sales of a company narrowed by CPF and by store code. The two choices are held here
 * and go into `useSalesFilters`, whose result drives both the shared `SalesFrame` and the region
 * chart added below it. The suggestions for both pickers come from one request.
 */
import { Autocomplete, createFilterOptions, TextField } from "@mui/material";
import { useLoad } from "@trevon/core";
import { AutoComplete } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { filterChoices } from "stores";
import { Cell } from "../common/ChartGrid";
import { Tick } from "../common/SelectMany";
import { SalesFrame } from "./SalesFrame";
import { SalesByRegionChart } from "./salesCharts";
import { type SalesContext, useSalesFilters } from "./useSalesFilters";

/**
 * Made once, outside the component. With `trim`, spaces around the typed text are ignored, so " 12
 * " finds the same codes as "12".
 */
const matching = createFilterOptions<string>({ trim: true });

export const SalesDashboardByCpf = observer(function SalesDashboardByCpf(context: SalesContext) {
  const [cpfs, setCpfs] = useState<string[]>([]);
  const [codigosLoja, setCodigosLoja] = useState<string[]>([]);
  // An empty list is the starting point for both filters. The measure is fixed to the number of
  // sales on this screen.
  const filters = useSalesFilters(context, { cpfs, codigosLoja, valueField: "sales_count" });
  // biome-ignore lint/correctness/useExhaustiveDependencies: offered once, on entry
  const { answer: suggestions } = useLoad(() => filterChoices.sellers(filters.scope), []);
  // Both pickers start with empty lists until the suggestions arrive. In the list of codes, `key`
  // is taken out of the option's props because React wants it given directly and not through a
  // spread. The input's `slotProps` are merged rather than replaced, since `Autocomplete` passes
  // its own wiring through them.
  return (
    <SalesFrame
      filters={filters}
      pickers={
        <>
          <AutoComplete
            size="small"
            label="CPF"
            placeholder="Pesquise pelo cpf"
            suggestions={suggestions?.cpfs ?? []}
            onChange={setCpfs}
          />
          <Autocomplete
            multiple
            disableCloseOnSelect
            disableClearable
            size="small"
            limitTags={1}
            options={suggestions?.codigos ?? []}
            filterOptions={matching}
            getOptionLabel={String}
            value={codigosLoja}
            onChange={(_, chosen) => setCodigosLoja(chosen)}
            slotProps={{ paper: { elevation: 8 } }}
            renderOption={({ key, ...option }, code, { selected }) => (
              <li key={key} {...option}>
                <Tick checked={selected} />
                {code}
              </li>
            )}
            renderInput={({ slotProps, ...field }) => (
              <TextField
                {...field}
                label="Codigos Loja"
                slotProps={{ ...slotProps, inputLabel: { ...slotProps.inputLabel, shrink: true } }}
              />
            )}
          />
        </>
      }
    >
      <Cell width={12}>
        <SalesByRegionChart {...filters.month} />
      </Cell>
    </SalesFrame>
  );
});
