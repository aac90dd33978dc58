/*
 * Shows the known products in a grid, with the panels for alias groups and brands at its side. The
 * panels and the grid do not talk to each other directly: the panels write the selection to
 * knownProductBrandsStore, and this component reads it there and builds the grid's filter from it.
 */
import { Stack } from "@mui/material";
import { DataGridColumn, DataGridFetch, useRouter } from "@trevon/core";
import { Span } from "components";
import { observer } from "mobx-react-lite";
import { type KnownProduct, knownProductBrandsStore, knownProductsStore } from "stores";
import { AliasGroupsPanel, BrandsPanel } from "./BrowserPanels";

export const KnownProductBrowser = observer(function KnownProductBrowser() {
  const router = useRouter();
  const { selectedBrands, selectedGroups } = knownProductBrandsStore;
  // A condition is added when something is selected for it; spreading false adds no key. With
  // brand 4 and no group the filter is { knownProductBrandId: { inq: [4] } }, and with neither it
  // is {}, so an empty selection does not narrow the list.
  const filter = {
    ...(selectedBrands.length > 0 && { knownProductBrandId: { inq: selectedBrands } }),
    ...(selectedGroups.length > 0 && { knownProductAliases: { aliasGroupId: { inq: selectedGroups } } }),
  };
  // The "Grupo" column shows the group of the first alias alone, even where a product has several,
  // and the alias count stands beside it. In the linked products, flatMap drops links without a
  // product name, so no empty entries end up between the commas.
  return (
    <Span>
      <Stack spacing={2} sx={{ flex: "0 0 270px", minWidth: 0 }}>
        <AliasGroupsPanel />
        <BrandsPanel />
      </Stack>
      <DataGridFetch
        store={knownProductsStore}
        filter={filter}
        rowsPerPage={50}
        searchableFields={["knownProductBrand.name", "name", "knownProductAliases.aliasGroup.description"]}
        onItemClick={router.pushSubpage}
      >
        <DataGridColumn title="ID" field="id" width={80} />
        <DataGridColumn title="EAN" field="ean" width={80} />
        <DataGridColumn title="Código" field="code" width={80} />
        <DataGridColumn title="Marca" field="knownProductBrand.name" />
        <DataGridColumn title="Nome" field="name" width={180} />
        <DataGridColumn title="Quantidade de Alias" field="knownProductAliases.length" />
        <DataGridColumn
          title="Grupo"
          field="knownProductAliases[0].aliasGroup.description"
          replaceBlank="N/A"
        />
        <DataGridColumn
          title="Produtos Vinculados"
          field="knownProductProducts"
          formatter={(links: KnownProduct["knownProductProducts"]) =>
            links?.flatMap(({ product }) => product?.name ?? []).join(", ")
          }
        />
        <DataGridColumn title="Data de Criação" field="created" formatter="date" />
      </DataGridFetch>
    </Span>
  );
});
