import { type Collection, DataGrid, DataGridColumn } from "@trevon/core";
import { observer } from "mobx-react-lite";

interface Props {
  rowData: Pick<Collection, "busy" | "models">;
  /** `label` is the path of the value. */
  columnData?: { label: string; title: string }[];
}

/** A grid over the rows that a store already holds. */
export const ArrayDataGrid = observer(function ArrayDataGrid({ rowData, columnData = [] }: Props) {
  if (rowData.busy()) return "Carregando...";
  return (
    <DataGrid rows={rowData.models} rowCount={30}>
      {columnData.map(({ label, title }) => (
        <DataGridColumn key={label} title={title} field={label} />
      ))}
    </DataGrid>
  );
});
