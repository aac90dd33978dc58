/*
 * Lists invoice sales in a grid and sets the panel of the chosen one beside it. A single SalesWork
 * holds the switches, the choice and the decision: the grid takes its filter from it, and a click
 * on a row or picture writes the choice back. Grid and panel also share one action, so a click
 * made during a request is kept for later instead of replacing the sale being decided. A batch is
 * first read as a record; any other scope opens at once.
 */
import ImageIcon from "@mui/icons-material/ImageOutlined";
import { Box, Divider, Stack } from "@mui/material";
import { DataGridColumn, DataGridFetch, ResourceLoader, RowButton, useLoad } from "@trevon/core";
import { RecordPage } from "components";
import dayjs from "dayjs";
import { Switch, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { useRedrawAfter } from "shared/hooks/useRedrawAfter";
import {
  type SaleModel,
  salesDetailedStore,
  statusesStore,
  type Validation,
  validationBatchesStore,
} from "stores";
import { SalePanel } from "./SalePanel";
import { SalesWork, type WorkScope, type WorkSwitch } from "./SalesWork";

/**
 * A batch takes precedence: the campaign is not handed on beside it, and the id passed down is
 * that of the loaded record rather than the one from the route.
 */
export function SaleValidationWorkspace(scope: WorkScope) {
  const { companyId, batchId } = scope;
  if (!batchId) return <Workspace {...scope} />;
  return (
    <RecordPage store={validationBatchesStore} id={batchId}>
      {(batch) => <Workspace companyId={companyId} batchId={batch.id} />}
    </RecordPage>
  );
}

/**
 * Each name is both a field of SalesWork and the key that set() writes. The order here is the
 * order on screen.
 */
const SWITCHES: [WorkSwitch, string][] = [
  ["showValidated", "Mostrar aprovadas"],
  ["showRejected", "Mostrar reprovadas"],
  ["showDetails", "Exibir detalhes"],
  ["useValidationStatus", "Considerar status da validação"],
  ["validateAfter", "Somente à validar"],
];

const Workspace = observer(function Workspace(scope: WorkScope) {
  // The scope is read once, at mounting. A later change of props does not reach this SalesWork, so
  // another scope needs a new mount.
  const [work] = useState(() => new SalesWork(scope));
  // After a decision moveOn() looks at this flag. Setting it in the effect, not at construction,
  // makes it true again when the effect runs anew after its cleanup.
  useEffect(() => {
    work.isOpen = true;
    return () => {
      work.isOpen = false;
    };
  }, [work]);
  // Held here because the panel is replaced with each sale: a request and its dialogs outlive the
  // panel that started them.
  const action = useAction();
  // The filter is that of the day.
  useRedrawAfter(dayjs().endOf("day").diff() + 1);
  useLoad(() => statusesStore.once(), []);
  // While sale 10 is being sent, clicks on 12 and then 14 leave nextId at 14, and 10 stays open. A
  // click on 10 itself changes nothing, so it does not undo that wish.
  const handleSelect = (id: number) => {
    if (!action.isSending) work.select(id);
    else if (id !== work.saleId) work.nextId = id;
  };
  // Within a batch only the switch is hidden. validateAfter keeps its initial true, so the filter
  // still has the limit by date.
  const switches = SWITCHES.filter(([name]) => name !== "validateAfter" || !scope.batchId);
  return (
    <Box sx={{ display: "flex", flex: 1, minHeight: 0 }}>
      <DataGridFetch
        style={{ height: "auto" }} // Firefox stretches nothing with a height of its own.
        store={salesDetailedStore}
        filter={work.filter}
        orderBy="id"
        searchableFields={["id", "input", "sellerCpf"]}
        chosenId={work.workingSale?.id}
        onItemClick={handleSelect}
        disablePaper
        titleBar={
          <Stack
            direction="row"
            divider={<Divider orientation="vertical" flexItem sx={{ my: 1.5 }} />}
            sx={{ flexWrap: "wrap", columnGap: 1, "& label": { m: 0 }, "& label > span": { fontSize: 13 } }}
          >
            {switches.map(([name, label]) => (
              <Switch
                key={name}
                label={label}
                size="small"
                fullWidth={false}
                checked={work[name]}
                onChange={(on) => work.set({ [name]: on })}
              />
            ))}
          </Stack>
        }
      >
        <DataGridColumn title="Id" field="id" />
        <DataGridColumn title="Vendedor" field="seller.user.name" />
        <DataGridColumn title="Campanha" field="campaign.name" />
        <DataGridColumn title="Status" field="status.description" visible={work.showDetails} />
        <DataGridColumn
          title="Validações"
          field="validations"
          formatter={validationsText}
          visible={work.showDetails}
        />
        <DataGridColumn title="Registro" field="input" />
        <DataGridColumn title="CNPJ" field="store.cnpj" />
        <DataGridColumn title="Data da venda" field="created" formatter="dateTime" />
        <DataGridColumn title="Loja" field="store.name" />
        <DataGridColumn
          title="Imagem"
          field="inputDetail.invoicePicture"
          pinned="right"
          // Chooses its sale too: the picture that is looked at and the sale that is decided must be one.
          render={(picture: string | undefined, _, { id }: SaleModel) =>
            picture && (
              <RowButton
                label="Abrir imagem"
                icon={ImageIcon}
                href={ResourceLoader.load(picture)}
                onClick={() => id === work.workingSale?.id || handleSelect(id)}
              />
            )
          }
        />
      </DataGridFetch>
      {work.workingSale && (
        <SalePanel key={work.workingSale.id} work={work} sale={work.workingSale} action={action} />
      )}
      {action.dialogs}
    </Box>
  );
});

/**
 * Undefined and empty both give "-". One validation of batch 7 with evidence type 2 and detail
 * "Ok" gives " (B7 - 2 - Ok)"; without a batch the "B" stands alone.
 */
function validationsText(validations?: Validation[]) {
  if (!validations?.length) return "-";
  const texts = validations.map(({ validationBatchId, evidenceTypeId, statusDetail, validationLogs }) => {
    // Only the first log is shown, so the label holds as long as the latest one comes first.
    const log = validationLogs?.[0];
    const last = log ? ` | Última Validação: ${log.statusDetail?.description ?? ""}` : "";
    return `B${validationBatchId ?? ""} - ${evidenceTypeId} - ${statusDetail?.description ?? ""}${last}`;
  });
  return ` (${texts.join(", ")})`;
}
