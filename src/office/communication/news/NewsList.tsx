/*
 * Shows posts in a grid filtered by the company that VendorOnly hands over, highest id first. The
 * grid is rendered inside VendorOnly, so without a valid vendor it is not mounted and asks for
 * nothing. A click on a row goes to router.pushSubpage, which opens that post.
 */
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { AddButton, Span, VendorOnly } from "components";
import { yesNo } from "shared/format/yesNo";
import { newsStore } from "stores";

/** The posts of the current vendor. */
export function NewsList() {
  const router = useRouter();
  return (
    <VendorOnly>
      {({ companyId }) => (
        <Span>
          <DataGridFetch
            store={newsStore}
            filter={{ companyId }}
            orderBy="id desc"
            searchableFields={["id", "title", "subtitle"]}
            controlBar={<AddButton label="Criar notícia" />}
            onItemClick={router.pushSubpage}
          >
            <DataGridColumn title="Id" field="id" width={70} />
            <DataGridColumn title="Título" field="title" />
            <DataGridColumn title="Sub-título" field="subtitle" />
            <DataGridColumn title="Habilitado" field="enabled" width={100} formatter={yesNo} />
          </DataGridFetch>
        </Span>
      )}
    </VendorOnly>
  );
}
