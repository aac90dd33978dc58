/*
 * Shows the highlighted group of awards on the home and lets a tap on one of them open the
 * matching dialogs. The groups are requested only if the store holds none yet.
 */
import { useLoad } from "@trevon/core";
import { AwardWeekHighlights, CustomRealmOptions } from "draft";
import { observer } from "mobx-react-lite";
import { useAwardTap } from "participant/rewards/useAwardTap";
import { enabledAwardGroupsStore } from "stores";
import { HighlightSkeleton } from "./CardSkeletons";

/** What the participant could redeem points for. */
export default observer(function HomeHighlights() {
  const { handleClickItem, dialogs } = useAwardTap();
  // A failure is not told: without them the home merely looks plainer.
  const { busy } = useLoad(
    () =>
      enabledAwardGroupsStore.availableResult.length > 0 ? undefined : enabledAwardGroupsStore.available(),
    [],
  );

  // Only the first highlighted group is shown, even if several are marked.
  const group = enabledAwardGroupsStore.availableResult.find((group) => group.g("isHighlight"));
  if (group) {
    return (
      <>
        <AwardWeekHighlights
          awardGroup={group.attributes}
          walletName={CustomRealmOptions.walletName()}
          handleClickItem={handleClickItem}
        />
        {dialogs}
      </>
    );
  }
  // The outline stands only while loading. If no group is highlighted, or the request failed,
  // nothing is drawn.
  return busy && <HighlightSkeleton />;
});
