import { DataGridColumn, type DataGridColumnProps } from "@trevon/core";

/** Columns that are headed by the names of their fields. */
export const NamedColumns = ({ names, ...column }: { names: string[] } & DataGridColumnProps) =>
  names.map((name) => <DataGridColumn key={name} title={name} field={name} {...column} />);

/** A link on the screen, and the address itself in the workbook. */
export const PhotoColumn = (column: DataGridColumnProps) => (
  <DataGridColumn
    {...column}
    formula=""
    render={(address: string | null) =>
      address && (
        <a href={address} target="blank" rel="noreferrer">
          Visualizar foto
        </a>
      )
    }
  />
);
