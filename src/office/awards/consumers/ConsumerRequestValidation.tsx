/*
 * Shows one consumer request next to its invoice picture and takes the decision on it.
 * `RecordPage` loads the request together with the statuses, whose details `DetailChoice` later
 * offers. The form works in two steps: a button chooses approval or rejection, then a detail is
 * picked and the form submitted. The invoice fields are bound to the request model itself, while
 * decision and detail live in the form's state until `decide` sends them.
 */
import { ListItemText, MenuItem, Stack, Typography } from "@mui/material";
import { DateFormatter, Form, fieldsOf, type ScreenProps, UserStore } from "@trevon/core";
import { Center, FormSection, RecordPage } from "components";
import {
  BusyButton,
  Button,
  DateField,
  FormContainer,
  Select,
  TextField,
  TimedSnackbar,
  useAction,
} from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { readDate } from "shared/format/typed";
import {
  CONSUMER_DECISIONS,
  type ConsumerDecision,
  type ConsumerRequestModel,
  consumerRequestsStore,
  statusesStore,
} from "stores";
import { InvoiceViewer } from "./InvoiceViewer";
import { prizeOf } from "./prizeOf";

/** A consumer's request beside the picture of its invoice, to be approved or rejected. */
export const ConsumerRequestValidation = ({ match }: ScreenProps) => (
  <RecordPage
    store={consumerRequestsStore}
    id={match.params.id}
    load={() => statusesStore.scope().all()}
    fresh
  >
    {(request) => <ValidationForm request={request} />}
  </RecordPage>
);

/**
 * Path from the request to its invoice, put before the names of the three editable invoice fields.
 */
const INVOICE = "validation.validationInvoice.invoice";

/**
 * An observer, because it reads the request model while rendering and has to follow edits made
 * through the bound fields.
 */
const ValidationForm = observer(function ValidationForm({ request }: { request: ConsumerRequestModel }) {
  const action = useAction();
  // `null` means that no decision is under way: the form then shows the decision buttons in place
  // of the detail list and "Salvar".
  const [decision, setDecision] = useState<ConsumerDecision | null>(null);
  // 0 stands for "no detail chosen" and matches the placeholder entry in `DetailChoice`.
  const [detailId, setDetailId] = useState(0);
  const [message, setMessage] = useState("");

  const { name, email, created, validation, awardExchanges } = request.attributes;
  // A request without a validation or an invoice falls back to an empty object here, so product
  // and invoice are undefined and the fields below stay blank instead of throwing.
  const { productIdentification: product, invoice } = validation?.validationInvoice ?? {};
  const status = validation?.status?.description;
  // Used twice: its text is shown in the form, and its `awardOptionId` goes along with the
  // decision.
  const prize = prizeOf(request.attributes);
  const field = fieldsOf(request);

  // Both are reset together, because the details belong to one decision. A detail picked for an
  // approval must not still be selected when a rejection is begun.
  const close = () => {
    setDecision(null);
    setDetailId(0);
  };
  // Runs for each submit of the form, also one by the Enter key. It goes on to `decide` only with
  // both a decision and a detail, and a missing detail is reported in the snackbar.
  const handleSubmit = () => {
    // Enter in a text field can submit the form before a decision button was pressed; nothing is
    // sent then.
    if (!decision) return;
    if (!detailId) return setMessage("Selecione o detalhe");
    action.run({
      send: () => request.decide(decision, detailId, prize.awardOptionId),
      onUnanswered: close,
      // Closing first brings the form back to its first step, and the message then confirms the
      // save. `close` is also passed as `onUnanswered`, but without that message.
      onSuccess: () => {
        close();
        setMessage("Dados salvos com sucesso");
      },
    });
  };

  // The buttons follow the status: an approved request has none, a rejected one can only be
  // approved, and any other gets both. The `key` on their row makes React build new buttons when
  // the decision changes, so "Aprovar" does not turn into "Cancelar" in the same element. The date
  // field sets `value` after the spread, which replaces the one that `field` may supply with the
  // parsed date. The last prize sent is shown only during an approval, as a reminder that one has
  // gone out already.
  return (
    <Center>
      <Form onSubmit={handleSubmit}>
        <FormSection md={6}>
          <FormContainer label="Nome" disabled value={name} />
          <FormContainer label="Email" disabled value={email} />
          <FormContainer label="Data da Solicitação" disabled value={DateFormatter(created)} />
          <FormContainer label="Status" disabled value={status} />
          <FormContainer label="Categoria do Produto" disabled value={product?.category} />
          <FormContainer label="Nome do produto" disabled value={product?.description} />
          <FormContainer
            label="Código da Nota"
            input={<TextField required size="small" {...field(`${INVOICE}.code`)} />}
          />
          <FormContainer
            label="Data da Compra"
            input={
              <DateField
                required
                size="small"
                {...field(`${INVOICE}.purchaseDate`)}
                value={readDate(DateFormatter(invoice?.purchaseDate))}
              />
            }
          />
          <FormContainer
            label="CNPJ"
            input={<TextField required size="small" {...field(`${INVOICE}.cnpj`)} />}
          />
          <FormContainer label="Prêmio" disabled value={prize.text} />
          <FormContainer label="Observações" input={<TextField size="small" {...field("description")} />} />
          {decision && <DetailChoice decision={decision} value={detailId} onChange={setDetailId} />}
          {decision === "approve" && !!awardExchanges?.length && (
            <Typography color="error" sx={{ fontWeight: 700 }}>
              Último prêmio enviado: {awardExchanges[0]!.awardStatus?.description ?? "-"}
            </Typography>
          )}
          {status !== CONSUMER_DECISIONS.approve.description && (
            <Stack key={decision} direction="row" spacing={2} sx={{ "& > *": { flex: 1 } }}>
              {decision ? (
                <>
                  <BusyButton type="submit" variant="contained" busy={action.busy}>
                    Salvar
                  </BusyButton>
                  <Button variant="outlined" disabled={action.busy} onClick={close}>
                    Cancelar
                  </Button>
                </>
              ) : (
                <>
                  {status !== CONSUMER_DECISIONS.disapprove.description && (
                    <Button
                      variant="outlined"
                      disabled={UserStore.adminLogin || action.busy}
                      onClick={() => setDecision("disapprove")}
                    >
                      Reprovar
                    </Button>
                  )}
                  <Button
                    disabled={UserStore.adminLogin || action.busy}
                    onClick={() => setDecision("approve")}
                  >
                    Aprovar
                  </Button>
                </>
              )}
            </Stack>
          )}
        </FormSection>
        <FormSection md={6} padding={false}>
          <InvoiceViewer picture={invoice?.picturePath} />
        </FormSection>
      </Form>
      <TimedSnackbar
        open={message !== ""}
        message={message}
        autoHideDuration={6000}
        onClose={() => setMessage("")}
      />
      {action.dialogs}
    </Center>
  );
});

/**
 * The form owns the chosen detail; this part only shows it and reports a change.
 */
interface ChoiceProps {
  decision: ConsumerDecision;
  value: number;
  onChange: (id: number) => void;
}

/**
 * Offers the details that belong to the chosen decision, each with its message as a second line. A
 * rejection also warns that the consumer will be sent an e-mail with the reason.
 */
function DetailChoice({ decision, value, onChange }: ChoiceProps) {
  const isApproval = decision === "approve";
  // Reads from the store without loading, so it relies on `RecordPage` having fetched the statuses
  // before the form appears. An unknown status leaves only the placeholder.
  const details = statusesStore.get(CONSUMER_DECISIONS[decision].id)?.g("statusDetails") ?? [];
  return (
    <>
      <Select autoFocus label="Detalhe" value={value} onChange={onChange}>
        <MenuItem value={0}>
          {isApproval ? "Selecione um detalhe da aprovação" : "Selecione um detalhe da rejeição"}
        </MenuItem>
        {details.map(({ id, description, message }) => (
          <MenuItem key={id} value={id}>
            <ListItemText primary={description} secondary={message} sx={{ whiteSpace: "normal" }} />
          </MenuItem>
        ))}
      </Select>
      {!isApproval && (
        <Typography color="error" sx={{ fontWeight: 700 }}>
          Um email será enviado para o usuário com o motivo após a confirmação
        </Typography>
      )}
    </>
  );
}
