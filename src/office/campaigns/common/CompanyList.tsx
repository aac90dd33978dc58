import { type Collection, DataGridColumn, DataGridFetch, type Model, useRouter } from "@trevon/core";
import { AddButton, CompanyOnly, Span } from "components";
import type { ReactNode } from "react";

interface Props<M extends Model> {
  store: Collection<M>;
  addLabel?: string;
  /** The columns after the id. */
  children: ReactNode;
}

/** The named records of the current company, the newest first; a row opens its editor. */
export function CompanyList<M extends Model>({ store, addLabel, children }: Props<M>) {
  const router = useRouter();
  return (
    <CompanyOnly>
      {(companyId) => (
        <Span>
          <DataGridFetch
            store={store}
            filter={{ companyId }}
            orderBy="id desc"
            searchableFields={["id", "name"]}
            controlBar={addLabel && <AddButton label={addLabel} />}
            onItemClick={router.pushSubpage}
          >
            <DataGridColumn title="Id" field="id" width={70} />
            {children}
          </DataGridFetch>
        </Span>
      )}
    </CompanyOnly>
  );
}
