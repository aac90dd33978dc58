/*
 * Shows what a batch pays with, the dates of its confirmation and rejection, and a button to
 * decide on it. The button opens a menu, a choice there closes the menu and asks for confirmation,
 * and the decision is then sent through the batch. After a success onDecided tells the parent,
 * which holds the batch and can fetch it again.
 */
import { Box, Menu, MenuItem, Stack, Typography } from "@mui/material";
import { DateTimeFormatter, ResourceLoader, UserStore } from "@trevon/core";
import { FormSection } from "components";
import { Button, CustomRealmOptions, StdPicture, useAction, WalletIcon } from "draft";
import { useState } from "react";
import type { ManualPaymentBatchModel } from "stores";

/**
 * The menu is drawn from this list, and accepted is the very value that is sent. The labels serve
 * as keys too, so they must differ.
 */
const DECISIONS = [
  {
    accepted: true,
    label: "Sim, esse pagamento pode ser feito.",
    question: { title: "Confirmar pagamento?", message: "O pagamento é válido e poderá ser realizado" },
  },
  {
    accepted: false,
    label: "Não, impedir que seja realizado",
    question: { title: "Rejeitar pagamento?", message: "O pagamento rejeitado não será realizado" },
  },
];

interface Props {
  batch: ManualPaymentBatchModel;
  /**
   * Called only after a decision has succeeded, not when the question is cancelled.
   */
  onDecided: () => void;
}

/** What a batch pays with, and whether it may. */
export function BatchAuthorization({ batch, onDecided }: Props) {
  const { id, description, award, acceptedDate, declinedDate } = batch.attributes;
  // One action serves both decisions: its busy state locks the button, and its dialogs must be
  // rendered below for the question to appear.
  const action = useAction();
  // The element that the menu hangs on; null means closed, so no separate flag can disagree with
  // it.
  const [anchor, setAnchor] = useState<Element | null>(null);

  const handleDecision = ({ accepted, question }: (typeof DECISIONS)[number]) => {
    // The menu closes first, so that it does not stay open behind the question.
    setAnchor(null);
    action.run({
      question: { ...question, disagreeButtonMessage: "Cancelar" },
      // Given as a function, so nothing is sent at the click on the menu item itself.
      send: () => batch.adminValidation(accepted),
      onSuccess: onDecided,
    });
  };

  return (
    <FormSection title={description ? `${id} - ${description}` : id}>
      <Box sx={{ display: "grid", gap: 2, gridTemplateColumns: { sm: "1fr 1fr" } }}>
        <Stack direction="row" spacing={2} sx={{ alignItems: "center" }}>
          {award ? (
            <StdPicture
              src={ResourceLoader.load(award.picture)}
              alt="imagem"
              width={64}
              height={64}
              style={{ objectFit: "contain" }}
            />
          ) : (
            <WalletIcon size={64} />
          )}
          <Typography sx={{ fontWeight: 500 }}>
            {award ? award.name : CustomRealmOptions.walletName()[0]}
          </Typography>
        </Stack>
        <Stack spacing={1}>
          <Button
            color="primary"
            aria-haspopup="menu"
            disabled={action.busy || UserStore.adminLogin}
            onClick={({ currentTarget }) => setAnchor(currentTarget)}
          >
            Autorizar pagamento?
          </Button>
          <Typography variant="body2">
            Data confirmação: <b>{DateTimeFormatter(acceptedDate)}</b>
          </Typography>
          <Typography variant="body2">
            Data rejeição: <b>{DateTimeFormatter(declinedDate)}</b>
          </Typography>
        </Stack>
      </Box>
      <Menu open={anchor !== null} anchorEl={anchor} onClose={() => setAnchor(null)}>
        {DECISIONS.map((decision) => (
          <MenuItem key={decision.label} onClick={() => handleDecision(decision)}>
            {decision.label}
          </MenuItem>
        ))}
      </Menu>
      {action.dialogs}
    </FormSection>
  );
}
