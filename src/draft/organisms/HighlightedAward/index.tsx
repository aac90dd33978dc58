/*
 * Shows an award as one large button, either as a banner that fills the card or as a picture with
 * its name and lowest price below. A banner wins over everything else: with one, the picture, name
 * and price are not drawn. `ResourceLoader` turns the stored keys into image sources, and `mini`
 * changes the size of the card and its text in both forms.
 */
import { ButtonBase, Typography } from "@mui/material";
import { ResourceLoader } from "@trevon/core";
import CurrencyHandler from "draft/atoms/CurrencyHandler";
import StdPicture from "draft/atoms/StdPicture";
import { observer } from "mobx-react-lite";
import { pointsName, type WalletName } from "shared/rewards/prices";
import { makeStyles } from "tss-react/mui";

interface Props {
  name?: string;
  /** Keys of stored pictures; the banner stands for the whole card. */
  picture?: string | null;
  banner?: string | null;
  /** In reais. */
  minCost?: number;
  /**
   * Goes to `pointsName` together with the cost, which gives the word printed after the amount.
   */
  walletName: WalletName;
  /** A small card, several of which stand side by side. */
  mini?: boolean;
  /**
   * A banner without it falls back to `name`, as no other text is on the card. An empty string is
   * kept, since only null and undefined fall back. The picture gets no such fallback because the
   * name stands below it.
   */
  alt?: string;
  action?: () => void;
}

/**
 * At its full width of 698 px the card is about 373 px high. `mini` gives up that ratio for a
 * fixed height, and `miniName` reserves 2.6em, two lines of 1.3, so that cards side by side keep
 * their prices level.
 */
const useStyles = makeStyles()((theme) => ({
  root: {
    display: "flex",
    flexDirection: "column",
    width: "100%",
    maxWidth: 698,
    aspectRatio: "1 / 0.535",
    overflow: "hidden",
    borderRadius: theme.shape.borderRadius,
    background: theme.palette.background.paper,
  },
  mini: { height: 190, aspectRatio: "auto" },
  miniName: { height: "2.6em", overflow: "hidden", fontWeight: 500, lineHeight: 1.3 },
  banner: { width: "100%", height: "100%", objectFit: "cover" },
  picture: { flex: 1, width: "100%", minHeight: 0, padding: theme.spacing(1), objectFit: "contain" },
  text: { width: "100%", padding: theme.spacing(1, 1.5, 1.5), textAlign: "center" },
}));

/** An award that the catalogue recommends. */
export default observer(function HighlightedAward({
  name,
  picture,
  banner,
  minCost = 0,
  walletName,
  mini,
  alt,
  action,
}: Props) {
  // A small card lets the name wrap within its two lines, while a large one cuts it off after one.
  const { classes, cx } = useStyles();
  return (
    <ButtonBase className={cx(classes.root, mini && classes.mini)} onClick={() => action?.()}>
      {banner ? (
        <img src={ResourceLoader.load(banner)} alt={alt ?? name} className={classes.banner} />
      ) : (
        <>
          <StdPicture src={ResourceLoader.load(picture)} alt={alt} className={classes.picture} />
          <div className={classes.text}>
            <Typography
              variant={mini ? "caption" : "subtitle1"}
              component="div"
              noWrap={!mini}
              className={cx(mini && classes.miniName)}
            >
              {name}
            </Typography>
            <Typography variant={mini ? "caption" : "body2"} component="div" color="textSecondary">
              a partir de <CurrencyHandler value={minCost} /> {pointsName(minCost, walletName)}
            </Typography>
          </div>
        </>
      )}
    </ButtonBase>
  );
});
