import { useLoad, useRouter } from "@trevon/core";
import { AwardWeekHighlights, CustomRealmOptions } from "draft";
import { observer } from "mobx-react-lite";
import { type AwardRecord, enabledAwardGroupsStore } from "stores";
import { HighlightSkeleton } from "./CardSkeletons";

/** What the participant could redeem points for. */
export default observer(function HomeHighlights() {
  const router = useRouter();
  // A failure is not told: without them the home merely looks plainer.
  const { busy } = useLoad(
    () =>
      enabledAwardGroupsStore.availableResult.length > 0 ? undefined : enabledAwardGroupsStore.available(),
    [],
  );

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
  return busy && <HighlightSkeleton />;
});
