/*
 * Edits one known product: its brand, name and EAN, the products linked to it, and one alias rule
 * that is chosen or written in KnownProductAliasEditor. The edits gather in the model that
 * RecordPage hands over, while the marks for unlinking, the open question and a counter of saves
 * live in component state. Submitting first applies the marks to the model, then either asks how
 * far a changed rule should reach or saves at once. A save sends the record, lets go of the rule
 * and reloads, in that order.
 */
import ProductIcon from "@mui/icons-material/Inventory2Outlined";
import UndoIcon from "@mui/icons-material/Undo";
import { Chip, Stack } from "@mui/material";
import { Form, fieldsOf, type Model, type ScreenProps, toggled, UserStore, useLoad } from "@trevon/core";
import { Center, FormSection, ModalBusy, RecordPage, RestingFields, UnsavedEdits } from "components";
import { Autocomplete2, Button, ConfirmDialog, LoadFailures, TextField, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type KnownProduct, knownProductsStore, NEW_ALIAS, type Product, productsStore } from "stores";
import { KnownProductAliasEditor } from "./KnownProductAliasEditor";

export function KnownProductEditor({ match }: ScreenProps) {
  return (
    <RecordPage store={knownProductsStore} id={match.params.id}>
      {(product, reload) => <Editor product={product} reload={reload} />}
    </RecordPage>
  );
}

const Editor = observer(function Editor({
  product,
  reload,
}: {
  product: Model<KnownProduct>;
  reload: () => Promise<void>;
}) {
  const action = useAction();
  // Ids of linked products whose chip was deleted. They stay linked in the model until the form is
  // submitted, so a second click on the chip can take the mark back.
  const [marked, setMarked] = useState<number[]>([]);
  const [isAsking, setIsAsking] = useState(false);
  // Key of the product search and of the alias editor: a new number after a successful save mounts
  // both afresh and so drops what they held in their own state.
  const [saves, setSaves] = useState(0);
  useLoad(() => knownProductsStore.countPendingOnce(), []);
  const catalogue = useLoad(() => productsStore.scope().order("companyId, name").limit(100).rows(), []);
  const field = fieldsOf(product);
  // A link without a product adds nothing here: links to A, to nothing and to B give A and B.
  const linked = product.g("knownProductProducts")?.flatMap((link) => link.product ?? []) ?? [];

  const handleLink = (chosen?: Product) => {
    // A cleared search gives no product, and a second link to the same product is refused by its
    // id.
    if (!chosen || linked.some(({ id }) => id === chosen.id)) return;
    // The list is replaced, not changed in place, and the new link carries just the product,
    // without an id of its own.
    product.set({
      knownProductProducts: [...(product.get("knownProductProducts") ?? []), { product: chosen }],
    });
  };
  // Ends the question and sends the record; force is true when the user wants products already
  // marked with the alias to be marked again.
  const save = (force: boolean) => {
    setIsAsking(false);
    action.run({
      send: async () => {
        product.set({ force });
        await product.save(null, { patch: false });
        // Should the reload fail, another save must not create the rule a second time.
        product.set({ selectedAliasId: null, selectedAlias: null });
        // Awaited inside send, so the action lasts until the fresh record is there and the success
        // notice does not come before it.
        await reload();
      },
      success: { title: "Atenção", message: `Produto ID ${product.id} atualizado com sucesso!` },
      failure: { title: "Atenção" },
      onSuccess: () => setSaves(saves + 1),
    });
  };
  // With links to products 3, 5 and 8 and 5 marked, the model keeps 3 and 8; a link without a
  // product is kept too. This happens before the question, so closing the dialog sends nothing but
  // leaves the links removed in the form.
  const handleSubmit = () => {
    product.set({
      knownProductProducts: product
        .get("knownProductProducts")
        ?.filter((link) => !link.product || !marked.includes(link.product.id)),
    });
    setMarked([]);
    // Without a rule the id falls back to NEW_ALIAS, which is not greater than itself, so the save
    // goes out unasked. A stored rule with id 12 is greater and raises the question, since
    // products may already carry it.
    if ((product.g("selectedAlias.id") ?? NEW_ALIAS) > NEW_ALIAS) setIsAsking(true);
    else save(false);
  };

  // The search is held at null so that it empties after each choice. UnsavedEdits looks at the
  // marks as well as the model, because a mark does not touch the model before the submit.
  return (
    <Center>
      <LoadFailures />
      <Form onSubmit={handleSubmit}>
        <RestingFields rest={action.isPressed}>
          <FormSection
            md={6}
            span
            title="Produto Identificado"
            subtitle="Encontre o produto em que essas regras se aplicam"
          >
            <TextField
              label="Marca"
              required
              placeholder="Qual a marca do produto?"
              {...field("knownProductBrand.name")}
            />
            <TextField label="Nome" required placeholder="Digite o nome do produto" {...field("name")} />
            <TextField label="EAN" placeholder="Digite o código de barras do produto" {...field("ean")} />
          </FormSection>
          <FormSection
            md={6}
            span
            title="Produtos Vinculados"
            subtitle="Defina quais produtos devem ser considerados nessa identificação"
          >
            <Stack direction="row" sx={{ flexWrap: "wrap", gap: 1 }}>
              {linked.map(({ id, name }) => (
                <Chip
                  key={id}
                  label={name}
                  icon={<ProductIcon fontSize="small" />}
                  onDelete={() => setMarked(toggled(marked, id))}
                  {...(marked.includes(id) && {
                    color: "primary",
                    deleteIcon: <UndoIcon titleAccess="Manter vinculado" />,
                    title: "Será desvinculado ao confirmar",
                  })}
                />
              ))}
            </Stack>
            <Autocomplete2
              key={saves}
              label="Produtos"
              Store={productsStore}
              searchField={["company.name", "id", "name"]}
              limit={100}
              options={catalogue.answer}
              value={null}
              onSelectItem={(row) => handleLink(row as Product | undefined)}
            />
          </FormSection>
          <FormSection>
            <KnownProductAliasEditor
              key={saves}
              product={product}
              knownProductAliasList={product.get("knownProductAliases") ?? []}
            />
          </FormSection>
        </RestingFields>
        <Button type="submit" fullWidth disabled={action.busy || UserStore.adminLogin}>
          Confirmar
        </Button>
      </Form>
      <ConfirmDialog
        open={isAsking}
        inert={!isAsking}
        message="Você está alterando um alias, deseja atualizar os produtos já marcados com esse alias ou apenas os novos?"
        agreeButtonMessage="Remarcar todos"
        agreeButtonFocused={false}
        disagreeButtonMessage="Apenas os novos"
        onConfirm={() => save(true)}
        onDisagree={() => save(false)}
        onClose={() => setIsAsking(false)}
      />
      <ModalBusy busy={action.isSending} />
      <UnsavedEdits exist={() => (product.isEdited || marked.length > 0) && !action.isSending} />
      {action.dialogs}
    </Center>
  );
});
