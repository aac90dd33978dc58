/*
 * Draws one target as a card: icon and texts, then either a bar with figures below them or a short
 * figure beside them. The renderer named in the target's group chooses between the two, and
 * readTarget supplies the numbers for both. A target that starts again gets a second line with the
 * number of rounds. That line does not depend on the first one, so it also appears under the
 * message about an inconsistent target.
 */
import CheckBox from "@mui/icons-material/CheckBox";
import CheckBoxOutlineBlank from "@mui/icons-material/CheckBoxOutlineBlank";
import { Paper } from "@mui/material";
import { figure } from "@trevon/core";
import { CurrencyHandler, CustomRealmOptions, RichText, SaleTarget, TargetFigures, TargetIcon } from "draft";
import { observer } from "mobx-react-lite";
import { readTarget } from "shared/campaign/progress";
import { pointsName } from "shared/rewards/prices";
import type { TargetProgress } from "stores";
import { makeStyles } from "tss-react/mui";

const useStyles = makeStyles()((theme) => ({
  root: { padding: theme.spacing(1.5, 2), fontSize: 12 },
  line: { display: "flex", alignItems: "center", gap: theme.spacing(1.5) },
  circle: {
    display: "grid",
    placeItems: "center",
    boxSizing: "border-box",
    flexShrink: 0,
    width: 40,
    height: 40,
    border: `1px solid ${theme.palette.grey[300]}`,
    borderRadius: "50%",
    overflow: "hidden",
  },
  content: { flex: 1, minWidth: 0 },
  title: { fontSize: 13, fontWeight: 700 },
  bar: { marginTop: theme.spacing(0.5) },
  figures: {
    paddingTop: 2,
    color: theme.palette.primary.main,
    fontWeight: 500,
    fontVariantNumeric: "tabular-nums",
  },
  count: { fontSize: 22, fontWeight: 700, color: theme.palette.primary.main },
  inconsistent: { fontSize: 14, textAlign: "center" },
  circular: {
    paddingTop: theme.spacing(1.5),
    marginTop: theme.spacing(1.5),
    borderTop: `1px solid ${theme.palette.grey[300]}`,
  },
  multiplier: {
    border: `2px solid ${theme.palette.primary.main}`,
    color: theme.palette.primary.main,
    fontSize: 16,
    fontWeight: 900,
  },
  emphasis: { fontSize: 16 },
}));

/** One target of the participant: whose it is, how far it is, and how often it was reached. */
export function TargetProgressCard({ target }: { target: TargetProgress }) {
  const { classes, cx } = useStyles();
  // Separates the general type from what the group itself says. Below, the group's own picture,
  // title and description come first, and those of the type fill in where they are empty.
  const { targetType, ...group } = target.targetGroup;
  return (
    <Paper variant="outlined" className={classes.root}>
      {target.notDefined ? (
        <div className={classes.inconsistent}>
          Foi encontrada uma inconsistência com suas metas. Entre em contato com o anunciante da campanha.
        </div>
      ) : (
        <div className={classes.line}>
          <div className={classes.circle}>
            <TargetIcon
              picture={group.picture}
              kind={targetType?.picture}
              size={group.picture || isRound(targetType?.picture) ? 40 : 24}
            />
          </div>
          <div className={classes.content}>
            <div className={classes.title}>{group.title || targetType?.resume}</div>
            <div>{group.description || targetType?.description}</div>
            {!isShort(target) && <Bar target={target} />}
          </div>
          {isShort(target) && <Figure target={target} />}
        </div>
      )}
      {!!group.isCircular && (
        <div className={cx(classes.line, classes.circular)}>
          <span className={cx(classes.circle, classes.multiplier)}>{target.circularMultiplier ?? 0}x</span>
          <Rounds target={target} />
        </div>
      )}
    </Paper>
  );
}

/** These icons bring a circle along. */
const isRound = (kind = "") => ["COMPARTILHADA", "INDIVIDUAL"].includes(kind);

/**
 * Decides where the figures go: true puts them at the end of the line, false puts a bar under the
 * texts. A renderer not listed here gets the bar.
 */
const isShort = ({ targetGroup }: TargetProgress) =>
  ["NO_TARGET", "CHECKBOX"].includes(targetGroup.indicatorRenderer);

/** What fits beside the texts. */
function Figure({ target: item }: { target: TargetProgress }) {
  const { classes } = useStyles();
  // Goes through readTarget instead of taking the fields directly, because the whole may be
  // missing and has to be added up from the product parts.
  const { current, target } = readTarget(item);
  if (item.targetGroup.indicatorRenderer === "NO_TARGET")
    return <span className={classes.count}>{figure(current)}</span>;
  // Reaching the target exactly is enough: 10 of 10 is ticked, 9 of 10 is not.
  return current >= target ? (
    <CheckBox color="primary" titleAccess="Meta atingida" />
  ) : (
    <CheckBoxOutlineBlank sx={{ color: "grey.500" }} titleAccess="Meta não atingida" />
  );
}

/**
 * Bar and written figures are drawn by separate components. The bar's own label is turned off, as
 * TargetFigures writes the numbers just below it.
 */
function Bar({ target: item }: { target: TargetProgress }) {
  const { classes } = useStyles();
  // The bar takes current, target and units as read by readTarget, but the factor straight from
  // the item. TargetFigures gets the whole item and works out its text from that.
  const { current, target, units } = readTarget(item);
  return (
    <>
      <div className={classes.bar}>
        <SaleTarget
          {...{ current, target }}
          handcap={item.handcap}
          sufix={units}
          indicatorText={item.targetGroup.indicatorText}
          rounded
          hideTargetLabel
        />
      </div>
      <div className={classes.figures}>
        <TargetFigures item={item} />
      </div>
    </>
  );
}

/** What a target that starts again has brought, and what it brings each time. */
const Rounds = observer(function Rounds({ target: item }: { target: TargetProgress }) {
  // The styles are fetched before the early return below, as a hook must run on each render,
  // whatever the number of rounds.
  const { emphasis } = useStyles().classes;
  // The default stands in for a missing count, so a target that reports no rounds is treated like
  // one with 0.
  const { circularMultiplier: times = 0, targetGroup } = item;
  // Returns before reward and target are read. An inconsistent target may lack both, and still
  // gets a sentence that makes sense.
  if (times <= 0) return "Você ainda não atingiu a meta nenhuma vez.";

  // The reward is needed twice, as the amount and to choose the form of the wallet's name. With
  // times 1, reward 1, target 2 and the suffix "planos", the text reads "1 vez. Receba 1 Zerin a
  // cada 2 planos acumulados"; from 2 times on it says "vezes".
  const reward = item.reward ?? 0;
  return (
    <span>
      Você atingiu a meta <b className={emphasis}>{times}</b> {times > 1 ? "vezes" : "vez"}. Receba{" "}
      <b className={emphasis}>
        <CurrencyHandler value={reward} />
      </b>{" "}
      {pointsName(reward, CustomRealmOptions.walletName())} a cada{" "}
      <b className={emphasis}>{figure(item.target ?? 0)}</b>{" "}
      <RichText component="span">{targetGroup.sufix}</RichText> acumulados
    </span>
  );
});
