/*
 * Shows the records of `awardFiltersStore` for the realm that `VendorOnly` hands down, highest id
 * first, with a button in each row to delete it. The deletion goes through `action`, which holds
 * the question, the request and what follows it. Both outcomes end in a call to the store that the
 * grid reads from.
 */
import Delete from "@mui/icons-material/DeleteOutlined";
import { DataGridColumn, DataGridFetch, type Model, RowButton, UserStore } from "@trevon/core";
import { AddButton, Span, VendorOnly } from "components";
import { useAction } from "draft";
import { type AwardFilter, awardFiltersStore } from "stores";

/** The awards that are taken out of the catalogue of the current vendor's app. */
export function AwardBlockList() {
  // One action serves all rows, so its dialogs stand once beside the grid and not in each row.
  const action = useAction();
  // Gets the model of the clicked row, the third argument of the column's `render`. The button is
  // disabled under `adminLogin`, so such a login does not get here.
  const handleDelete = (block: Model<AwardFilter>) =>
    action.run({
      question: {
        title: "Atenção!",
        message: "Deseja remover o bloqueio do prêmio?",
        disagreeButtonMessage: "Cancelar",
      },
      // Must stay a function: a bare `block.destroy()` would delete the record while the options
      // are being put together, before the question is answered.
      send: () => block.destroy(),
      // The reason goes on a line of its own below the general text.
      failure: (reason) => ({ message: `Ocorreu um erro inesperado\n${reason}` }),
      onSuccess: () => awardFiltersStore.clean(),
      // Another user may have removed it.
      onFailure: () => awardFiltersStore.readAgain(),
    });
  return (
    <VendorOnly>
      {({ realm }) => (
        <Span>
          <DataGridFetch
            store={awardFiltersStore}
            filter={{ realm }}
            orderBy="id desc"
            searchableFields={["description", "id"]}
            controlBar={<AddButton label="Adicionar produto" />}
          >
            <DataGridColumn title="Id" field="id" width={50} />
            <DataGridColumn title="Imagem" field="picture" width={60} renderer="image" />
            <DataGridColumn title="Prêmio" field="award.name" />
            <DataGridColumn title="Tipo" field="award.awardGroup.name" />
            <DataGridColumn title="Descrição" field="description" />
            <DataGridColumn
              width={50}
              noExport
              render={(_, __, block) => (
                <RowButton
                  label="Deletar"
                  icon={Delete}
                  disabled={UserStore.adminLogin}
                  onClick={() => handleDelete(block)}
                />
              )}
            />
          </DataGridFetch>
          {action.dialogs}
        </Span>
      )}
    </VendorOnly>
  );
}
