/*
 * Shows what the places of a ranking win, with the locked prizes greyed out and a card for each
 * one that still has a sales target to meet. The prizes are loaded into the campaigns store and
 * read back from there; until they arrive, the awards in the ranking's configuration tell how many
 * rows to outline. The panel cuts the list to five rows, and the dialog shows the same list uncut.
 */
import Lock from "@mui/icons-material/Lock";
import { ResourceLoader, useLoad } from "@trevon/core";
import { InfoDialog, StdPicture } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { sumOf } from "shared/sumOf";
import { campaignsStore, type Participation, type PrizeRow } from "stores";
import { makeStyles } from "tss-react/mui";
import { DetailTable } from "../DetailTable";
import { AwardTargetCard } from "./AwardTargetCard";
import { DetailTableFrame } from "./DetailTableFrame";

const useStyles = makeStyles()((theme) => ({
  locked: { filter: "grayscale(100%)", opacity: 0.5 },
  position: { display: "flex", alignItems: "center", gap: theme.spacing(0.5), whiteSpace: "nowrap" },
  prize: { display: "flex", alignItems: "center", gap: theme.spacing(1) },
  picture: { width: 20, height: 20, objectFit: "contain" },
}));

/** What the first places win, and what has to be sold before some of it can be won. */
export const RankingPrizesPanel = observer(function RankingPrizesPanel({
  campaignUser,
}: {
  campaignUser: Participation;
}) {
  const [modal, setModal] = useState(false);
  const campaignId = campaignUser.g("campaignId");
  useLoad(() => campaignsStore.prizes(campaignId), [campaignId]);

  // Turns null into undefined, the form in which PrizeTable takes rows that are not there yet.
  const prizes = campaignsStore.prizesResult ?? undefined;
  const awards = campaignUser.g("campaign.rankingConfig.rankingAwardGroup.rankingAwards") ?? [];
  // Counts the loaded prizes, or the configured awards until then. With 3 awards configured the
  // outline has 3 rows; with 8 it has 5, and the button for the dialog is already there. An empty
  // loaded list counts as 0 and does not fall back to the awards.
  const count = (prizes ?? awards).length;
  return (
    <>
      <DetailTableFrame showMore={count > 4 ? () => setModal(true) : undefined}>
        <PrizeTable prizes={prizes?.slice(0, 5)} expected={Math.min(count, 5)} />
      </DetailTableFrame>
      {prizes?.map(
        (prize) =>
          !prize.achieved && prize.target && <AwardTargetCard key={prize.id} {...awardTarget(prize)} />,
      )}
      <InfoDialog open={modal} title="Premiação" onClose={() => setModal(false)}>
        <PrizeTable prizes={prizes} />
      </InfoDialog>
    </>
  );
});

/**
 * Draws both the short and the full list. The dialog leaves expected out, while the panel passes
 * it so that its outline is about as tall as the rows to come.
 */
function PrizeTable({ prizes, expected }: { prizes?: PrizeRow[]; expected?: number }) {
  const { classes, cx } = useStyles();
  return (
    <DetailTable
      rows={prizes}
      expected={expected}
      columns={[
        {
          title: "Rank",
          // The number is shown for an achieved prize; a locked one gets the padlock in its place,
          // with a title for screen readers.
          value: ({ position, achieved }) => (
            <span className={cx(classes.position, !achieved && classes.locked)}>
              {!!achieved && position}º {!achieved && <Lock fontSize="inherit" titleAccess="Bloqueado" />}
            </span>
          ),
        },
        {
          title: "Prêmio",
          value: ({ awardOption: { option, award }, achieved }) => (
            <span className={cx(classes.prize, !achieved && classes.locked)}>
              {award?.picture && (
                <StdPicture src={ResourceLoader.load(award.picture)} className={classes.picture} />
              )}
              <span>
                {option} {award?.name}
              </span>
            </span>
          ),
        },
      ]}
    />
  );
}

/** Sales beyond the target of one product do not make up for another. */
export function awardTarget({ awardOption: { option, award }, target }: PrizeRow) {
  // Each product counts up to its own target before the sum is made. With targets 10 and 5 and
  // sales 12 and 3, the sum is 10 + 3 = 13 out of 15; adding the raw sales would give 15 and make
  // the prize look reached.
  const productTargets = target?.productTargets ?? [];
  return {
    img: ResourceLoader.load(award?.picture),
    reward: option || award?.name,
    product: target?.description,
    target: sumOf(productTargets, (part) => part.target),
    currentSales: sumOf(productTargets, (part) => Math.min(part.sales, part.target)),
    productTargets,
  };
}
