/*
 * Lists a participant's targets on a campaign card, with placeholders until they are known.
 * CampaignTargets filters the targets and hands each to a TargetRow, which shows a warning or a
 * bar and, for a circular target, a line with the number of times it was reached. TargetBar then
 * picks the display by the group's indicatorRenderer. The same filter runs over the campaign's
 * target groups, so that the placeholders match the rows that will replace them.
 */
import TargetIcon from "draft/icons/TargetIcon";
import CheckboxTarget from "draft/molecules/CheckboxTarget";
import QuantityTarget from "draft/molecules/QuantityTarget";
import SaleTarget from "draft/molecules/SaleTarget";
import TargetFigures from "draft/molecules/TargetFigures";
import { observer } from "mobx-react-lite";
import { hasTargetOnly } from "shared/campaign/cardProps";
import { readTarget, targetsOf } from "shared/campaign/progress";
import type { CampaignRecord, Participation, TargetGroup, TargetProgress } from "stores";
import { makeStyles } from "tss-react/mui";
import { Legend } from "./Legend";
import { ProgressPlaceholder, ProgressRow } from "./ProgressRow";

interface Props {
  campaign: CampaignRecord;
  campaignUser: Participation;
}

/** How far the participant is from each target. The card asks for the figures. */
export const CampaignTargets = observer(function CampaignTargets({ campaign, campaignUser }: Props) {
  // Stays undefined while the targets are not known, which is different from an empty list.
  const targets = targetsOf(campaignUser)?.filter(({ targetGroup }) => isShown(targetGroup));
  // Only a known, empty list removes the block with its legend; undefined goes on to the
  // placeholders below.
  if (targets?.length === 0) return null;
  const eligibility = campaign.customOptions?.overrideEligibilityLabel || "Elegibilidade";
  // Without target groups on the campaign, [null] yields a single plain placeholder. An empty list
  // of groups yields none, and only the legend stands there.
  return (
    <Legend text={hasTargetOnly(campaign) ? "Meta" : eligibility}>
      {targets?.map((item, i) => <TargetRow key={i} item={item} />) ??
        (campaign.targetGroups?.filter(isShown) ?? [null]).map((group, i) => (
          <ProgressPlaceholder key={i} isCircular={!!group?.isCircular} />
        ))}
    </Legend>
  );
});

/**
 * A hidden circular target stays in the list because its count is still shown; TargetRow leaves
 * out just the bar. NO_TARGET drops out even when circular.
 */
const isShown = ({ indicatorRenderer, extra, isCircular }: TargetGroup) =>
  indicatorRenderer !== "NO_TARGET" && (!extra?.hidden || isCircular);

const useStyles = makeStyles()((theme) => ({
  circular: { display: "flex", alignItems: "center", gap: theme.spacing(1), fontSize: 12 },
  multiplier: {
    display: "grid",
    placeItems: "center",
    boxSizing: "border-box",
    flexShrink: 0,
    width: 28,
    height: 28,
    border: `1px solid ${theme.palette.primary.main}`,
    borderRadius: "50%",
    color: theme.palette.primary.main,
    fontWeight: 700,
  },
  times: { fontSize: 16 },
}));

function TargetRow({ item }: { item: TargetProgress }) {
  const { classes } = useStyles();
  const { isCircular, extra } = item.targetGroup;
  const times = item.circularMultiplier ?? 0;
  // The warning comes before the check for hidden, and the circular line is independent of both.
  // With a multiplier of 2 it reads "2x" and "2 vezes", with 1 "vez", and 0 or an absent one gives
  // the sentence for not reached.
  return (
    <>
      {item.notDefined ? (
        <div>
          Foi encontrada uma inconsistência com suas metas. Entre em contato com o anunciante da campanha.
        </div>
      ) : (
        !extra?.hidden && <TargetBar item={item} />
      )}
      {!!isCircular && (
        <div className={classes.circular}>
          <span className={classes.multiplier}>{times}x</span>
          {times > 0 ? (
            <span>
              Você atingiu a meta <b className={classes.times}>{times}</b> {times > 1 ? "vezes" : "vez"}.
            </span>
          ) : (
            "Você ainda não atingiu a meta nenhuma vez."
          )}
        </div>
      )}
    </>
  );
}

/**
 * Turns the readings of readTarget into the bar; the units follow the figures only in the default
 * display.
 */
function TargetBar({ item }: { item: TargetProgress }) {
  const { targetGroup: group, handcap } = item;
  const { current, target, units } = readTarget(item);
  const icon = <TargetIcon picture={group.picture} kind={group.targetType?.picture} />;
  switch (group.indicatorRenderer) {
    // A tick has no figures below it: it is set once current has come up to the target, so 8 of 8
    // counts as reached.
    case "CHECKBOX":
      return (
        <ProgressRow icon={icon}>
          <CheckboxTarget title={group.title || group.targetType?.title} checked={current >= target} />
        </ProgressRow>
      );
    case "QUANTITY":
      return (
        <ProgressRow icon={icon} figures={<TargetFigures item={item} />}>
          <QuantityTarget current={current} target={target} />
        </ProgressRow>
      );
    // Also takes groups that name no renderer or one not listed here.
    default:
      return (
        <ProgressRow icon={icon} figures={<TargetFigures item={item} />}>
          <SaleTarget
            {...{ current, target, handcap }}
            rounded
            hideTargetLabel
            sufix={units}
            indicatorText={group.indicatorText}
          />
        </ProgressRow>
      );
  }
}
