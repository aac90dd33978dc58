/*
 * Builds a tick tree from the available awards: one branch for all of them, then one for each
 * listed award group with its awards as leaves. Ticks are worked out from the network's links and
 * a toggle writes back to the network, so no state is kept here.
 */
import Restricted from "@mui/icons-material/NewReleases";
import { Stack, Tooltip } from "@mui/material";
import { observer } from "mobx-react-lite";
import { awardRealmsStore } from "stores";
import { TickTree } from "../TickTree";
import { isLinked, type Network, type Offer, setLinked } from "./network";
import { AwardPicture } from "./networkFields";

/** Its awards are not listed, but come and go with "all". */
const HIDDEN_GROUP = 4;

/** The awards of one app, with a tick on those that the sellers of the network may redeem. */
export const MerchantAwardRealmList = observer(function MerchantAwardRealmList({
  network,
}: {
  network: Network;
}) {
  const offers = awardRealmsStore.availableAwardResult;
  // The map leaves one entry for each group id, in the order of first appearance: awards of groups
  // 7, 2 and 7 give the branches 7 and 2.
  const groups = new Map(
    offers.map((offer) => [offer.g("award.awardGroup.id"), offer.g("award.awardGroup.name")]),
  );
  groups.delete(HIDDEN_GROUP);

  // One linked award is enough for a tick, and a toggle then unlinks everything covered. With 1 of
  // 5 awards linked, the first click clears that one and the second links all 5. An empty list
  // counts as not ticked.
  const tick = (covered: Offer[]) => {
    const ticked = covered.some((offer) => isLinked(network, offer));
    return { ticked, onToggle: () => setLinked(network, covered, !ticked) };
  };
  // A restricted award is only ever ticked by itself.
  const tickFree = (all: Offer[]) => tick(all.filter((offer) => !offer.g("award.hasRestriction")));

  const leaf = (offer: Offer) => ({
    ...tick([offer]),
    id: offer.id,
    icon: offer.g("award.hasRestriction") ? (
      <Tooltip title="Esse prêmio possui restrição">
        <Restricted color="primary" aria-hidden={false} sx={{ position: "relative", zIndex: 2 }} />
      </Tooltip>
    ) : undefined,
    label: (
      <Stack component="span" direction="row" sx={{ alignItems: "center", gap: 1 }}>
        <AwardPicture picture={offer.g("award.picture")} />
        {offer.g("award.internalName") || offer.g("award.name")}
      </Stack>
    ),
  });
  // The leaves include the restricted awards of the group, although the branch's own tick passes
  // over them.
  const branches = [...groups].map(([id, label]) => {
    const members = offers.filter((offer) => offer.g("award.awardGroup.id") === id);
    return { ...tickFree(members), id, label, leaves: members.map(leaf) };
  });
  // Works on the full list of offers and not on the branches, which is how it also reaches the
  // awards that have no branch.
  const all = {
    ...tickFree(offers),
    id: "all",
    label: "Selecionar todos os prêmios não restritos",
    leaves: [],
  };
  return <TickTree alwaysOpen branches={[all, ...branches]} />;
});
