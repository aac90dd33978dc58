/*
 * Draws an award as a wide button with picture, name and lowest price. A position puts a number
 * before the card, and without one a heart stands at its end. The price is worked out once per
 * render and feeds both the figure and the name of the points after it, so the two speak of the
 * same amount.
 */
import { ButtonBase, Typography } from "@mui/material";
import { ResourceLoader, UserStore } from "@trevon/core";
import CurrencyHandler from "draft/atoms/CurrencyHandler";
import Favorite from "draft/molecules/Favorite";
import { observer } from "mobx-react-lite";
import { lowestPrice, pointsName, type WalletName } from "shared/rewards/prices";
import type { AwardRecord } from "stores";
import { makeStyles } from "tss-react/mui";

interface Props {
  award: AwardRecord;
  walletName: WalletName;
  /** The place in a ranking of awards; it stands in for the heart. */
  position?: number;
  /**
   * Empty by default, because the name is written beside the picture and a screen reader would
   * otherwise say it twice.
   */
  alt?: string;
  /**
   * Without it the card still draws as a button, and a click does nothing.
   */
  action?: () => void;
}

/**
 * The button inherits the card's radius, which keeps its ripple inside the rounded corners.
 */
const useStyles = makeStyles()((theme) => ({
  root: { display: "flex", alignItems: "center", gap: theme.spacing(1) },
  position: {
    display: "grid",
    placeItems: "center",
    flex: "0 0 32px",
    height: 32,
    borderRadius: "50%",
    fontWeight: 700,
    color: theme.palette.primary.contrastText,
    backgroundColor: theme.palette.primary.main,
  },
  card: {
    display: "flex",
    alignItems: "center",
    flex: 1,
    minWidth: 0,
    border: `1px solid ${theme.palette.divider}`,
    borderRadius: theme.shape.borderRadius,
    backgroundColor: theme.palette.background.paper,
  },
  button: {
    flex: 1,
    justifyContent: "flex-start",
    gap: theme.spacing(1.5),
    minHeight: 72,
    padding: theme.spacing(1),
    borderRadius: "inherit",
    textAlign: "left",
  },
  picture: { flexShrink: 0, width: 80, height: 56, borderRadius: 8, objectFit: "contain" },
}));

/** An award in a list of the catalogue. */
export default observer(function Award({ award, walletName, position, alt = "", action }: Props) {
  const { classes } = useStyles();
  const minCost = lowestPrice(award);
  // The position is compared with `undefined`, so 0 counts as a place too. The heart stands beside
  // the button and not in it: buttons must not be nested, and a click on the heart would otherwise
  // run `action` as well. It is disabled for an admin login.
  return (
    <div className={classes.root}>
      {position !== undefined && <span className={classes.position}>{position}</span>}
      <div className={classes.card}>
        <ButtonBase className={classes.button} onClick={() => action?.()}>
          {award.picture && (
            <img
              className={classes.picture}
              src={ResourceLoader.load(award.picture)}
              alt={alt}
              loading="lazy"
            />
          )}
          <span>
            <Typography component="div" variant="subtitle1" sx={{ lineHeight: 1.3 }}>
              {award.name}
            </Typography>
            <Typography component="div" variant="body2" color="textSecondary">
              Troque a partir de <CurrencyHandler value={minCost} /> {pointsName(minCost, walletName)}
            </Typography>
          </span>
        </ButtonBase>
        {position === undefined && <Favorite awardId={award.id} disabled={UserStore.adminLogin} />}
      </div>
    </div>
  );
});
