/*
 * Draws one campaign as a read-only card. The card takes everything from `campaign.attributes` and
 * starts no request of its own. It hands each target group and each product line down to a smaller
 * component, and a group in turn hands its targets to one shared component, whether they hang on
 * the group, its stores or its users. Relations that are absent are skipped or leave their text
 * blank, so a partly filled campaign still draws.
 */
import { Divider, Paper } from "@mui/material";
import { DayFormatter, figure } from "@trevon/core";
import { Fragment } from "react";
import type { CampaignModel, ProductCampaign, Target, TargetGroup } from "stores";
import { makeStyles } from "tss-react/mui";
import { Panel } from "../common/Panel";

interface Props {
  campaign: CampaignModel;
  /**
   * Gets the campaign's id when any part of the card is clicked; without it a click does nothing.
   */
  onClick?: (id: number) => void;
}

const useStyles = makeStyles()((theme) => ({
  root: {
    padding: 20,
    fontSize: 13,
    overflowWrap: "break-word",
    "& > h2": { margin: theme.spacing(0, 0, 1.5), fontSize: 16, lineHeight: 1.3 },
    "& h4": { margin: theme.spacing(1.5, 0, 0.5), fontSize: 14, color: theme.palette.primary.main },
    "& h5": { margin: theme.spacing(1, 0, 0.5), fontSize: 13 },
    "& p": { margin: theme.spacing(0.5, 0) },
    "& ul": { margin: 0, paddingLeft: 16 },
    "& hr": { marginTop: theme.spacing(1.5) },
    "& .MuiAccordionDetails-root": { maxHeight: 440, overflowY: "auto", padding: theme.spacing(0, 1, 1) },
  },
}));

/** The targets, boosters and rewards of a campaign at a glance. */
export function CampaignSummaryCard({ campaign, onClick }: Props) {
  const { classes } = useStyles();
  // Both lists may be absent. The group list is tested with `!!` because a bare length of 0 would
  // be drawn by React as the text "0", and an empty panel is avoided the same way.
  const { id, internalName, campaignTargetGroups, productCampaigns } = campaign.attributes;
  return (
    <Paper component="article" className={classes.root} onClick={() => onClick?.(id)}>
      <h2>
        {id} - {internalName}
      </h2>
      {!!campaignTargetGroups?.length && (
        <Panel title="Meta">
          {campaignTargetGroups.map(
            ({ targetGroupId, targetGroup }) =>
              targetGroup && <GroupSummary key={targetGroupId} group={targetGroup} />,
          )}
        </Panel>
      )}
      {productCampaigns?.map((line) => (
        <LineSummary key={line.id} line={line} />
      ))}
    </Paper>
  );
}

function GroupSummary({ group }: { group: TargetGroup }) {
  // The group is wrapped in a list of one because it carries its own `target` just as the store
  // and user entries do, so one loop can draw all three. The keys double as the headings and
  // appear in the order written here. A group without a target of its own gives a falsy value
  // instead of a list, which the length check drops together with its heading.
  const holders = { Campanha: group.target && [group], Loja: group.targetStores, Usuário: group.targetUsers };
  return (
    <>
      <h4>
        {group.id} - {group.name}
      </h4>
      <p>{group.targetType?.resume}</p>
      <p>{group.targetCalculationMethod?.description}</p>
      {Object.entries(holders).map(([title, entries]) =>
        entries?.length ? (
          <Fragment key={title}>
            <h5>{title}</h5>
            {entries.map(({ id, target }) => (
              <TargetSummary key={id} target={target} />
            ))}
          </Fragment>
        ) : null,
      )}
    </>
  );
}

/**
 * Without product targets the notice replaces the whole target, its description and reward
 * included. Inside the list the field `target` is renamed to `amount`, since it would otherwise
 * hide the outer `target`. Products are keyed by position because an entry may lack its product.
 */
function TargetSummary({ target }: { target?: Target | null }) {
  if (!target?.productTargets?.length) return <p>Meta sem produtos definidos</p>;
  return (
    <>
      <p>
        {target.id} - {target.description} - {figure(target.reward)}
      </p>
      <ul>
        {target.productTargets.map(({ id, description, target: amount, productTargetProducts }) => (
          <li key={id}>
            {id} - {description} ({figure(amount)})
            <ul>
              {productTargetProducts?.map(({ product }, position) => (
                <li key={position}>
                  {product?.id} - {product?.name}
                </li>
              ))}
            </ul>
          </li>
        ))}
      </ul>
    </>
  );
}

/**
 * Boosts come first, then one block for each reward distribution. A detail shows a level only if
 * it has a `targetConfig`: level 2 adds " Nível 2", level 0 is still shown, and a null level
 * leaves the word without a number.
 */
const LineSummary = ({ line }: { line: ProductCampaign }) => (
  <>
    <h4>
      {line.id} - {line.product?.name}
    </h4>
    {line.productBoosts?.map(({ id, boostStart, boostEnd, rate, onlySeller }) => (
      <p key={id}>
        {DayFormatter(boostStart)} até {DayFormatter(boostEnd)} - <b>{figure(rate)}x</b> -{" "}
        {onlySeller ? "Apenas Vendedor" : "Toda hierarquia"}
      </p>
    ))}
    {line.productCampaignRewardDistributions?.map(({ id, step, rewardDistribution }) => (
      <Fragment key={id}>
        <h5>
          Distribuição: {rewardDistribution?.name} - Passo {step}
        </h5>
        <ul>
          {rewardDistribution?.rewardDistributionDetails?.map((detail) => (
            <li key={detail.id}>
              {detail.rewardDistributionTarget?.name}
              {detail.targetConfig && ` Nível ${detail.targetConfig.level ?? ""}`} -{" "}
              <b>{figure(detail.reward)}</b>
              pontos
            </li>
          ))}
        </ul>
      </Fragment>
    ))}
    <Divider />
  </>
);
