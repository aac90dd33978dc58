/*
 * Builds the card from areas that open the campaign when clicked, with the controls that have
 * clicks of their own set between them. Flags worked out from the campaign and the participation
 * come first and decide what is loaded and which blocks are drawn. Targets are loaded here, while
 * the budget block loads its own data. A manager gets the audience in place of targets, budget and
 * sale input, and a boosted campaign gets a strip below the card.
 */
import RocketLaunch from "@mui/icons-material/RocketLaunch";
import { useLoad, useRouter } from "@trevon/core";
import UserPosition from "draft/molecules/UserPosition";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { type CardProps, hasLadder, hasTargetOnly, isRanking } from "shared/campaign/cardProps";
import { resumeFigures } from "shared/campaign/progress";
import { makeStyles } from "tss-react/mui";
import CampaignElementTarget from "../CampaignElementTarget";
import CampaignListSubheader from "../CampaignListSubheader";
import SaleInput from "../SaleInput";
import { CampaignBudget } from "./CampaignBudget";
import { CampaignStatsRow } from "./CampaignStatsRow";
import { CampaignTargets } from "./CampaignTargets";
import { Legend } from "./Legend";
import { untilEligible } from "./statistics";
import { TimeLeft } from "./TimeLeft";
import { useCampaignTime } from "./useCampaignTime";

interface Props extends CardProps {
  /** The statistics of the campaign's type. */
  children?: ReactNode;
  /** Above the targets. */
  footer?: ReactNode;
  /** In place of opening the campaign. */
  handleMainClick?: () => void;
}

/**
 * The boosted card gives up 2px of padding for its border: 14 + 2 = 16, the default of
 * `theme.spacing(2)`, so its content does not shift. An area with nothing in it is taken out by
 * `:empty`; left in, it would add a second gap to the column.
 */
const useStyles = makeStyles()((theme) => ({
  card: {
    display: "flex",
    flexDirection: "column",
    gap: theme.spacing(1.5),
    padding: theme.spacing(2),
    borderRadius: theme.shape.borderRadius,
    background: theme.palette.background.paper,
    fontSize: 14,
  },
  boosted: {
    padding: 14,
    border: `2px solid ${theme.palette.primary.custom(0.6)}`,
    borderRadius: `${theme.shape.borderRadius}px ${theme.shape.borderRadius}px 0 0`,
  },
  area: { display: "flex", flexDirection: "column", gap: theme.spacing(1.5), "&:empty": { display: "none" } },
  link: { cursor: "pointer" },
  header: { display: "grid", gridTemplateColumns: "1fr auto", columnGap: theme.spacing(1) },
  name: { margin: 0, fontSize: 16, lineHeight: "20px", fontWeight: 700 },
  open: {
    padding: 0,
    border: 0,
    background: "none",
    color: "inherit",
    font: "inherit",
    textAlign: "left",
    cursor: "pointer",
    "&:focus-visible": { outline: `2px solid ${theme.palette.secondary.main}`, outlineOffset: 2 },
  },
  label: { fontSize: 12, lineHeight: "16px", color: theme.palette.text.secondary },
  time: { fontSize: 12, lineHeight: "20px", fontWeight: 500, color: theme.palette.text.secondary },
  message: { color: theme.palette.primary.main, fontWeight: 500, textAlign: "center" },
  ended: { color: theme.palette.text.secondary, textAlign: "center" },
  audience: {
    padding: theme.spacing(1, 1.5),
    borderRadius: 8,
    background: theme.palette.primary.transparency,
    color: theme.palette.primary.readable,
  },
  strip: {
    display: "flex",
    alignItems: "center",
    justifyContent: "center",
    gap: theme.spacing(1),
    padding: theme.spacing(1),
    borderRadius: `0 0 ${theme.shape.borderRadius}px ${theme.shape.borderRadius}px`,
    background: theme.palette.primary.custom(0.6),
    fontSize: 14,
    fontWeight: 700,
  },
}));

/** The frame of all cards: what the campaign is, where the participant stands, and what to do next. */
export const CampaignCardBase = observer(function CampaignCardBase({
  campaign,
  campaignUser,
  user,
  children,
  footer,
  handleMainClick,
  onRegister,
  hideBudget,
}: Props) {
  const { classes, cx } = useStyles();
  const router = useRouter();
  const { days, countedTo, isBoosted } = useCampaignTime(campaign);
  const { id, customOptions, campaignElements } = campaign;
  const { isManager, eligible, target, resume } = campaignUser.attributes;

  // Only a ranking can hide its targets this way; for other campaigns the option is not looked at.
  const hidesTargets = isRanking(campaign) && campaign.rankingConfig?.extra?.hideEligibility;
  const showsTargets = !isManager && campaign.hasEligibility && !hidesTargets;
  const showsBudget = !isManager && campaign.hasBudget && !hideBudget;
  // Wider than `showsTargets`: a campaign with targets only or with a ladder loads them even where
  // their list is not drawn, as for a manager.
  const needsTargets = showsTargets || hasTargetOnly(campaign) || hasLadder(campaign);
  // The hook has to run on every render, so the condition sits inside the callback. `needsTargets`
  // is among the dependencies because it can turn true later for the same participation.
  const targets = useLoad(
    () => (needsTargets ? campaignUser.resolveTarget?.() : undefined),
    [campaignUser, needsTargets],
  );
  // A failed request counts only while there is no earlier result. It then replaces the footer as
  // well as the targets.
  const lacksTargets = targets.errorMessage && !campaignUser.resolveTargetResult;

  // The caller's handler goes first. With a `user` and no handler there is nothing to open: the
  // name becomes plain text and the areas lose their pointer. The button around the name has no
  // handler of its own, since its click rises to the area, and a second one would open the
  // campaign twice.
  const open = handleMainClick ?? (user ? undefined : () => router.push(`/campaign/${id}`));
  // A click anywhere opens the campaign; with the keyboard its name does.
  const area = { className: cx(classes.area, open && classes.link), onClick: open };

  const figures = resumeFigures(campaign);
  // With eligibility, being eligible is not enough: a target must be there too.
  const isOpen = !campaign.hasEligibility || (eligible && target);
  // The campaign's own figures win over everything. Next come the statistics of the type, passed
  // as `children`, but only once the campaign is open to the participant. Until then the row built
  // from `untilEligible` stands there, so an eligible participant without a target sees that one.
  const statistics =
    figures.length > 0 ? (
      <CampaignListSubheader info={figures} />
    ) : isOpen ? (
      children
    ) : (
      <CampaignStatsRow {...{ campaign, campaignUser }} {...untilEligible({ campaign, campaignUser })} />
    );

  // The resume and the sale input stay outside the areas, so that a click or a key press in them
  // does not open the campaign. On the last day `days` may be 0 and the sale input is still drawn;
  // only a negative number ends it. The strip sets its class after the spread, which drops the
  // area's class, and so adds the pointer again.
  return (
    <article>
      <div className={cx(classes.card, isBoosted && classes.boosted)}>
        <div {...area}>
          {user && (
            <div className={classes.label}>
              {id} - {campaign.internalName}
            </div>
          )}
          <div className={classes.header}>
            <h3 className={classes.name}>
              {open ? (
                <button type="button" className={classes.open}>
                  {campaign.name}
                </button>
              ) : (
                campaign.name
              )}
            </h3>
            <div className={classes.time}>
              <TimeLeft days={days} countedTo={countedTo} campaignEnd={campaign.campaignEnd} />
            </div>
            <div className={classes.label}>
              {customOptions?.overrideTypeName || campaign.campaignType?.name}
            </div>
          </div>
          {statistics}
        </div>
        {resume && <UserPosition resume={resume} />}
        {isManager ? (
          <div {...area}>
            <CampaignAudienceFooter campaign={campaign} />
          </div>
        ) : (
          <>
            <div {...area}>
              {lacksTargets ? (
                <Legend text="Não foi possível carregar as metas." />
              ) : (
                <>
                  {footer}
                  {!!showsTargets && <CampaignTargets {...{ campaign, campaignUser }} />}
                </>
              )}
              {campaignElements
                ?.filter(({ type, visibleInCard }) => type === "PROGRESS_BAR" && visibleInCard)
                .map((element) => (
                  <CampaignElementTarget key={element.id} element={element} dense />
                ))}
              {!!showsBudget && <CampaignBudget campaignUser={campaignUser} />}
              {campaign.message && <div className={classes.message}>{campaign.message}</div>}
            </div>
            {days < 0 ? (
              <div className={classes.ended}>Campanha encerrada</div>
            ) : (
              <SaleInput {...{ user, campaign, campaignUser, onRegister }} />
            )}
          </>
        )}
      </div>
      {isBoosted && (
        <div {...area} className={cx(classes.strip, open && classes.link)}>
          <RocketLaunch fontSize="small" />
          Campanha acelerada, confira no detalhe
        </div>
      )}
    </article>
  );
});

function CampaignAudienceFooter({ campaign: { audience } }: Pick<CardProps, "campaign">) {
  const { classes } = useStyles();
  // Nothing is drawn without an audience, which leaves the area around it empty and so hidden by
  // its style.
  if (!audience) return null;
  return (
    <div className={classes.audience}>
      <b>Audiência: </b>
      {audience.name}
    </div>
  );
}
