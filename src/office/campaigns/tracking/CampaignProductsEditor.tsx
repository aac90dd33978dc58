/*
 * Shows the product lines of a campaign and sends what is done to them. ProductLine asks for
 * dialogs through setDialog, while its deletions go straight into the ProductLineEdits shared by
 * the lines. Confirmed replacements are collected there too, until the pending buttons submit
 * them. Additions pass through send, which runs the request and turns its result into the one
 * outcome of the snackbar. Products and rewards can be added only while nothing is pending,
 * because the campaign is read again and the edits are cleared afterwards.
 */
import Add from "@mui/icons-material/Add";
import Rocket from "@mui/icons-material/RocketLaunchOutlined";
import { Button, Stack } from "@mui/material";
import { detailsOf } from "@trevon/core";
import { FormSection } from "components";
import { observer } from "mobx-react-lite";
import { type ReactNode, useMemo, useState } from "react";
import { resultText } from "shared/format/resultText";
import { useRequest } from "shared/hooks/useRequest";
import { isMaster } from "shared/roles";
import { productCampaignsStore } from "stores";
import { BoosterDialog } from "./BoosterDialog";
import { ProductLine, type ProductsDialog } from "./ProductLine";
import { ProductLineEdits } from "./ProductLineEdits";
import { type BlockProps, OutcomeSnackbar, PendingButtons } from "./pendingEdits";
import { ProductChangeDialog, ProductCreationDialog, RewardDialog } from "./rewardDialogs";

interface Outcome {
  message: ReactNode;
  /**
   * An "error" does more than colour the message: it disables the pending buttons, and closing it
   * reads the campaign again. A "warning" leaves the edits alone.
   */
  severity: "success" | "warning" | "error";
}

const INVALID_CONFIG = 'Há um erro no targetConfig, escreva no formato { "atributo": valor }';

function serverError(failure: unknown): Outcome {
  const { code, message } = detailsOf(failure);
  // For a blocked deletion this is false, which React renders as nothing, so the message of the
  // failure stands alone.
  const unexpected = code !== "BLOCKED_DELETION" && (
    <div>Houve um erro inesperado, a página será recarregada</div>
  );
  return {
    severity: "error",
    message: (
      <>
        {unexpected}
        {message}
      </>
    ),
  };
}

/** Changes and deletions wait for "Salvar Alterações"; what is created is sent at once. */
export const CampaignProductsEditor = observer(function CampaignProductsEditor({
  campaign,
  handleInitCampaign,
}: BlockProps) {
  // Bound to the campaign object: when the same object is renewed with stored values the edits
  // survive, whereas another object starts without any.
  const edits = useMemo(() => new ProductLineEdits(campaign), [campaign]);
  const request = useRequest();
  // Holds the arguments of the dialog along with its kind. Dialogs are mounted only while their
  // kind is set, so their fields start afresh at each opening.
  const [dialog, setDialog] = useState<ProductsDialog | null>(null);
  const [outcome, setOutcome] = useState<Outcome | null>(null);
  const companyId = campaign.g("companyId");
  const onClose = () => setDialog(null);
  // The campaign is read again with what is added: a deletion that was pending would be gone, and its replacement not.
  const cannotAdd = request.busy || !edits.disabledButton;

  /** The operation gives the message about its success. */
  const send = (operation: () => Promise<string>) =>
    request.send(() => {
      // The next message would close with this one.
      setOutcome(null);
      // The operation resolves to the success text, so it must finish its own follow-up work, such
      // as closing a dialog, before it returns.
      return operation().then(
        (answer) => setOutcome({ message: resultText(answer), severity: "success" }),
        (failure) => {
          setOutcome(serverError(failure));
          // What may have been created shows behind the dialog, which must not offer it again.
          if (detailsOf(failure).unanswered) onClose();
          // Thrown on after the message is set, so that the request still ends as failed and not
          // as a success.
          throw failure;
        },
      );
    });
  const create = (operation: () => Promise<string>) =>
    send(async () => {
      // A rejection here skips the steps below: the dialog stays open with what was typed, unless
      // send closes it because no answer came.
      const message = await operation();
      await handleInitCampaign();
      // Comes after the reading, so that the lines fall back to a record that already holds the
      // addition.
      edits.handleUndo();
      onClose();
      return message;
    });
  // Edits that failed stay visible until the message is closed. Only then is the campaign read
  // again, and the edits are dropped once that has finished, so the old lines do not flash up in
  // between.
  const handleSnackbarClose = () => {
    // A part of a refused edit may have been carried out.
    if (outcome?.severity === "error") handleInitCampaign().then(edits.handleUndo);
    setOutcome(null);
  };

  const shared = {
    busy: request.busy,
    isPressed: request.isPressed,
    onClose,
    // The dialog stays open with its text, since onConfirm has not been called yet.
    onInvalidConfig: () => setOutcome({ message: INVALID_CONFIG, severity: "warning" }),
  };
  return (
    <FormSection
      title="Produtos"
      subtitle="Cada reward vale para todas as campanhas com a mesma distribuição"
      rightTitle={
        <Stack direction="row" spacing={1} sx={{ whiteSpace: "nowrap" }}>
          <Button startIcon={<Add />} disabled={cannotAdd} onClick={() => setDialog({ kind: "addProduct" })}>
            Adicionar
          </Button>
          <Button
            startIcon={<Rocket />}
            disabled={cannotAdd}
            onClick={() => setDialog({ kind: "booster", productCampaignIds: edits.selectedProducts })}
          >
            Cadastrar acelerador
          </Button>
        </Stack>
      }
    >
      {edits.productCampaigns.map((line) => (
        <ProductLine key={line.id} line={line} edits={edits} cannotAdd={cannotAdd} onOpen={setDialog} />
      ))}
      {isMaster() && (
        <PendingButtons
          disabled={edits.disabledButton || outcome?.severity === "error"}
          busy={request.busy}
          isSending={request.isSending}
          onUndo={edits.handleUndo}
          onSubmit={() => send(() => edits.submitCampaignProductsEdition())}
        />
      )}
      {dialog?.kind === "addProduct" && (
        <ProductCreationDialog
          {...shared}
          companyId={companyId}
          onConfirm={(product, reward) =>
            create(() => productCampaignsStore.customCreate(product, reward, companyId, campaign.id))
          }
        />
      )}
      {dialog?.kind === "addReward" && (
        <RewardDialog
          {...shared}
          title="Adicione um novo reward ao produto"
          rewardLabel="Valor"
          onConfirm={(reward) =>
            create(() => productCampaignsStore.addReward(reward, dialog.rewardDistributionId))
          }
        />
      )}
      {dialog?.kind === "changeReward" && (
        <RewardDialog
          {...shared}
          title="Altere os detalhes do reward do produto"
          rewardLabel="Valor novo"
          detail={dialog.detail}
          onConfirm={(reward) => {
            // The typed values go over the stored detail, whose id must survive because the edits
            // find the detail by it: { id: 7, reward: 50 } with a new reward of 80 gives { id: 7,
            // reward: 80 }.
            edits.handleRewardChange({ ...dialog.detail, ...reward });
            onClose();
          }}
        />
      )}
      {dialog?.kind === "changeProduct" && (
        <ProductChangeDialog
          companyId={companyId}
          product={dialog.line.product}
          onClose={onClose}
          onConfirm={(product) => {
            // Nothing is sent here. A second replacement for the same line takes the place of the
            // first in the pending changes.
            edits.handleProductChange(dialog.line.id, product);
            onClose();
          }}
        />
      )}
      {dialog?.kind === "booster" && (
        <BoosterDialog
          busy={request.busy}
          isPressed={request.isPressed}
          productCampaignIds={dialog.productCampaignIds}
          onClose={onClose}
          onConfirm={(booster) =>
            send(async () => {
              // When this is refused, the ticks and the dialog remain, so the same products can be
              // tried again.
              await productCampaignsStore.addBooster(booster);
              // The next one is for other products.
              edits.untick();
              onClose();
              return "Booster criado com sucesso!";
            })
          }
        />
      )}
      <OutcomeSnackbar {...outcome} open={outcome !== null} onClose={handleSnackbarClose} />
    </FormSection>
  );
});
