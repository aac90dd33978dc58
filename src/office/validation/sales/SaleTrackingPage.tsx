/*
 * Loads one sale with its checkpoints, lays it out as cards and lets the user decide on or pay its
 * validations. `SaleTrackingPage` owns the load and passes its `reload` down, so that a decision
 * or payment is followed by fresh data in all cards. `Validations` builds the menu of each
 * validation card: the verdicts open a shared dialog, while a payment runs through `useAction` and
 * `validationsStore`.
 */
import { Divider, MenuItem } from "@mui/material";
import { failureMessage, type ScreenProps, UserStore, useLoad } from "@trevon/core";
import { ModalBusy } from "components";
import { Loaded, MenuButton, useAction } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type Sale, statusesStore, validationsStore } from "stores";
import { Cards } from "../cards";
import { DecisionDialog, type Verdict } from "./DecisionDialog";
import { InvoiceCard } from "./InvoiceCard";
import { AcceptanceCard, CampaignCard, ProductCard, SaleCard, StoreCard } from "./SaleCards";
import { trackSale } from "./tracking";
import { phaseOf, ValidationCard } from "./ValidationCard";

/**
 * Both the text of the question and the mark by which the failure handlers below recognise this
 * case, so all of them must use this one constant.
 */
const NO_BALANCE = "Fornecedor com saldo insuficiente.";

/** Everything that is known about one sale, whatever the current company. */
export function SaleTrackingPage({ match }: ScreenProps) {
  const { id = "" } = match.params;
  const load = useLoad(() => trackSale(id), [id]);
  // Only `load` is handed to `Loaded`, so the cards do not wait for the statuses.
  useLoad(() => statusesStore.once(), []);
  return (
    <Loaded load={load}>
      {({ sale, checkpoints }) => (
        <Cards>
          <SaleCard sale={sale} />
          <CampaignCard sale={sale} />
          <AcceptanceCard sale={sale} />
          <StoreCard sale={sale} checkpoints={checkpoints} />
          {sale.productCampaign && <ProductCard line={sale.productCampaign} boostId={sale.productBoostId} />}
          <Validations sale={sale} reload={load.reload} />
          {sale.invoices?.map((invoice) => (
            <InvoiceCard key={invoice.id} invoice={invoice} />
          ))}
        </Cards>
      )}
    </Loaded>
  );
}

/** A payment is that of its card; a decision is always on the first validation. */
const Validations = observer(function Validations({
  sale,
  reload,
}: {
  sale: Sale;
  reload: () => Promise<void>;
}) {
  const action = useAction();
  const [verdict, setVerdict] = useState<Verdict | null>(null);
  const { validations, campaign } = sale;
  const first = validations?.[0];
  // Stands after the hooks, which React must meet in the same order on each render.
  if (!first) return null;

  // Runs in up to two passes. The first asks nothing and checks the budget; if that falls short,
  // `onFailure` calls `pay` again with `anyway`, which puts the question first and then skips the
  // check.
  const pay = (id: number, anyway = false): void =>
    action.run({
      question: anyway
        ? { message: `${NO_BALANCE} Deseja pagar mesmo assim?`, agreeButtonFocused: false }
        : undefined,
      // Check and payment form one write under the validation's id, so `isWriting` covers the wait
      // for the budget too. The state lives in the store and therefore outlasts this component.
      send: () =>
        validationsStore.asOneWrite(String(id), async () => {
          if (!anyway && !(await validationsStore.checkBudget(id))) throw new Error(NO_BALANCE);
          return validationsStore.pay(id);
        }),
      // An empty string, or no answer at all, falls through to the fixed message; an object is
      // shown as JSON.
      success: (answer) => ({
        message:
          (typeof answer === "string" ? answer : JSON.stringify(answer)) || "Validação paga com sucesso!",
      }),
      // Lack of balance shows no error here, since the question of the second pass takes its
      // place.
      failure: (message) => message !== NO_BALANCE && { message: `Erro ao pagar ${message}` },
      onFailure: (reason) => failureMessage(reason) === NO_BALANCE && pay(id, true),
      onSuccess: reload,
    });

  // A write on one validation disables the menu items of all validations of this sale.
  const isWriting = validations.some(({ id }) => validationsStore.isWriting(String(id)));
  const menu = (id: number) => (
    <MenuButton>
      {(close) => {
        const item = (label: string, act: () => void) => (
          <MenuItem
            key={label}
            disabled={isWriting || UserStore.adminLogin}
            onClick={() => {
              close();
              act();
            }}
          >
            {label}
          </MenuItem>
        );
        return [
          item("Aprovar", () => setVerdict("approve")),
          item("Reprovar", () => setVerdict("reject")),
          <Divider key="divider" />,
          item("Pagar", () => pay(id)),
        ];
      }}
    </MenuButton>
  );
  return (
    <>
      {validations.map((validation) => (
        <ValidationCard key={validation.id} validation={validation} menu={menu(validation.id)} />
      ))}
      <DecisionDialog
        verdict={verdict}
        subject={{ validation: first, products: campaign?.productCampaigns ?? [] }}
        phase={validations.length > 1 ? phaseOf(first) : undefined}
        onClose={() => setVerdict(null)}
        onDecided={reload}
      />
      <ModalBusy busy={action.isSending} />
      {action.dialogs}
    </>
  );
});
