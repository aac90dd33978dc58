/*
 * Draws the summary of one campaign as a list of labelled facts, with a description below it when
 * there is one. The campaign record is read once at the top, where it is settled whether rewards
 * count as ranking points and whether the targets may be seen. Those answers then choose the
 * optional facts and are handed down to the product lines. Products and target groups each have
 * their own component, which picks the wording and the amount of its line. Nothing is loaded or
 * changed here: the records must already be there, and as the main component and the product line
 * are observers, they follow the stores they read.
 */
import RocketLaunch from "@mui/icons-material/RocketLaunch";
import { DayFormatter, figure, RealmStore } from "@trevon/core";
import { CurrencyHandler, CustomRealmOptions, RichText, Subheader, Unit } from "draft";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { isSecret } from "shared/campaign/campaignTime";
import { isRanking } from "shared/campaign/cardProps";
import type { CampaignRecord, ProductCampaign, TargetGroup } from "stores";
import { makeStyles } from "tss-react/mui";

/**
 * Children of the facts grid span both columns unless told otherwise. The doubled "&&" in "half"
 * gives it more weight than the "& > *" rule, so that two half facts share a row; with a single
 * class the winner would depend on the order of the style sheets.
 */
const useStyles = makeStyles()((theme) => ({
  box: { margin: 0, padding: theme.spacing(2), background: theme.palette.background.paper, fontSize: 14 },
  facts: {
    display: "grid",
    gridTemplateColumns: "1fr 1fr",
    gap: theme.spacing(1.5, 2),
    "& > *": { gridColumn: "1 / -1" },
    "& dt": { fontSize: 12, color: theme.palette.text.secondary },
    "& dd": { margin: 0 },
    "& ul": { margin: 0, paddingLeft: theme.spacing(2) },
    "& li": { padding: "2px 0" },
    "& ul ul": { paddingLeft: 0, listStyle: "none" },
    "& svg": {
      marginRight: 4,
      fontSize: 18,
      verticalAlign: "text-bottom",
      color: theme.palette.primary.main,
    },
  },
  half: { "&&": { gridColumn: "auto" } },
}));

/** What a participant should know of a campaign before accepting it. */
export const CampaignSummary = observer(function CampaignSummary({ campaign }: { campaign: CampaignRecord }) {
  const { classes, cx } = useStyles();
  const { productCampaigns, rankingConfig, targetGroups, description } = campaign;
  // Decides the wording and the format of every reward below: counted points for a ranking, an
  // amount in the wallet's currency otherwise.
  const countsPoints = isRanking(campaign);
  // Eligibility is hidden only if the campaign is a ranking and its configuration says so; the
  // same flag on a campaign that is not a ranking has no effect.
  const showsTargets = campaign.hasEligibility && !(countsPoints && rankingConfig?.extra?.hideEligibility);
  // The empty list stands in for a missing configuration, award group or awards, so the length
  // check and the search for extra targets need no further guards.
  const awards = rankingConfig?.rankingAwardGroup?.rankingAwards ?? [];

  // A plain function and not a component, since it uses no hooks and is called while drawing. The
  // class name matters only for facts that take half a row; without one the fact fills the whole
  // row.
  const fact = (label: string, content: ReactNode, className?: string) => (
    <div className={className}>
      <dt>{label}</dt>
      <dd>{content}</dd>
    </div>
  );
  return (
    <>
      <Subheader title="Resumo" />
      <dl className={cx(classes.box, classes.facts)}>
        {fact("Nome da campanha:", <strong>{campaign.name}</strong>)}
        {fact("Anunciante:", campaign.company?.name)}
        {fact("Inicio:", DayFormatter(campaign.campaignStart), classes.half)}
        {fact("Fim:", DayFormatter(campaign.campaignEnd), classes.half)}
        {fact("Tipo de campanha:", campaign.customOptions?.overrideTypeName || campaign.campaignType?.name)}
        {!!productCampaigns?.length &&
          fact(
            "Produtos participantes:",
            <ul>
              {productCampaigns.map((line) => (
                <ProductLine key={line.id} line={line} countsPoints={countsPoints} />
              ))}
            </ul>,
          )}
        {!!showsTargets &&
          fact(
            "Elegibilidade:",
            <ul>
              {targetGroups?.map((group) => (
                <TargetLines key={group.id} group={group} />
              ))}
            </ul>,
          )}
        {awards.length > 0 &&
          fact(
            "Prêmios:",
            <>
              <ul>
                {awards.map(({ id, targetId, position, awardOption }) => (
                  <li key={id}>
                    <strong>
                      {targetId && "*"}
                      {position}º
                    </strong>{" "}
                    - {awardOption?.option} {awardOption?.award?.name}
                  </li>
                ))}
              </ul>
              {awards.some(({ targetId }) => targetId) && (
                <>
                  <strong>*</strong> Prêmio com meta adicional
                </>
              )}
            </>,
          )}
      </dl>
      {description && (
        <>
          <Subheader title="Informações" />
          <RichText className={classes.box}>{description}</RichText>
        </>
      )}
    </>
  );
});

/** A product with what a sale brings, and the times when it brings more. */
const ProductLine = observer(function ProductLine({
  line: { product, reward, productBoosts },
  countsPoints,
}: {
  line: ProductCampaign;
  countsPoints: boolean;
}) {
  // The order counts: the plural name comes first, the singular second.
  const [plural, singular] = CustomRealmOptions.walletName();
  // May be missing. Then a boosted reward falls back to the same unit as a normal one.
  const boostedName = RealmStore.customFlags.walletProps?.walletName;
  // Secret boosts are dropped before the length is checked, so a product whose boosts are all
  // secret shows no empty list and does not give them away.
  const boosts = productBoosts?.filter((boost) => !isSecret(boost));
  // Draws an amount with its unit. Outside a ranking the singular depends on the amount after the
  // quotation: an amount of 0.5 at a quotation of 2 gives 1 and takes the singular, while an
  // amount of 1 gives 2 and takes the plural.
  const points = (amount: number, name?: string) => {
    // Ranking points are counted, not paid.
    const isOne = amount * (countsPoints ? 1 : RealmStore.walletQuotation) === 1;
    // Rankings have a fixed unit, the others the wallet's own names. A name passed by the caller
    // wins over both.
    const unit = countsPoints ? (isOne ? "ponto" : "pontos") : isOne ? singular : plural;
    return (
      <>
        <strong>{countsPoints ? figure(amount) : <CurrencyHandler value={amount} />}</strong> {name || unit}
      </>
    );
  };
  // In a ranking a reward of 1 is left out and the product stands alone. A boost is shown as the
  // resulting reward, not as its rate: a reward of 10 at a rate of 2 reads 20.
  return (
    <li>
      {product?.name}
      {!(countsPoints && Number(reward) === 1) && <> - {points(reward)}</>}
      {!!boosts?.length && (
        <ul>
          {boosts.map(({ id, boostStart, boostEnd, rate }) => (
            <li key={id}>
              <RocketLaunch />
              {DayFormatter(boostStart)} até {DayFormatter(boostEnd)} - {points(reward * rate, boostedName)}
            </li>
          ))}
        </ul>
      )}
    </li>
  );
});

/** What the participant has to reach: their own target, that of their store, else that of the campaign. */
function TargetLines({ group }: { group: TargetGroup }) {
  // Only the first entry counts, and one for the user hides one for the store.
  const own = group.targetUsers?.[0] ?? group.targetStores?.[0];
  // Once there is an own entry its target is final: if that is empty, the target of the group is
  // not tried and the line says that none was found.
  const target = own ? own.target : group.target;
  if (!target) return <li>Meta não encontrada</li>;
  return target.productTargets?.map(({ id, description, productTargetProducts, target: amount }) => {
    // Several products of one target are alternatives, hence "ou" between their names. They serve
    // as the label only for an own target without a description; a shared target, or one without
    // product names, takes the title of the group.
    const products = productTargetProducts?.map(({ product }) => product?.name).join(" ou ");
    return (
      <li key={id}>
        {description || (own && products) || group.title} -{" "}
        <strong>
          <RichText component="span">{group.prefix}</RichText>
          {figure(amount ?? 0)}
          <Unit>{group.sufix}</Unit>
        </strong>
      </li>
    );
  });
}
