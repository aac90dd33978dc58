/*
 * Lists the participant's sales, each as a pressable card. InfiniteList loads the store; a card
 * combines status icons, texts from saleTexts and an outcome, and hands its sale to resolveModal
 * when pressed. Sales with migration data also draw a block that loads its own activation record,
 * apart from the list.
 */
import { ButtonBase } from "@mui/material";
import { RealmStore, useLoad } from "@trevon/core";
import type { PeriodFilter } from "components/molecules/DateFilter";
import { SaleStatusIcon } from "draft";
import { observer } from "mobx-react-lite";
import { activationsStore, mySalesStore, SALE_STATUS, type Sale } from "stores";
import { InfiniteList } from "./InfiniteList";
import { Points, useRowStyles } from "./row";
import { bodyLines, credited, footerLines, migrationTime } from "./saleTexts";

interface Props extends PeriodFilter {
  /** Opens the details of a sale. */
  resolveModal: (sale: Sale) => void;
}

/**
 * resolveModal is taken out first, so that just the period filter is spread into InfiniteList.
 */
export const SalesHistoryTab = observer(function SalesHistoryTab({ resolveModal, ...filter }: Props) {
  return (
    <InfiniteList
      {...filter}
      store={mySalesStore}
      emptyMessage={
        <>
          <strong>Você ainda não realizou nenhuma venda.</strong>
          <br />
          Faça sua primeira venda e registre na lista de campanhas.
        </>
      }
    >
      {mySalesStore.map(({ id, attributes }) => (
        <SaleHistoryItem key={id} sale={attributes} onOpen={resolveModal} />
      ))}
    </InfiniteList>
  );
});

/**
 * A sale without validations gets one icon from its own status; otherwise there is one icon per
 * validation. The outcome needs at least one validation and a realm that does not hide rewards.
 */
const SaleHistoryItem = observer(function SaleHistoryItem({
  sale,
  onOpen,
}: {
  sale: Sale;
  onOpen: (sale: Sale) => void;
}) {
  const { classes, cx } = useRowStyles();
  const validations = sale.validations ?? [];
  const [first] = validations;
  // Only a lone rejected validation makes the card a rejection. With two validations, one of them
  // rejected, the sale's own status decides whether the points are shown.
  const isRejected = validations.length === 1 && first?.statusId === SALE_STATUS.rejected;
  // Rejection goes before approval: a sale with status 2 whose single validation has status 3
  // shows the reason, not the points. A sale neither rejected nor approved shows nothing.
  const outcome = isRejected ? (
    <div className={cx(classes.right, classes.negative)}>{first.statusDetail?.description}</div>
  ) : (
    sale.statusId === SALE_STATUS.approved && (
      <div className={classes.amount}>
        <Points amount={credited(sale)} />
      </div>
    )
  );
  // The card holds block elements, which are not valid inside a real button. With component="div",
  // ButtonBase adds the button role and the keyboard handling itself.
  return (
    <li className={classes.card}>
      <ButtonBase component="div" className={classes.button} onClick={() => onOpen(sale)}>
        <div className={classes.line}>
          <div className={classes.icons}>
            {!first && <SaleStatusIcon statusId={sale.statusId} />}
            {validations.map((validation) => (
              <SaleStatusIcon
                key={validation.id}
                statusId={validation.statusId}
                validation={validation}
                validations={validations}
              />
            ))}
          </div>
          <div className={classes.texts}>
            <div className={classes.small}>ID: {sale.id}</div>
            {bodyLines(sale).map((line, index) => (
              <div key={index} className={index === 0 ? classes.strong : classes.small}>
                {line}
              </div>
            ))}
          </div>
          {first && !RealmStore.customFlags.hideSaleReward && outcome}
        </div>
        {!!sale.inputDetail?.migration && <Migration sale={sale} />}
        <div className={cx(classes.line, classes.below, classes.small)}>
          {footerLines(sale).map((line) => (
            <span key={line}>{line}</span>
          ))}
        </div>
      </ButtonBase>
    </li>
  );
});

/** How far the phone company has come with the plan that was sold. */
function Migration({ sale: { inputDetail, campaignId } }: { sale: Sale }) {
  const { classes, cx } = useRowStyles();
  // Without an activation id the loader returns undefined and sends no request. The campaign id
  // goes along with the activation id and is a dependency too.
  const id = inputDetail?.activationId;
  const { answer } = useLoad(
    () => (id ? activationsStore.detail(id, campaignId) : undefined),
    [id, campaignId],
  );
  // Draws nothing until there is an answer, so the card appears first and grows when the
  // activation arrives. An answer with no status reads "processando".
  if (!answer) return null;
  return (
    <div className={cx(classes.line, classes.below)}>
      <div className={classes.texts}>
        <div>'Migração' {answer.activationStatus || "processando"}</div>
        <div className={classes.small}>{answer.itgActivationProduct?.name}</div>
      </div>
      <div className={classes.small}>{migrationTime(answer.updated)}</div>
    </div>
  );
}
