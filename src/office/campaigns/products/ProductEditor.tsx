/*
 * Edits one product, or creates one when the route brings no id. The company id from `CompanyOnly`
 * goes into the new record, and `RecordEditor` hands the record to the form along with the helpers
 * that bind its inputs. The categories are loaded by the product's own company, which for an
 * existing product is read from the record and not from the current company. The select then lists
 * what the shared category store holds.
 */
import { MenuItem, Stack } from "@mui/material";
import type { Id, Model, ScreenProps } from "@trevon/core";
import { CompanyOnly, Dropfile, FormSection, RecordEditor } from "components";
import { Select, Switch, TextField } from "draft";
import { productCategoriesStore, productsStore } from "stores";

/**
 * The route props are optional, so the editor can also be placed outside a route, where it starts
 * a new product.
 */
interface Props extends Partial<ScreenProps> {
  onSave?: (id: Id, saved: Model) => void;
}

export function ProductEditor({ match, onSave }: Props) {
  // Undefined means a new product. With an id the editor's key stays the same when the company
  // changes; without one the key is the company id, so a change of company remounts the editor
  // with a new record. The empty choice of category is stored as null, the same value a new record
  // starts with.
  const id = match?.params.id;
  return (
    <CompanyOnly>
      {(companyId) => (
        <RecordEditor
          // A new product belongs to the company that it was begun for.
          key={id ?? companyId}
          store={productsStore}
          id={id}
          newRecord={{ productCategoryId: null, reward: 0, enabled: true, companyId }}
          load={(product) =>
            productCategoriesStore
              .scope()
              .where({ companyId: product.g("companyId") })
              .all()
          }
          saveLabel="Salvar Produto"
          disabled={(product) => !product.g("name")?.trim()}
          successMessage={id ? "Produto alterado com sucesso" : "Produto criado com sucesso"}
          onSave={onSave}
        >
          {(product, { field, file }) => (
            <FormSection
              title="Produto"
              subtitle="Crie ou edite um produto"
              aside={<Dropfile imageOnly label="Selecione o ícone do produto" {...file("picture")} />}
            >
              <TextField label="Nome" placeholder="Digite o nome do produto" {...field("name")} />
              <Select
                label="Categoria"
                value={product.g("productCategoryId")}
                onChange={(categoryId) => product.set({ productCategoryId: categoryId || null })}
              >
                <MenuItem value="">Nenhuma</MenuItem>
                {productCategoriesStore.map((category) => (
                  <MenuItem key={category.id} value={category.id}>
                    {category.g("name")}
                  </MenuItem>
                ))}
              </Select>
              <Stack direction="row" spacing={2}>
                <TextField type="number" label="Pontuação padrão" {...field("reward")} />
                <TextField type="number" label="Preço mínimo" {...field("minPrice")} />
                <TextField type="number" label="Preço máximo" {...field("maxPrice")} />
              </Stack>
              <Switch
                label="Habilitado"
                checked={!!product.g("enabled")}
                onChange={(enabled) => product.set({ enabled })}
              />
            </FormSection>
          )}
        </RecordEditor>
      )}
    </CompanyOnly>
  );
}
