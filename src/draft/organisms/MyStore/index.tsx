/*
 * Draws a button with the store's balance that opens a window for handing it out. The window's
 * content is loaded lazily and gets `readBalance`, which it calls on entry; after a transfer this
 * component calls it again. Both reads write to the logged-in user, from whom the balance is
 * expected to come back through the `storeManager` prop. `opened` holds a time and not a flag, so
 * that a late answer can tell one opening of the window from the next.
 */
import { ButtonBase } from "@mui/material";
import { CnpjFormatter, ScreenBoundary, UserStore } from "@trevon/core";
import lazyPiece from "draft/molecules/lazyPiece";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { type UserRecord, usersStore } from "stores";
import { makeStyles } from "tss-react/mui";
import SuccessMessage from "../SuccessMessage";
import { StorePoints } from "./StorePoints";
import { StoreWindow } from "./StoreWindow";

// Few participants manage a store.
const BalanceDistribution = lazyPiece(() => import("./BalanceDistribution"));

/**
 * Without null, so whoever draws `MyStore` has to make sure first that the user manages a store.
 */
export type StoreManager = NonNullable<UserRecord["storeManager"]>;

const useStyles = makeStyles()((theme) => ({
  root: {
    display: "block",
    width: `calc(100% - ${theme.spacing(4)})`,
    margin: theme.spacing(0, 2, 2),
    padding: theme.spacing(1.5, 2),
    border: `1px solid ${theme.palette.divider}`,
    borderRadius: theme.shape.borderRadius,
    font: "inherit",
    fontSize: 14,
    textAlign: "left",
  },
  balance: { display: "flex", alignItems: "center", minHeight: 44, fontSize: 20, fontWeight: 700 },
  call: {
    marginLeft: "auto",
    padding: theme.spacing(0.75, 1.5),
    borderRadius: theme.shape.borderRadius,
    fontSize: 14,
    color: theme.palette.secondary.contrastText,
    backgroundColor: theme.palette.secondary.main,
  },
  store: { fontSize: 12, color: theme.palette.text.secondary },
}));

/** The store's balance and the manager's own come with the user, of whom a page may be editing the rest. */
async function readBalance() {
  // A failure is passed on to the caller: the load of the window's content fails with it, while
  // `handleDistributed` ignores it.
  const { storeManager, account } = await usersStore.rpcGet<UserRecord>("current", {}, { background: true });
  // Sets these two fields and no others, so that nothing else on the user is overwritten.
  UserStore.loggedInstance?.set({ storeManager, account } as object);
}

/** The points of the store, which its manager hands out to the employees. */
export default observer(function MyStore({ storeManager }: { storeManager: StoreManager }) {
  const { classes } = useStyles();
  /** When the window was opened. */
  const [opened, setOpened] = useState<number>();
  // Kept apart from `opened`, so the message can show while the window still waits for the balance
  // and stay after it has closed.
  const [done, setDone] = useState(false);
  // `currentBalance` is in points, so it is drawn as it is, without the division that centavos
  // need.
  const { name, cnpj, account } = storeManager;

  // The success shows at once, but the window closes only when the balance was read or that
  // failed. If it was opened at 1000, closed, and opened again at 2000 meanwhile, `now` is 2000
  // and `opened` here still 1000, so the new window stays.
  const handleDistributed = () => {
    setDone(true);
    readBalance()
      .catch(() => {})
      // It may have been opened anew since.
      .then(() => setOpened((now) => (now === opened ? undefined : now)));
  };
  return (
    <>
      <ButtonBase className={classes.root} aria-haspopup="dialog" onClick={() => setOpened(Date.now())}>
        <div>Saldo empresa</div>
        <div className={classes.balance}>
          <StorePoints value={account?.currentBalance ?? 0} />
          <span className={classes.call}>Distribuir</span>
        </div>
        <div className={classes.store}>{name}</div>
        <div className={classes.store}>{cnpj && CnpjFormatter(cnpj)}</div>
      </ButtonBase>
      <StoreWindow
        title="Distribuição de saldo"
        open={opened !== undefined}
        onClose={() => setOpened(undefined)}
      >
        <ScreenBoundary>
          <BalanceDistribution {...{ storeManager, readBalance }} onDistributed={handleDistributed} />
        </ScreenBoundary>
      </StoreWindow>
      <SuccessMessage open={done} onClick={() => setDone(false)}>
        Distribuição de saldo realizada com sucesso!
      </SuccessMessage>
    </>
  );
});
