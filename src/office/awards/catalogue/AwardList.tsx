/*
 * Lists the awards that pass `NOT_EXTERNAL` and are not hidden, highest id first. Disabled ones
 * are included, unlike in the picker for blocks, so they can be opened and enabled again. A click
 * on a row goes to `router.pushSubpage`, while the edit button is given the id of its row.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { AddButton, EditButton, EnabledMark, Span } from "components";
import { awardsStore, NOT_EXTERNAL } from "stores";

export function AwardList() {
  // `pushSubpage` is handed to the grid as a bare function, so it has to work without `router` as
  // its receiver.
  const router = useRouter();
  return (
    <Span>
      <DataGridFetch
        store={awardsStore}
        filter={{ ...NOT_EXTERNAL, hidden: false }}
        orderBy="id desc"
        searchableFields={["name", "clientCpf", "sellerCpf"]}
        controlBar={<AddButton label="Adicionar produto" />}
        onItemClick={router.pushSubpage}
      >
        <DataGridColumn width={60} noExport render={(_, __, { id }) => <EditButton id={id} />} />
        <DataGridColumn title="Id" field="id" width={60} />
        <DataGridColumn title="Imagem" field="picture" width={60} renderer="image" />
        <DataGridColumn title="Prêmio" field="name" />
        <DataGridColumn title="Categoria" field="awardGroup.name" />
        <DataGridColumn title="Subcategoria" field="awardMethod.key" />
        <DataGridColumn
          title="Habilitado"
          field="enabled"
          width={80}
          render={(enabled) => <EnabledMark enabled={enabled} />}
        />
        <DataGridColumn title="Ultímo editor" field="lastEditionBy" />
      </DataGridFetch>
    </Span>
  );
}
