/*
 * Draws a banner that names the highest reward, as in "Ganhe até", the amount and the name of the
 * points. The same `value` goes to the amount and to `pointsName`, so the two cannot disagree.
 * Being an observer, it follows observable data read while it renders.
 */
import CurrencyHandler from "draft/atoms/CurrencyHandler";
import CustomRealmOptions from "draft/atoms/CustomRealmOptions";
import { observer } from "mobx-react-lite";
import { pointsName } from "shared/rewards/prices";
import { makeStyles } from "tss-react/mui";

interface Props {
  value: number | string;
  /** The reward is one for each product sold. */
  bySale?: boolean;
}

/**
 * Text and background come from the same palette entry, so the text keeps its contrast when the
 * theme changes.
 */
const useStyles = makeStyles()((theme) => ({
  root: {
    padding: theme.spacing(1.5, 2),
    borderRadius: theme.shape.borderRadius,
    background: theme.palette.primary.main,
    color: theme.palette.primary.contrastText,
    fontSize: 22,
    lineHeight: 1.3,
    fontWeight: 700,
    textAlign: "center",
  },
}));

/** What a campaign is worth at best. */
export default observer(function MaxReward({ value, bySale }: Props) {
  const { classes } = useStyles();
  return (
    <div className={classes.root}>
      Ganhe até <CurrencyHandler value={value} /> {pointsName(value, CustomRealmOptions.walletName())}{" "}
      {bySale && "por produto vendido"}
    </div>
  );
});
