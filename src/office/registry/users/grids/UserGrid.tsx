import { DataGrid, DataGridFetch, type DataGridFetchProps, type Model } from "@trevon/core";

interface Props<M extends Model> extends DataGridFetchProps<M> {
  title: string;
  /** The id by which the rows belong to the user. */
  filter: Record<string, number | undefined>;
}

const HEIGHT = 450;

/** One of the grids of a user's page. Without its id it asks for nothing: it would get everybody's rows. */
export function UserGrid<M extends Model>(props: Props<M>) {
  return Object.values(props.filter).every(Boolean) ? (
    <DataGridFetch {...props} orderBy="id desc" height={HEIGHT} />
  ) : (
    <DataGrid rows={[]} title={props.title} height={HEIGHT}>
      {props.children}
    </DataGrid>
  );
}
