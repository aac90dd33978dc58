import { MenuItem, Stack } from "@mui/material";
import type { Id, ScreenProps } from "@trevon/core";
import { Dropfile, FormSection, RecordEditor, VendorOnly } from "components";
import { Select, Switch, TextField } from "draft";
import { useState } from "react";
import { productCategoriesStore, productsStore } from "stores";

interface Props extends Partial<ScreenProps> {
  onSave?: (id: Id) => void;
}

export function ProductEditor({ match, onSave }: Props) {
  const id = match?.params.id;
  const [uploading, setUploading] = useState(false);
  return (
    <VendorOnly>
      {({ companyId }) => (
        <RecordEditor
          key={companyId}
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
          disabled={(product) => uploading || !product.g("name")}
          successMessage={id ? "Produto alterado com sucesso" : "Produto criado com sucesso"}
          onSave={onSave}
        >
          {(product, field) => (
            <FormSection title="Produto" subtitle="Crie ou edite um produto">
              <FormSection md={4} paper={false} padding={false}>
                <Dropfile
                  imageOnly
                  label="Selecione o ícone do produto"
                  value={product.g("picture")}
                  onUploading={setUploading}
                  onUploadFinish={(picture) => product.set({ picture })}
                />
              </FormSection>
              <FormSection md={8} paper={false} padding={false}>
                <TextField label="Nome" placeholder="Digite o nome do produto" {...field("name")} />
                <Select
                  label="Categoria"
                  value={product.g("productCategoryId")}
                  onChange={(category) => product.set({ productCategoryId: category || null })}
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
                  checked={product.g("enabled")}
                  onChange={(enabled) => product.set({ enabled })}
                />
              </FormSection>
            </FormSection>
          )}
        </RecordEditor>
      )}
    </VendorOnly>
  );
}
