import { Box, Button, Divider, Stack, Typography } from "@mui/material";
import { Form, failureMessage, UserStore } from "@trevon/core";
import { BusyButton, RetryAlert, TextField, type useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useEffect, useRef, useState } from "react";
import { type SaleModel, validationsStore } from "stores";
import { ApprovalFields, RejectionFields } from "../decision/DecisionFields";
import type { Subject } from "../decision/SaleDecision";
import type { SalesWork, WorkAction } from "./SalesWork";

interface Props {
  work: SalesWork;
  sale: SaleModel;
  action: ReturnType<typeof useAction>;
}

const ACTIONS: [WorkAction, string][] = [
  ["approve", "Aprovar"],
  ["reject", "Rejeitar"],
  ["revalidate", "Revalidar"],
];

/** The chosen sale, and what can be done with it by hand. */
export const SalePanel = observer(function SalePanel(props: Props) {
  const { subject } = props.work;
  return (
    <Box
      component="aside"
      // Read aloud as the focus enters: the panel of the next sale is a new one.
      aria-label={`Venda ${props.sale.id}`}
      sx={{
        flex: "0 0 300px",
        // As high as the list beside it: the page does not grow with what the panel holds.
        contain: "size",
        p: 2,
        pb: 0,
        overflowY: "auto",
        scrollPaddingBottom: 80,
        borderLeft: 1,
        borderColor: "divider",
      }}
    >
      {subject ? (
        <Decision {...props} subject={subject} />
      ) : (
        <Typography variant="subtitle1" component="h2">
          Para validar essa venda crie um lote primeiro
        </Typography>
      )}
    </Box>
  );
});

const Decision = observer(function Decision({ work, sale, subject, action }: Props & { subject: Subject }) {
  const { decision } = work;
  const city = sale.g("store.contactData.city");
  const { busy, errorMessage } = sale.productsLoad;
  const noProducts = errorMessage ? (
    <RetryAlert
      message={errorMessage}
      onRetry={() => sale.loadProducts()}
      sx={{ flexWrap: "wrap", "& .MuiAlert-message": { flex: "1 1 70%" } }}
    />
  ) : (
    busy && "Carregando..."
  );
  // Before a press for this sale, the choices of the last one stand here, and an arrow key would change them.
  const [isPressed, setPressed] = useState(false);
  const firstButton = useRef<HTMLButtonElement>(null);
  // The focus begins at a button that sends nothing: an Enter that was meant for the last sale must not decide this one.
  // Who pages or searches until the sale is back in the list goes on there.
  useEffect(() => {
    if (document.activeElement?.matches("body, tbody *")) firstButton.current?.focus();
  }, []);

  const isTaken = sale.isWriting || validationsStore.isWriting(String(subject.validation.id));

  const handleConfirm = () => {
    if (!work.action || (work.action === "reject" && !decision.canReject)) return;
    if (work.action === "approve" && !decision.canApprove(subject)) {
      return action.tell({ title: "Atenção!", message: "Preencha as informações corretamente" });
    }
    action.run({
      send: async () => {
        await work.send(subject);
        await work.moveOn();
      },
      ...(work.action === "revalidate" && {
        // Below the field, unless the sale has left the list meanwhile.
        failure: () => !work.workingSale && { title: `Venda ${sale.id}` },
        onFailure: (reason) => work.set({ error: failureMessage(reason) }),
      }),
      // The decision may have arrived. The panel closes, and the grid shows whether it did.
      onUnanswered: () => work.select(),
    });
  };
  return (
    <Form noValidate onSubmit={handleConfirm}>
      <Typography variant="h6" component="h2">
        ID {sale.id}
      </Typography>
      {city && (
        <Typography variant="body2" color="textSecondary">
          {city.name} - {city.state?.name}
        </Typography>
      )}
      <Divider sx={{ my: 1.5 }} />
      <Stack direction="row" sx={{ flexWrap: "wrap", gap: 1, mb: 2 }}>
        {ACTIONS.map(([name, label], i) => (
          <Button
            key={name}
            ref={i === 0 ? firstButton : undefined}
            variant="outlined"
            aria-pressed={work.action === name}
            onClick={() => {
              if (action.isSending) return;
              setPressed(true);
              work.set({ action: name });
            }}
            sx={{
              flex: "1 0 40%",
              "&[aria-pressed=true]": { bgcolor: "secondary.transparency", fontWeight: 700, borderWidth: 2 },
            }}
          >
            {label}
          </Button>
        ))}
      </Stack>
      {work.action === "approve" && (
        <ApprovalFields
          decision={decision}
          subject={subject}
          bullet="- "
          autoFocus={isPressed}
          noProducts={noProducts}
        />
      )}
      {work.action === "reject" && <RejectionFields decision={decision} bullet="- " autoFocus={isPressed} />}
      {work.action === "revalidate" && (
        <Stack spacing={2}>
          <Typography variant="subtitle2">- Ajustar input</Typography>
          <TextField
            label="Input da venda"
            multiline
            autoFocus={isPressed}
            value={work.input}
            onChange={(input: string) => work.set({ input })}
            error={Boolean(work.error)}
            helperText={work.error}
          />
        </Stack>
      )}
      {work.action && (
        <Box
          sx={{
            position: "sticky",
            bottom: 0,
            zIndex: 1,
            display: "flex",
            py: 2,
            bgcolor: "background.paper",
          }}
        >
          <BusyButton
            type="submit"
            variant="contained"
            busy={action.busy || isTaken}
            disabled={UserStore.adminLogin}
          >
            Confirmar
          </BusyButton>
        </Box>
      )}
    </Form>
  );
});
