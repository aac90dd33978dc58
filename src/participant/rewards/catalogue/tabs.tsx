/*
 * Renders the rows of awards that a tab of the catalogue shows, either for the highlights or for
 * one category. Both tabs cut an award group into lists and hand them to two local sections, a
 * carousel and a scrolled list, which draw nothing when their list is missing or empty. The wallet
 * and the click handler pass through unchanged, so a click on a card or row ends in the caller's
 * handler with the whole award record.
 */
import { AppStore, useLoad } from "@trevon/core";
import { Award, AwardWeekHighlights, Carousel, HighlightedAward } from "draft";
import { observer } from "mobx-react-lite";
import { useScrolledPart } from "shared/hooks/useScrolledPart";
import { lowestPrice, type WalletName } from "shared/rewards/prices";
import { type AwardGroup, type AwardRecord, awardUsersStore } from "stores";
import { Section } from "../Section";

interface Offer {
  walletName: WalletName;
  handleClickItem: (award: AwardRecord) => void;
}

interface TabProps extends Offer {
  awardGroup: AwardGroup;
}

export const AwardHighlightsTab = observer(function AwardHighlightsTab({ awardGroup, ...offer }: TabProps) {
  // Runs on mount and is not waited for: until the favourites arrive, the other sections already
  // stand.
  useLoad(() => awardUsersStore.my(), []);
  const { bestChoices, mostExchanged } = awardGroup;
  return (
    <>
      <AwardWeekHighlights awardGroup={awardGroup} {...offer} />
      <AwardCards title="Melhores compras" awards={bestChoices} mini {...offer} />
      <AwardList title="Prêmios mais trocados" awards={mostExchanged} ranked {...offer} />
      <AwardList
        title="Meus favoritos"
        awards={awardUsersStore.myResult.flatMap(({ award }) => award ?? [])}
        {...offer}
      />
    </>
  );
});

export function AwardCategoryTab({ awardGroup: { awards }, ...offer }: TabProps) {
  const highlights = awards?.filter(({ isCategoryHighlight }) => isCategoryHighlight);
  return (
    <>
      <AwardCards title="Destaques da categoria" awards={highlights} {...offer} />
      <AwardList title="Opções de resgate" awards={awards} {...offer} />
    </>
  );
}

interface SectionProps extends Offer {
  title: string;
  awards?: AwardRecord[] | null;
}

const MINI_WIDTH = 120;
const ROW_WIDTH = 680;

const AwardCards = observer(function AwardCards({
  title,
  awards,
  mini,
  walletName,
  handleClickItem,
}: SectionProps & { mini?: boolean }) {
  if (!awards?.length) return null;
  // A window of 375 gives 375 / 120 = 3.125, so 3 cards; from 680 on it stays at 5, however wide
  // the window gets.
  const fitting = Math.floor(Math.min(AppStore.windowWidth, ROW_WIDTH) / MINI_WIDTH);
  // With only 2 awards a window that fits 3 shows 2 slides, so no place is left blank.
  const slides = mini ? Math.min(fitting, awards.length) : 1;
  return (
    <Section title={title}>
      <Carousel slidesToShow={slides} slidesToScroll={slides}>
        {awards.map((award) => (
          <HighlightedAward
            key={award.id}
            mini={mini}
            name={award.name}
            picture={award.picture}
            banner={mini ? null : award.banner}
            minCost={lowestPrice(award)}
            walletName={walletName}
            action={() => handleClickItem(award)}
          />
        ))}
      </Carousel>
    </Section>
  );
});

function AwardList({
  title,
  awards,
  ranked,
  walletName,
  handleClickItem,
}: SectionProps & { ranked?: boolean }) {
  // The hook has to run before the empty check, as React needs the same hooks on each render.
  const [part, end] = useScrolledPart(awards ?? [], 40);
  if (!part.length) return null;
  return (
    <Section title={title}>
      {part.map((award, index) => (
        <Award
          key={award.id}
          award={award}
          position={ranked ? index + 1 : undefined}
          walletName={walletName}
          action={() => handleClickItem(award)}
        />
      ))}
      {end}
    </Section>
  );
}
