/*
 * Puts the week's highlights of an award group into a carousel under a heading, each with its
 * lowest price. A click hands the award back to the caller.
 */
import { Typography } from "@mui/material";
import Carousel from "draft/atoms/Carousel";
import { lowestPrice, type WalletName } from "shared/rewards/prices";
import type { AwardGroup, AwardRecord } from "stores";
import HighlightedAward from "../HighlightedAward";

interface Props {
  awardGroup: AwardGroup;
  walletName: WalletName;
  /**
   * Gets the whole record, while the card itself is given only the fields it shows.
   */
  handleClickItem: (award: AwardRecord) => void;
}

/** The awards of the week, to leaf through. */
export default function AwardWeekHighlights({ awardGroup, walletName, handleClickItem }: Props) {
  // With a null or empty list nothing is drawn, so no heading is left standing over an empty
  // carousel.
  const { weekHighlights } = awardGroup;
  if (!weekHighlights?.length) return null;
  return (
    <section>
      <Typography component="h2" variant="subtitle1" sx={{ mb: 1 }}>
        Destaques
      </Typography>
      <Carousel autoplay={false} autoplaySpeed={5000}>
        {weekHighlights.map((award) => (
          <HighlightedAward
            key={award.id}
            name={award.name}
            picture={award.picture}
            banner={award.banner}
            walletName={walletName}
            minCost={lowestPrice(award)}
            action={() => handleClickItem(award)}
          />
        ))}
      </Carousel>
    </section>
  );
}
