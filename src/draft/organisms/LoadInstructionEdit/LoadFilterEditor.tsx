/*
 * Edits the one filter of a load instruction: a column, an operator and a value to compare with.
 * It holds no state; each change hands the caller a new filter, and null when the filter is
 * removed. The value stays as typed here, and writeFilter checks and converts it on saving.
 */
import Delete from "@mui/icons-material/DeleteOutlined";
import { MenuItem, Paper } from "@mui/material";
import { RowButton } from "@trevon/core";
import Select from "draft/molecules/Select";
import TextField from "draft/molecules/TextField";
import type { LoadFilter } from "stores";
import { useStyles } from "./styles";

/**
 * Each operator is both the value kept and the text shown.
 */
const OPERATORS = ["=", "!=", ">", "<", ">=", "<="];

interface Props {
  filter: LoadFilter;
  sheetColumns: string[];
  onChange: (filter: LoadFilter | null) => void;
}

export function LoadFilterEditor({ filter, sheetColumns, onChange }: Props) {
  const { classes } = useStyles();
  // One handler serves the three fields: the name a field reports is the key that is replaced, so
  // the name props must match the keys of LoadFilter.
  const change = (value: string, name: string) => onChange({ ...filter, [name]: value });
  // The filter outlasts a change of sheet, and is shown although this sheet lacks its column.
  const columns = new Set([...sheetColumns, filter.column].filter(Boolean));
  return (
    <Paper variant="outlined" className={classes.card}>
      <Select size="small" label="Coluna" name="column" value={filter.column} onChange={change}>
        {[...columns].map(option)}
      </Select>
      <Select size="small" label="Operação" name="operator" value={filter.operator} onChange={change}>
        {OPERATORS.map(option)}
      </Select>
      <TextField
        size="small"
        label="Valor"
        name="value"
        // The cells of a sheet may end with blanks.
        keepsBlanks
        value={String(filter.value ?? "")}
        onChange={change}
      />
      <RowButton label="Remover filtro" icon={Delete} onClick={() => onChange(null)} />
    </Paper>
  );
}

/**
 * Passed straight to map, and so takes the first argument and ignores the position. The key is the
 * value itself, which needs values without duplicates: the Set above sees to that for the columns.
 */
const option = (value: string) => (
  <MenuItem key={value} value={value}>
    {value}
  </MenuItem>
);
