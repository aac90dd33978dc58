/*
 * Lists the checkpoints of one company, highest id first, in a grid that can be searched by id or
 * description. CompanyOnly hands a company id to its child function, and that id becomes the
 * grid's filter, so checkpoints of other companies are not asked for. A click on a row goes
 * straight to the router's pushSubpage.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { AddButton, CompanyOnly, Span } from "components";
import { checkpointsStore } from "stores";

export function CheckpointList() {
  const router = useRouter();
  return (
    <CompanyOnly>
      {(companyId) => (
        <Span>
          <DataGridFetch
            store={checkpointsStore}
            filter={{ companyId }}
            orderBy="id desc"
            searchableFields={["id", "description"]}
            controlBar={<AddButton label="Adicionar Rede" />}
            onItemClick={router.pushSubpage}
          >
            <DataGridColumn title="Id" field="id" width={50} />
            <DataGridColumn title="Descrição" field="description" />
            <DataGridColumn title="Início" field="start" formatter="clock" />
            <DataGridColumn title="Fim" field="end" formatter="clock" />
          </DataGridFetch>
        </Span>
      )}
    </CompanyOnly>
  );
}
