/*
 * Draws the questions a person answers to approve or reject a sale by hand. The two exported forms
 * keep no answers of their own: they show what the SaleDecision holds and hand every change
 * straight to its set. Questions with options go through Choices, which also decides when the
 * options may take the focus. The approval options come from the subject passed in, while the
 * rejection options are read from statusesStore, whose load is started here. Whether the answers
 * are enough is not checked here: canApprove and canReject of the decision tell that.
 */
import { RadioGroup, Stack, Typography } from "@mui/material";
import { figure, useLoad } from "@trevon/core";
import { Loaded, Radio, TextField } from "draft";
import { observer } from "mobx-react-lite";
import { type ReactNode, useEffect, useId, useRef } from "react";
import { SALE_STATUS, statusesStore } from "stores";
import { needsReason, type SaleDecision, type Subject } from "./SaleDecision";

interface Props {
  decision: SaleDecision;
  /** Stands before each question. */
  bullet?: string;
  /** Lets the choices take the focus as they appear, so that the arrow keys choose at once. */
  autoFocus?: boolean;
}

interface ApprovalProps extends Props {
  subject: Subject;
  /** Why there are none, where that is not for want of products. */
  noProducts?: ReactNode;
}

export const ApprovalFields = observer(function ApprovalFields({
  decision,
  subject,
  bullet = "",
  autoFocus,
  noProducts,
}: ApprovalProps) {
  const choices = subject.products.map(({ id, product, reward }) => ({
    id,
    label: `${product?.name} - ${figure(reward)}`,
  }));
  // The chosen product goes through productOf, since the decision keeps its inputs from sale to
  // sale. With "7" left over from a sale before and products 8 and 9 here, nothing is found, the
  // value becomes "" and no radio is checked.
  return (
    <Stack spacing={2}>
      <Choices
        question={`${bullet}Qual o produto?`}
        choices={choices}
        autoFocus={autoFocus}
        empty={noProducts || "Produtos não identificados."}
        value={decision.productOf(subject) ? decision.productCampaignId : ""}
        onChange={(productCampaignId) => decision.set({ productCampaignId })}
      />
      <Typography variant="subtitle2">{bullet}Qual a quantidade?</Typography>
      <TextField
        label="Quantidade"
        size="small"
        autoComplete="off"
        value={decision.quantity}
        onChange={(quantity: string) => decision.set({ quantity })}
      />
      <Typography variant="subtitle2">{bullet}Qual o motivo?</Typography>
      <TextField
        label="Motivo"
        size="small"
        required={needsReason(subject)}
        value={decision.message}
        onChange={(message: string) => decision.set({ message })}
      />
    </Stack>
  );
});

export const RejectionFields = observer(function RejectionFields({
  decision,
  bullet = "",
  autoFocus,
}: Props) {
  const load = useLoad(() => statusesStore.once(), []);
  // This runs on every render, also while the load is still going, so detailsOf has to give a list
  // at that point too.
  const choices = statusesStore.detailsOf(SALE_STATUS.rejected).map(({ id, description, message }) => ({
    id,
    label: (
      <>
        <b>{description}</b>
        <br />
        {message}
      </>
    ),
  }));
  return (
    <Loaded load={load}>
      <Choices
        question={`${bullet}Qual o detalhe?`}
        choices={choices}
        autoFocus={autoFocus}
        value={decision.detailId}
        onChange={(detailId) => decision.set({ detailId })}
      />
    </Loaded>
  );
});

interface ChoicesProps extends Pick<Props, "autoFocus"> {
  question: string;
  /**
   * The ids are numbers here but strings in value and onChange, because a radio's value is text.
   * SaleDecision compares them as strings and turns them back with Number when it sends.
   */
  choices: { id: number; label: ReactNode }[];
  empty?: ReactNode;
  /**
   * "" stands for no choice.
   */
  value: string;
  onChange: (id: string) => void;
}

function Choices({ question, choices, empty, autoFocus, value, onChange }: ChoicesProps) {
  const id = useId();
  const group = useRef<HTMLDivElement>(null);
  // A ref rather than state, since using up the one chance to take the focus needs no new render.
  const isAwaited = useRef(true);
  const isEmpty = choices.length === 0;
  // A plain flag for the effect to depend on: the choices array is a new one at each render of the
  // forms and would set the effect off every time.
  const takesFocus = autoFocus && !isEmpty;
  useEffect(() => {
    if (!takesFocus || !isAwaited.current) return;
    // Once: they come again with a row that is read again. And late ones come while a reason is typed.
    isAwaited.current = false;
    // The chance is already used up by now, so someone who is typing keeps the focus for good and
    // does not lose it at a later change. A radio is an input as well, so one that has the focus
    // keeps it.
    if (document.activeElement?.matches("input, textarea")) return;
    const find = (selector: string) => group.current?.querySelector<HTMLElement>(selector);
    // The checked radio goes first, so that the arrow keys move on from the present answer and not
    // from the top of the list.
    (find("input:checked") ?? find("input"))?.focus();
  }, [takesFocus]);
  return (
    <RadioGroup
      ref={group}
      aria-labelledby={id}
      value={value}
      onChange={(_, chosen) => onChange(chosen)}
      sx={{
        "& label": { minHeight: 36, mr: 0, ml: -0.75, py: 0.25, gap: 0.5 },
        "& .MuiRadio-root": { p: 0.75 },
        "& .MuiTypography-root": { fontSize: 14 },
      }}
    >
      <Typography id={id} variant="subtitle2" gutterBottom>
        {question}
      </Typography>
      {choices.map(({ id, label }) => (
        <Radio key={id} size="small" value={String(id)} label={label} />
      ))}
      {isEmpty && (
        <Typography variant="body2" component="div" color="textSecondary">
          {empty}
        </Typography>
      )}
    </RadioGroup>
  );
}
