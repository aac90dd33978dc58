/*
 * Lists the participant's point transactions with the balance after each. In one realm the reasons
 * for the credits are loaded first and looked up by transaction id while the rows are drawn. The
 * list itself is mounted only after that step, so its first page is requested later than the
 * reasons.
 */
import { UserStore, useLoad } from "@trevon/core";
import type { PeriodFilter } from "components/molecules/DateFilter";
import dayjs from "dayjs";
import { TransactionTypeIcon } from "draft";
import { observer } from "mobx-react-lite";
import { myTransactionsStore, type Transaction, validationsStore } from "stores";
import { InfiniteList, RowSkeletons } from "./InfiniteList";
import { Points, useRowStyles } from "./row";

export const StatementTab = observer(function StatementTab(filter: PeriodFilter) {
  // Both are undefined while nobody is logged in, in which case no reasons are requested.
  const { id, realm } = UserStore.logged ?? {};
  // One realm says for each credit what it was paid for.
  const reasons = useLoad(
    () => (id && realm === "vek" ? validationsStore.creditReasons(id) : undefined),
    [id, realm],
  );
  // Waits for success or failure alike. If the reasons cannot be loaded, the statement still
  // appears, just without them.
  if (!reasons.loaded && !reasons.errorMessage) return <RowSkeletons />;
  // Within the map below, id is the transaction's and hides the user's id from above; the reasons
  // are keyed by the former.
  return (
    <InfiniteList
      {...filter}
      store={myTransactionsStore}
      emptyMessage={<strong>Você ainda não realizou nenhuma transação.</strong>}
    >
      {myTransactionsStore.map(({ id, attributes }) => (
        <StatementItem key={id} transaction={attributes} reason={reasons.answer?.get(id)} />
      ))}
    </InfiniteList>
  );
});

const StatementItem = observer(function StatementItem({
  transaction,
  reason,
}: {
  transaction: Transaction;
  reason?: string | null;
}) {
  const { classes, cx } = useRowStyles();
  const { amount, balance, created, transactionType: type } = transaction;
  // The operation may arrive as a number or as text, so "-1" and -1 must compare alike. The amount
  // itself carries no sign: amount 9 with operation "-1" is drawn as "-9".
  const operation = Number(type?.operation);
  const isDebit = operation === -1;
  return (
    <li className={cx(classes.card, classes.line)}>
      <TransactionTypeIcon transactionType={type} />
      <div className={classes.texts}>
        <div className={classes.small}>{operation === 1 ? "Entrada" : "Saída"}</div>
        <div className={classes.strong}>{type?.description}</div>
        {reason && <div>{reason}</div>}
        <div className={classes.small}>
          Saldo: <Points amount={balance} />
        </div>
      </div>
      <div className={classes.right}>
        <div className={classes.small}>{dayjs(created).format("DD/MM")}</div>
        <div className={cx(classes.amount, isDebit && classes.negative)}>
          {isDebit ? "-" : "+"}
          <Points amount={amount} />
        </div>
      </div>
    </li>
  );
});
