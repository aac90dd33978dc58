import { ButtonBase } from "@mui/material";
import { UserStore } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { UserRecord } from "stores";
import { makeStyles } from "tss-react/mui";
import { cnpjText } from "../../cnpjText";
import Dialog from "../../molecules/Dialog";
import { SlideUpTransition } from "../../SlideUpTransition";
import SuccessMessage from "../SuccessMessage";
import { BalanceDistribution } from "./BalanceDistribution";
import { StorePoints } from "./StorePoints";
import { StoreStatement } from "./StoreStatement";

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
    color: theme.palette.primary.contrastText,
    backgroundColor: theme.palette.primary.main,
  },
  store: { fontSize: 12, color: theme.palette.text.secondary },
  content: { boxSizing: "border-box", width: "100%", maxWidth: 700, margin: "0 auto" },
}));

/** The points of the store, which its manager hands out to the employees. */
export default observer(function MyStore({ storeManager }: { storeManager: StoreManager }) {
  const { classes } = useStyles();
  const [opened, setOpened] = useState<"distribution" | "statement" | null>(null);
  const [done, setDone] = useState(false);
  const { name, cnpj, accountId, account } = storeManager;

  const handleDistributed = () => {
    setDone(true);
    // The balance of the store comes with the user.
    UserStore.current()
      .catch(() => {})
      .then(() => setOpened(null));
  };
  const window = {
    fullScreen: true,
    contentClass: classes.content,
    slots: { transition: SlideUpTransition },
  };
  return (
    <>
      <ButtonBase className={classes.root} aria-haspopup="dialog" onClick={() => setOpened("distribution")}>
        <div>Saldo empresa</div>
        <div className={classes.balance}>
          <StorePoints value={account?.currentBalance ?? 0} />
          <span className={classes.call}>Distribuir</span>
        </div>
        <div className={classes.store}>{name}</div>
        <div className={classes.store}>{cnpj && cnpjText(cnpj)}</div>
      </ButtonBase>
      <Dialog
        {...window}
        title="Distribuição de saldo"
        open={opened !== null}
        onClose={() => setOpened(null)}
      >
        <BalanceDistribution
          storeManager={storeManager}
          onOpenStatement={() => setOpened("statement")}
          onDistributed={handleDistributed}
        />
      </Dialog>
      <Dialog
        {...window}
        title="Extrato"
        open={opened === "statement"}
        onClose={() => setOpened("distribution")}
      >
        <StoreStatement accountId={accountId} />
      </Dialog>
      <SuccessMessage open={done} onClick={() => setDone(false)}>
        Distribuição de saldo realizada com sucesso!
      </SuccessMessage>
    </>
  );
});
