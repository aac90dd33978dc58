import { type TypedText, UserStore, useRouter } from "@trevon/core";
import dayjs from "dayjs";
import { type ComponentProps, useEffect, useRef, useState } from "react";
import { mySalesStore, type Participation, type SaleInputDetail, salesStore } from "stores";
import { useRequest } from "../hooks/useRequest";
import type { Check } from "./proofs";

interface Draft {
  /** When the seller began: on opening a screen, but on typing in a card, which may have been open for days. */
  saleDate?: string;
  inputDetail: SaleInputDetail;
}

interface Options {
  participation?: Participation;
  /** In the card of the campaign, not on a screen of its own. */
  inline?: boolean;
}

const now = () => new Date().toISOString();

/** One sale: what is typed for it, what is wrong with that, and its registration. */
export function useSaleRegistration(campaignId: number, check: Check, { participation, inline }: Options) {
  const router = useRouter();
  const [draft, setDraft] = useState<Draft>({ inputDetail: {}, saleDate: inline ? undefined : now() });
  /** A press that comes before the emptied form is drawn must not send it again. */
  const registered = useRef<Draft>(null);
  const [openSuccess, setOpenSuccess] = useState(false);
  const { send, busy, errorMessage, dismiss } = useRequest(participation?.g("campaign")?.name, {
    key: campaignId,
  });
  /** How often the present details were refused: what is wrong is told only then. */
  const [refusals, setRefusals] = useState(0);
  const form = useRef<HTMLDivElement>(null);
  /** The button loses the focus while it waits. */
  const pressed = useRef<HTMLElement>(null);
  useEffect(() => {
    if (refusals > 0) focusMistake(form.current!);
  }, [refusals]);

  const { saleDate = now(), inputDetail } = draft;
  const proof = check(inputDetail);
  const errorOf = (name: keyof SaleInputDetail) =>
    refusals > 0 && "error" in proof && (proof.field ?? name) === name ? proof.error : undefined;

  const handleChangeDetail = ({ target: { name, value } }: TypedText) => {
    setRefusals(0);
    setDraft(({ saleDate, inputDetail }) => ({
      // What is typed on another day is another sale: yesterday's may count for another target or month.
      saleDate: saleDate && dayjs(saleDate).isSame(dayjs(), "day") ? saleDate : now(),
      inputDetail: { ...inputDetail, [name]: value },
    }));
  };

  /** The sale that a press may go on with; else the form says what is wrong. */
  const checkedSale = () => {
    if (UserStore.adminLogin || busy || registered.current === draft) return;
    if ("error" in proof) return void setRefusals(refusals + 1);
    const { ddd, ...fields } = proof;
    return { quantity: 1, saleDate, inputDetail: { ...inputDetail, ddd }, campaignId, ...fields };
  };

  const handleConfirm = () => {
    const sale = checkedSale();
    if (!sale) return;
    pressed.current = document.activeElement as HTMLElement;
    send(
      async () => {
        await salesStore.register(sale);
        registered.current = draft;
        refreshFigures(participation, inline);
      },
      () => {
        setDraft({ inputDetail: {} });
        setOpenSuccess(true);
      },
      () => selectRefused(form.current),
    );
  };

  /** Sends nothing: the plan migration registers the sale at its end. */
  const handleMigration = () => {
    const sale = checkedSale();
    if (!sale) return;
    salesStore.assign({ saleToMigrate: salesStore.build(sale) });
    router.push(`/migration-products/${campaignId}`);
  };

  const handleSuccess = () => {
    setOpenSuccess(false);
    // A card stands there already: the way back would lead to the same page again.
    if (router.pathname !== "/") router.push("/");
  };

  /** The properties of the text field for one detail. */
  const field = (name: keyof SaleInputDetail & string, htmlInput?: ComponentProps<"input">) => ({
    name,
    value: inputDetail[name] ?? "",
    errorText: errorOf(name),
    autoComplete: "off",
    onChange: handleChangeDetail,
    // What is typed now would belong to no sale.
    slotProps: { input: { readOnly: busy }, htmlInput },
  });

  return {
    form,
    busy,
    field,
    errorOf,
    handleChangeDetail,
    handleConfirm,
    handleMigration,
    outcome: {
      errorMessage,
      dismiss,
      openSuccess,
      handleSuccess,
      /** Unless the next sale has the focus already. */
      returnFocus: (closed: HTMLElement) => {
        const { activeElement, body } = document;
        if (activeElement === body || closed.contains(activeElement)) pressed.current?.focus();
      },
    },
  };
}

export type SaleRegistration = ReturnType<typeof useSaleRegistration>;

/** The seller's own sales, the number in validation and what the card shows follow a new sale. */
export function refreshFigures(participation?: Participation, inline = false) {
  // The sale is registered, even if none of them can be read now.
  Promise.allSettled([
    inline ? salesStore.userSales() : mySalesStore.limit(50).fetch(),
    salesStore.countValidating(),
    // The backend may keep it from participants.
    participation?.fetch({ isOptional: true }),
    participation?.resolveTargetResult && participation.resolveTarget?.(),
    participation?.resolveBudgetResult && participation.resolveBudget?.(),
  ]);
}

/** What a scanner reads next takes the place of the refused text, unless the seller is at another sale already. */
function selectRefused(form: HTMLElement | null) {
  const { activeElement, body } = document;
  if (activeElement !== body && !form?.contains(activeElement)) return;
  // An access key fills a field of several rows.
  const field =
    form?.querySelector<HTMLInputElement>("[name]:focus") ?? form?.querySelector<HTMLInputElement>("[name]");
  field?.focus();
  field?.select();
}

function focusMistake(form: HTMLElement) {
  const mistake = form.querySelector<HTMLElement>('[aria-invalid="true"], button [role="alert"]');
  (mistake?.closest("button") ?? mistake)?.focus();
}
