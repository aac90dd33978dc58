/*
 * Shows the transactions of one account in a full-screen window. `StoreStatement` fetches them
 * into the shared `storeTransactionsStore` and, once the load is through, draws an item for each
 * or a message that there are none. The type's operation decides whether an item is a credit or a
 * debit, and with it the word, the sign and the colour.
 */
import { figure, useLoad } from "@trevon/core";
import dayjs from "dayjs";
import CustomRealmOptions from "draft/atoms/CustomRealmOptions";
import TransactionTypeIcon from "draft/icons/TransactionTypeIcon";
import Loaded from "draft/molecules/Loaded";
import { observer } from "mobx-react-lite";
import { storeTransactionsStore, type Transaction } from "stores";
import { makeStyles } from "tss-react/mui";
import EmptyMessage from "../EmptyMessage";
import { StoreWindow } from "./StoreWindow";

interface Props {
  accountId: number;
  open: boolean;
  onClose: () => void;
}

/** What came into the account of the store, and what left it. */
export const StoreStatementDialog = ({ accountId, ...others }: Props) => (
  <StoreWindow title="Extrato" {...others}>
    <StoreStatement accountId={accountId} />
  </StoreWindow>
);

/**
 * A component of its own, so that the load belongs to the content of the window and not to the
 * dialog, which its parent draws even while it is closed.
 */
const StoreStatement = observer(function StoreStatement({ accountId }: { accountId: number }) {
  // Another account loads anew. The store is shared, so the last function empties it, lest the
  // rows of one account stand under the next.
  const statement = useLoad(
    () => storeTransactionsStore.fetch({ data: { accountId } }),
    [accountId],
    () => storeTransactionsStore.clean(),
  );
  return (
    <Loaded load={statement}>
      {storeTransactionsStore.isEmpty ? (
        <EmptyMessage content={<strong>Você ainda não realizou nenhuma transação.</strong>} />
      ) : (
        storeTransactionsStore.map(({ attributes }) => (
          <StoreTransactionItem key={attributes.id} transaction={attributes} />
        ))
      )}
    </Loaded>
  );
});

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "flex",
    alignItems: "center",
    gap: theme.spacing(1.5),
    marginBottom: theme.spacing(1),
    padding: theme.spacing(1.5),
    border: `1px solid ${theme.palette.divider}`,
    borderRadius: theme.shape.borderRadius,
    fontSize: 14,
  },
  texts: { flex: 1, minWidth: 0 },
  kind: { fontWeight: 700 },
  small: { fontSize: 12, color: theme.palette.text.secondary },
  right: { textAlign: "right", whiteSpace: "nowrap", fontVariantNumeric: "tabular-nums" },
  amount: { fontSize: 16, fontWeight: 700 },
  debit: { color: theme.palette.error.dark },
}));

function StoreTransactionItem({ transaction }: { transaction: Transaction }) {
  const { classes, cx } = useStyles();
  // An undefined balance is shown as 0.
  const { amount, balance = 0, created, transactionType } = transaction;
  // The conversion lets 1 and "1" both count as credit. A missing type gives NaN, which equals
  // nothing, so the item is drawn as a debit with a minus.
  const isCredit = Number(transactionType?.operation) === 1;
  return (
    <div className={classes.root}>
      <TransactionTypeIcon transactionType={transactionType} />
      <div className={classes.texts}>
        <div className={classes.kind}>{isCredit ? "Entrada" : "Saída"}</div>
        <div>{transactionType?.description}</div>
        <div className={classes.small}>Saldo: {withName(balance)}</div>
      </div>
      <div className={classes.right}>
        <div className={classes.small}>{dayjs(created).format("DD/MM")}</div>
        <div className={cx(classes.amount, !isCredit && classes.debit)}>
          {isCredit ? "+" : "-"}
          {withName(amount)}
        </div>
      </div>
    </div>
  );
}

function withName(amount: number) {
  // The plural comes first in the pair. Only an amount of exactly 1 takes the singular; 0, 0.5 and
  // 2 take the plural.
  const [plural, singular] = CustomRealmOptions.walletShortName();
  return `${figure(amount)} ${amount === 1 ? singular : plural}`;
}
