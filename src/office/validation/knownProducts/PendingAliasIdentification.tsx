import { Alert } from "@mui/material";
import {
  DataGridColumn,
  DataGridFetch,
  Form,
  fieldsOf,
  type Load,
  type Model,
  type ScreenProps,
  UserStore,
  useLoad,
} from "@trevon/core";
import { Center, FormSection, RestingFields, UnsavedEdits } from "components";
import { BusyButton, Loaded, TextField, useAction } from "draft";
import { compareStructural } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import {
  type KnownProduct,
  type KnownProductAlias,
  knownProductsBriefStore,
  knownProductsStore,
  NEW_ALIAS,
  type PendingAliasProduct,
} from "stores";
import { KnownProductAliasEditor } from "./KnownProductAliasEditor";
import { newAlias } from "./newAlias";
import { PendingLinePanel } from "./PendingLinePanel";

let turns = 0;

interface Pending {
  line: PendingAliasProduct;
  product: Model<KnownProduct>;
  turn: number;
}

/** The next line of the group, and a new product with the rule that would catch it. */
async function nextPending(aliasGroupId: number, shown?: Pending): Promise<Pending> {
  await knownProductsStore.countPendingOnce();
  const line = await knownProductsStore.pending(aliasGroupId);
  if (shown && compareStructural(line, shown.line)) return shown;
  const selectedAlias = { aliasGroupId, matchBrand: line.brand !== "N/A" && line.brand, ...newAlias(line) };
  return {
    line,
    product: knownProductsStore.build({ selectedAliasId: NEW_ALIAS, selectedAlias }),
    turn: ++turns,
  };
}

/** Works through the lines of one alias group that no rule recognises. */
export function PendingAliasIdentification({ match }: ScreenProps) {
  const groupId = Number(match.params.id);
  const load: Load<Pending> = useLoad(
    // What was typed for a line stays, unless an earlier visit or a lost try has identified it.
    (isUnasked) => nextPending(groupId, isUnasked && !load.outdated ? load.answer : undefined),
    [groupId],
    // A new rule on the next page would begin with the description of this line.
    () => knownProductsStore.clean().assign({ pendingResult: null }),
  );
  return (
    <Loaded load={load}>{(pending) => <Identification {...pending} groupId={groupId} load={load} />}</Loaded>
  );
}

const Identification = observer(function Identification({
  line,
  product,
  turn,
  groupId,
  load,
}: Pending & { groupId: number; load: Load<Pending> }) {
  const action = useAction();
  const [aliases, setAliases] = useState<KnownProductAlias[]>([]);
  const field = fieldsOf(product);

  const handleSubmit = () =>
    action.run({
      send: async () => {
        // A copy is saved: the form's own record never gets an id, so each confirmation is a creation.
        const answer = await knownProductsStore.build(product.toJS()).save();
        if (!line.noPending) knownProductsStore.lowerPending(groupId);
        await load.reload();
        if (line.noPending) return "Produto criado com sucesso";
        return `Alias ${answer ? `ID ${answer.id} ` : ""}criado ou atualizado com sucesso!`;
      },
      success: (message) => ({ title: "Atenção", message }),
      failure: { title: "Atenção" },
      onSuccess: () => knownProductsBriefStore.reset([]),
    });

  return (
    <Center>
      <PendingLinePanel line={line} />
      <Form onSubmit={handleSubmit}>
        <RestingFields rest={action.isPressed}>
          <FormSection
            md={6}
            span
            title="Identificar produto"
            subtitle="Descreva o produto em que essas regras se aplicam"
          >
            <TextField
              label="Marca"
              size="small"
              required
              autoFocus
              placeholder="Qual a marca do produto?"
              {...field("brand")}
            />
            <TextField
              label="Nome"
              size="small"
              required
              placeholder="Digite o nome do produto"
              {...field("name")}
            />
            <Alert severity="info">
              Verifique se um produto parecido já existe na lista antes de inserir um novo
            </Alert>
            <DataGridFetch
              store={knownProductsBriefStore}
              rowsPerPage={10}
              height={540}
              showExport={false}
              disablePerPage
              searchableFields={["knownProductBrand.name", "name", "ean", "code"]}
              onItemClick={(_, known) => {
                product.set({
                  // What is written so far is kept, as a rule of the product that was clicked.
                  selectedAliasId: NEW_ALIAS,
                  selectedAlias: {
                    ...product.get("selectedAlias"),
                    id: NEW_ALIAS,
                    knownProductId: undefined,
                  },
                  brand: known.g("knownProductBrand.name"),
                  name: known.g("name"),
                });
                setAliases(known.get("knownProductAliases") ?? []);
              }}
            >
              <DataGridColumn title="Marca" field="knownProductBrand.name" width={80} />
              <DataGridColumn title="Nome" field="name" />
              <DataGridColumn title="Quantidade de Alias" field="knownProductAliases.length" width={50} />
              <DataGridColumn title="Data de Criação" field="created" formatter="date" width={100} />
            </DataGridFetch>
          </FormSection>
          <FormSection md={6} span>
            <KnownProductAliasEditor key={turn} product={product} knownProductAliasList={aliases} />
          </FormSection>
        </RestingFields>
        {/* While the next line fails to load, the one on the page has been identified already. */}
        <BusyButton
          type="submit"
          variant="contained"
          busy={action.busy}
          disabled={UserStore.adminLogin || load.busy || load.errorMessage !== null}
        >
          Confirmar
        </BusyButton>
      </Form>
      <UnsavedEdits exist={() => product.isEdited && !action.isSending} />
      {action.dialogs}
    </Center>
  );
});
