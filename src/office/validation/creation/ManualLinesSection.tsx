/*
 * Takes manual payments one at a time through four inputs, or as a list through the paste and
 * sheet dialogs, and shows below them what was added and what was not. The inputs write straight
 * into the shared `manual` object, whose lines and lookups outlast this section, so a user who
 * switches to another source and back finds them again. Adding a line first checks that it is
 * complete, then moves the focus, then starts the lookup, in that order. A refusal comes back
 * either as a dialog or as text in the page, depending on where the focus is by then.
 */
import { Alert, Button, Stack, Typography } from "@mui/material";
import { UserStore } from "@trevon/core";
import { FormSection, MaskNumber } from "components";
import { Switch, TextField, TimedSnackbar } from "draft";
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { onEnter } from "shared/onEnter";
import type { ManualLines } from "./ManualLines";
import { PasteDialog, SheetDialog } from "./ManualLinesDialogs";
import { ManualLinesTable } from "./ManualLinesTable";

interface Props {
  manual: ManualLines;
  /** Tells of lines that were not added; the section may have been left by then. */
  onReport: (message?: string) => void;
  /**
   * The section clears nothing when it is left: the lines stay in `manual`.
   */
  onLeave: () => void;
}

export const ManualLinesSection = observer(function ManualLinesSection({ manual, onReport, onLeave }: Props) {
  const [dialog, setDialog] = useState<"paste" | "sheet" | null>(null);
  const [isIncomplete, setIsIncomplete] = useState(false);
  // Holds the four inputs and the switch, but not the buttons below. `handleAdd` uses it to find
  // the next field and to tell whether the user is still working on lines.
  const inputs = useRef<HTMLDivElement>(null);
  const isLocked = UserStore.adminLogin;

  // The name is both the key in `manual` and the attribute by which `handleAdd` finds the input to
  // focus.
  const field = (name: "cpf" | "cnpj" | "value" | "description") => ({
    name,
    autoComplete: "off",
    value: manual[name],
    onChange: (text: string) => manual.set({ [name]: text }),
  });
  const handleAdd = () => {
    // Also sets false for a complete line, which closes a notice that is still open from the last
    // attempt.
    setIsIncomplete(!manual.isComplete);
    if (!manual.isComplete) return;
    // Must come before `addLine`, which empties the inputs at once: `manual.cpf` would then be
    // empty and the CNPJ field would be chosen every time.
    inputs.current?.querySelector<HTMLElement>(`[name=${manual.cpf ? "cpf" : "cnpj"}]`)?.focus();
    manual.addLine().then((objection) => {
      // Nothing to tell here also covers a line that was refused after the next one was begun:
      // `addLine` has put that one into `missed` itself.
      if (!objection) return;
      // A window would take the keys of whoever has gone on to another field.
      if (inputs.current?.contains(document.activeElement)) onReport(objection);
      else manual.miss(objection);
    });
  };
  // Here Enter adds the line; it must not create the batch. A second one finds the fields empty.
  const handleKey = onEnter(() => {
    // Enter does not pass through the disabled button, so the lock is checked here again. With
    // empty inputs it does nothing, where a click on the button would show the notice on
    // incomplete data.
    if (!isLocked && manual.isBegun) handleAdd();
  });
  const dialogProps = { manual, onClose: () => setDialog(null) };

  // A filled CPF disables the CNPJ field and the other way round, so a line has one payee and `cpf
  // || cnpj` in `addLine` is not ambiguous.
  return (
    <FormSection
      title="Crie os pagamentos"
      subtitle="Um lote será criado com os pagamentos inseridos abaixo."
      rightTitle={<Button onClick={onLeave}>Carga de arquivo</Button>}
    >
      <Stack
        ref={inputs}
        onKeyDown={handleKey}
        sx={{ display: "grid", gridTemplateColumns: "1fr 1fr", gap: 2 }}
      >
        <TextField
          label="CPF"
          placeholder="Qual o CPF do usuário"
          disabled={manual.cnpj !== ""}
          {...field("cpf")}
        />
        <TextField
          label="CNPJ"
          placeholder="Qual o CNPJ do usuário"
          disabled={manual.cpf !== ""}
          {...field("cnpj")}
        />
        <Stack sx={{ gridColumn: "span 2", my: -1 }}>
          <Switch
            label="Remover pontos?"
            checked={manual.removesPoints}
            onChange={(removesPoints) => manual.set({ removesPoints })}
          />
        </Stack>
        <TextField
          label="Valor"
          placeholder="Qual valor deverá ser transferido?"
          mask={MaskNumber}
          {...field("value")}
        />
        <TextField
          label="Descrição"
          placeholder="Adicione uma nota sobre o motivo desse pagamento"
          {...field("description")}
        />
      </Stack>
      <Stack direction="row" sx={{ flexWrap: "wrap", alignItems: "center", gap: 1 }}>
        <Button
          variant="outlined"
          disabled={isLocked}
          // The focus stays where the next line begins.
          onMouseDown={(event) => event.preventDefault()}
          data-once
          onClick={handleAdd}
        >
          Adicionar linha
        </Button>
        <Button disabled={isLocked} onClick={() => setDialog("paste")}>
          Adicionar múltiplas linhas
        </Button>
        <Button disabled={isLocked} onClick={() => setDialog("sheet")}>
          Adicionar múltiplas linhas - Arquivo
        </Button>
        <LineCount manual={manual} />
      </Stack>
      <ManualLinesTable manual={manual} />
      {manual.missed.length > 0 && (
        <Alert severity="error" sx={{ whiteSpace: "pre-wrap", maxHeight: "50vh" }} onClose={manual.dismiss}>
          {manual.missed.join("\n")}
        </Alert>
      )}
      <PasteDialog open={dialog === "paste"} {...dialogProps} />
      <SheetDialog open={dialog === "sheet"} onReport={onReport} {...dialogProps} />
      <TimedSnackbar
        open={isIncomplete}
        message="Informe os dados corretos para pagamento"
        autoHideDuration={3000}
        onClose={() => setIsIncomplete(false)}
      />
    </FormSection>
  );
});

/**
 * An observer of its own, as `lines` and `pending` change with each answer: read here, they redraw
 * this text and not the whole section with its inputs.
 */
const LineCount = observer(function LineCount({ manual: { lines, pending } }: Pick<Props, "manual">) {
  return (
    <Typography variant="body2" color="textSecondary" sx={{ ml: "auto" }}>
      {lines.length > 0 && `${lines.length} ${lines.length === 1 ? "linha" : "linhas"}`}
      {pending > 0 && ` (consultando ${pending}...)`}
    </Typography>
  );
});
