/*
 * Draws the form for one credit and holds the words that both credit pages use around saving. The
 * values live in the CreditForm that is handed in: fields read from it and write back through its
 * set method, and the observer draws again on each change. Submitting, deleting and closing are
 * left to the parent, which shows the dialog by rendering it and closes it by leaving it out.
 */
import Delete from "@mui/icons-material/DeleteOutlined";
import { Button, MenuItem, Stack } from "@mui/material";
import { Form, UserStore } from "@trevon/core";
import { FormSection } from "components";
import { DateField, Dialog, Select, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { readDate } from "shared/format/typed";
import type { CreditForm } from "./CreditForm";

/**
 * Without onDelete there is no delete button, and without withDescription the description is not
 * asked for.
 */
interface Props {
  form: CreditForm;
  withDescription?: boolean;
  onSubmit: () => void;
  onDelete?: () => void;
  onClose: () => void;
}

/** What both pages that save credits ask and tell. */
export const question = (message: string) => ({
  title: "Confirmação",
  message,
  agreeButtonMessage: "Ok",
  disagreeButtonMessage: "Cancelar",
});
/**
 * Has no message, so it can be completed with a fixed text or serve for a failure, where the text
 * of the error is shown.
 */
export const notice = { title: "Notificação" };
export const saved = { ...notice, message: "Crédito salvo com sucesso" };

export const CreditDialog = observer(function CreditDialog({
  form,
  withDescription,
  onSubmit,
  onDelete,
  onClose,
}: Props) {
  const { values, isTransfer } = form;
  // For fields whose value is kept as text; a null from the field is stored as "".
  const field = (name: keyof typeof values) => ({
    value: values[name],
    onChange: (value: string | null) => form.set(name, value),
  });
  // Keeps the typed text and not the parsed date. Otherwise "31/04/2026" would be lost as no date
  // at all, and the form could not tell a wrong date from an empty one.
  const date = (name: keyof typeof values) => ({
    value: readDate(values[name]),
    onChange: (_: unknown, { text }: { text: string }) => form.set(name, text),
  });
  // The save button stands outside the form element and reaches it through the id "credit", so the
  // two must stay the same. With noValidate the submit handler runs even for invalid fields. A
  // wrong creation or release date then goes on to the page, while a wrong deposit date, which
  // hasWrongDate does not cover, is stopped by reportValidity.
  return (
    <Dialog
      open
      fullWidth
      disableBackdropClick
      aria-label="Crédito"
      onClose={onClose}
      actions={
        <>
          <Button onClick={onClose}>Cancelar</Button>
          <Button type="submit" form="credit" variant="contained" disabled={UserStore.adminLogin}>
            Salvar
          </Button>
        </>
      }
    >
      <Form
        id="credit"
        noValidate
        onSubmit={({ currentTarget }) => {
          // Both pages have words of their own for a wrong date.
          if (form.hasWrongDate || currentTarget.reportValidity()) onSubmit();
        }}
      >
        <FormSection
          title="Crédito"
          subtitle="Informe o crédito do fornecedor"
          padding={false}
          rightTitle={
            onDelete && (
              <Button startIcon={<Delete />} disabled={UserStore.adminLogin} onClick={onDelete}>
                Deletar
              </Button>
            )
          }
        >
          <Select
            label="Selecione o tipo de crédito"
            required
            disabled={Boolean(form.loaded)}
            value={form.type}
            onChange={(type) => form.chooseType(type)}
          >
            <MenuItem value="Compra de pontos">Compra de pontos</MenuItem>
            <MenuItem value="Transferência">Ressarcimento fornecedor</MenuItem>
            <MenuItem value="Devolução">Devolução</MenuItem>
          </Select>
          <TextField
            type="number"
            label="Pedido"
            placeholder="Número do pedido"
            disabled={isTransfer}
            {...field("receipt")}
          />
          {withDescription && (
            <TextField
              label="Descrição"
              placeholder="Informe uma descrição"
              slotProps={{ htmlInput: { maxLength: 200 } }}
              {...field("description")}
            />
          )}
          <TextField
            type="number"
            label="Nota"
            placeholder="Número da Nota"
            disabled={isTransfer}
            {...field("invoice")}
          />
          <TextField
            type="number"
            label="Valor"
            placeholder="Informe o valor"
            disabled={form.isAmountLocked}
            {...field("amount")}
          />
          <Stack direction={{ sm: "row" }} sx={{ gap: 2 }}>
            <DateField label="Criação" disabled={isTransfer} {...date("created")} />
            <DateField label="Liberação" {...date("acceptedAt")} />
            <DateField label="Depósito" {...date("depositAt")} />
          </Stack>
        </FormSection>
      </Form>
    </Dialog>
  );
});
