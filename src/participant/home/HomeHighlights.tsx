import { useRouter } from "@trevon/core";
import { CustomRealmOptions } from "draft";
import { observer } from "mobx-react-lite";
import { useLayoutEffect } from "react";
import { type AwardRecord, enabledAwardGroupsStore } from "stores";
import { AwardWeekHighlights } from "../../draft/organisms/HighlightedAward/AwardWeekHighlights";
import { HighlightSkeleton } from "./CardSkeletons";

/** What the participant could redeem points for. */
export default observer(function HomeHighlights() {
  const router = useRouter();
  useLayoutEffect(() => {
    // Without them the home merely looks plainer.
    if (enabledAwardGroupsStore.availableResult.length === 0)
      enabledAwardGroupsStore.available().catch(() => {});
  }, []);

  const handleClickItem = ({ id, paused }: AwardRecord) => {
    if (!paused) router.push(`/award-list/${id}`);
  };
  const group = enabledAwardGroupsStore.availableResult.find((group) => group.g("isHighlight"));
  if (group) {
    return (
      <AwardWeekHighlights
        awardGroup={group.attributes}
        walletName={CustomRealmOptions.walletName()}
        handleClickItem={handleClickItem}
      />
    );
  }
  return enabledAwardGroupsStore.busy() && <HighlightSkeleton />;
});
