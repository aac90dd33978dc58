/*
 * Loads the employees of a store together with its current balance, lets the manager set an amount
 * for each, and sends the amounts as one transfer. The amounts live in `storesStore.shares` as
 * centavos by user id; receivers, sum and remaining balance are worked out from them at each
 * render. A click on a row opens `AmountDialog`, which writes one share, while the button above
 * the table replaces them all. The footer's button opens a question with a summary, and only its
 * agreement sends the transfer.
 */
import Edit from "@mui/icons-material/EditOutlined";
import ReceiptLong from "@mui/icons-material/ReceiptLong";
import { Button, IconButton, Table, TableBody, TableCell, TableHead, TableRow } from "@mui/material";
import { CpfFormatter, detailsOf, figure, UserStore, useLoad } from "@trevon/core";
import RestingFields from "components/atoms/RestingFields";
import CustomRealmOptions from "draft/atoms/CustomRealmOptions";
import useAction from "draft/hooks/useAction";
import FooterBar from "draft/molecules/FooterBar";
import Loaded from "draft/molecules/Loaded";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { sumOf } from "shared/sumOf";
import { type StoreUser, storesStore } from "stores";
import { makeStyles } from "tss-react/mui";
import type { StoreManager } from ".";
import { AmountDialog } from "./AmountDialog";
import { StorePoints } from "./StorePoints";
import { StoreStatementDialog } from "./StoreStatementDialog";
import { centavos, type Shares, splitEqually } from "./shares";

interface Props {
  storeManager: StoreManager;
  /**
   * Stands among the dependencies of the load below, so it must keep its identity between renders,
   * or the load would start over each time.
   */
  readBalance: () => Promise<void>;
  /**
   * Called only after a transfer that was answered with success, once the shares are emptied.
   */
  onDistributed: () => void;
}

const useStyles = makeStyles()((theme) => ({
  balance: { display: "flex", alignItems: "center", fontSize: 24, fontWeight: 700 },
  statement: { marginLeft: "auto" },
  text: { margin: theme.spacing(2, 0), fontSize: 14, color: theme.palette.text.secondary },
  table: {
    marginTop: theme.spacing(2),
    "& td, & th": { padding: theme.spacing(1, 0.5) },
    "& tbody tr": { cursor: "pointer" },
  },
  cpf: { whiteSpace: "nowrap" },
  sum: { fontSize: 24, fontWeight: 700 },
}));

/** Gives the employees parts of the store's balance, all of them in one transfer. */
export default observer(function BalanceDistribution({ storeManager, readBalance, onDistributed }: Props) {
  const { classes } = useStyles();
  // The employee whose amount is being entered; null while no such dialog is open.
  const [edited, setEdited] = useState<StoreUser | null>(null);
  const [reading, setReading] = useState(false);
  const action = useAction("Distribuição de saldo");

  const { id: storeId, accountId } = storeManager;
  const realm = UserStore.logged!.realm;
  // The balance is read anew along with the list, and if either request fails the whole load
  // fails. The last function resets the list only and leaves the shares, so amounts entered before
  // this component was taken away are there when it is drawn again.
  const employees = useLoad(
    () => Promise.all([storesStore.listUsers(storeId, realm), readBalance()]),
    [storeId, realm, readBalance],
    () => storesStore.assign({ usersResult: null }),
  );
  const { shares, usersResult } = storesStore;
  // Replaces the whole map, so a caller that changes one share has to spread the others in.
  const setShares = (shares: Shares) => storesStore.assign({ shares });
  const users = usersResult ?? [];
  // Drops users whose share is missing or zero. A share whose user is not in the list counts
  // neither for the sum nor for the transfer.
  const receivers = users.filter(({ id }) => shares[id]);
  const balance = centavos(storeManager.account?.currentBalance ?? 0);
  const sum = sumOf(receivers, ({ id }) => shares[id]);
  // Asked of the store and not of `action`, so it does not depend on which drawing of this
  // component began the transfer. It rests the fields, which keeps the shares from changing under
  // way.
  const isSending = storesStore.isWriting("transfer");

  const handleConfirm = () => {
    // The transfer takes points, not centavos: 100050 goes out as 1000.5. The `accountId` in here
    // is the employee's and hides the store's, which `send` passes beside the list.
    const shared = receivers.map(({ id, name, cpf, accountId }) => ({
      ...{ id, name, cpf, accountId },
      value: shares[id]! / 100,
    }));
    // The question also opens when nothing can be sent. The summary then gives the reason, and the
    // agreeing button is locked for a sum of zero, a sum above the balance or an administrator's
    // login.
    action.run({
      question: {
        title: "Atenção",
        agreeButtonMessage: "Confirmar",
        disagreeButtonMessage: "Cancelar",
        agreeButtonDisabled: sum === 0 || sum > balance || UserStore.adminLogin,
        children: summary(),
      },
      send: async () => {
        // The shares are emptied only after this has resolved. A plain failure skips the lines
        // below and keeps the amounts for another try; one that was left unanswered empties them
        // in `onFailure`, since the transfer may have gone through and must not be sent twice.
        await storesStore.transfer({ accountId, storeId, realm, users: shared });
        // Not in `onSuccess`: this window stays when the page behind it changes.
        setShares({});
        onDistributed();
      },
      failure: { message: "Não foi possível distribuir o saldo. Tente novamente." },
      // Not in `onUnanswered`, which waits until somebody here has read it.
      onFailure: (reason) => detailsOf(reason).unanswered && setShares({}),
    });
  };
  const summary = () => {
    if (sum > balance) return "Sua empresa não tem saldo suficiente para realizar esta operação.";
    if (sum === 0) {
      return `Não foram selecionados valores a serem transferidos. Por favor distribua os ${CustomRealmOptions.walletName()[0]!.toLowerCase()} antes de confirmar a operação.`;
    }
    // With a balance of 3000 and shares of 1000.5 and 1999.5, the last line announces a remaining
    // balance of 0. Somebody without a name is listed by CPF.
    return (
      <>
        Você distribuirá
        <div className={classes.sum}>
          <StorePoints value={sum / 100} />
        </div>
        {receivers.map(({ id, name, cpf }) => (
          <div key={id}>
            {figure(shares[id]! / 100)} para {name?.trim().split(" ")[0] || CpfFormatter(cpf)}
          </div>
        ))}
        <p>Ao confirmar esta ação o saldo de sua empresa será de {figure((balance - sum) / 100)}</p>
      </>
    );
  };

  return (
    <>
      Saldo disponível em sua empresa:
      <div className={classes.balance}>
        <StorePoints value={balance / 100} />
        <Button endIcon={<ReceiptLong />} className={classes.statement} onClick={() => setReading(true)}>
          Extrato
        </Button>
      </div>
      <p className={classes.text}>
        Clique nos colaboradores e insira o valor que deseja transferir para cada um. Em seguida realize uma
        ou mais transações clicando em confirmar.
      </p>
      <p className={classes.text}>
        Caso o colaborador desejado não esteja na lista abaixo, peça para ele informar o CNPJ de sua empresa
        em perfil &gt; onde trabalho.
      </p>
      <Loaded load={employees}>
        <RestingFields rest={isSending}>
          <Button fullWidth variant="outlined" onClick={() => setShares(splitEqually(balance, users))}>
            Dividir o valor igualmente
          </Button>
          <Table className={classes.table}>
            <TableHead>
              <TableRow>
                <TableCell>Nome</TableCell>
                <TableCell>CPF</TableCell>
                <TableCell align="right">Valor</TableCell>
                <TableCell />
              </TableRow>
            </TableHead>
            <TableBody>
              {users.map((user) => (
                <TableRow key={user.id} hover onClick={() => setEdited(user)}>
                  <TableCell>{user.name}</TableCell>
                  <TableCell className={classes.cpf}>{CpfFormatter(user.cpf)}</TableCell>
                  <TableCell align="right">
                    <StorePoints value={(shares[user.id] ?? 0) / 100} />
                  </TableCell>
                  <TableCell align="right">
                    <IconButton
                      color="secondary"
                      aria-label={`Informar o valor de ${user.name || CpfFormatter(user.cpf)}`}
                    >
                      <Edit />
                    </IconButton>
                  </TableCell>
                </TableRow>
              ))}
            </TableBody>
          </Table>
        </RestingFields>
        <FooterBar
          label="Confirmar"
          busy={action.busy || isSending}
          disabled={employees.errorMessage !== null}
          onClick={handleConfirm}
        />
      </Loaded>
      {edited && (
        <AmountDialog
          user={edited}
          // Other amounts, chosen before the balance fell, may exceed it: each can still be taken back.
          available={Math.max(0, balance - sum + (shares[edited.id] ?? 0))}
          onClose={() => setEdited(null)}
          onConfirm={(share) => {
            // With a balance of 10000 centavos and shares of 200000 and 100000, the first employee
            // has max(0, 10000 - 300000 + 200000) = 0 available, so only zero is accepted. After
            // that the second has 10000 - 100000 + 100000 = 10000. A zero stays in the map, but
            // `receivers` leaves it out.
            setShares({ ...shares, [edited.id]: share });
            setEdited(null);
          }}
        />
      )}
      <StoreStatementDialog accountId={accountId} open={reading} onClose={() => setReading(false)} />
      {action.dialogs}
    </>
  );
});
