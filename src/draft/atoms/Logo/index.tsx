/*
 * Shows the logo that RealmStore holds, or three dots while there is none. As an observer it
 * redraws when the store's observable value changes.
 */
import { RealmStore } from "@trevon/core";
import { observer } from "mobx-react-lite";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()({
  root: { height: "100%", maxWidth: "100%", padding: 10, objectFit: "contain" },
});

export default observer(function Logo() {
  const { classes } = useStyles();
  return RealmStore.remoteLogo ? (
    <img className={classes.root} src={RealmStore.remoteLogo} alt="Logo" />
  ) : (
    <>...</>
  );
});
