/*
 * Shows the award catalogue as tabs, one per group, or a single payment preference where the realm
 * has useFixAward set. The screen loads and filters the groups and picks between the two;
 * Catalogue draws the tabs and owns the dialogs that a tap on an award may open.
 */
import { Stack } from "@mui/material";
import { PageError, RealmStore, useLoad } from "@trevon/core";
import { CustomRealmOptions, FixedTabs, Loaded } from "draft";
import { observer } from "mobx-react-lite";
import { type AwardGroup, enabledAwardGroupsStore as groupsStore } from "stores";
import { useAwardTap } from "../useAwardTap";
import { FixedAwardPreference } from "./FixedAwardPreference";
import { IncompleteDataNotice, IphoneNotice, OwnPoints } from "./notices";
import { AwardCategoryTab, AwardHighlightsTab } from "./tabs";

/** What the participant can have for points. */
export const AwardListScreen = observer(function AwardListScreen() {
  // Groups already in the store are used as they are and no request goes out; an empty list is
  // asked for again on the next mount.
  const load = useLoad(() => (groupsStore.availableResult.length ? undefined : groupsStore.available()), []);
  // A highlight group stays even without awards of its own; any other group needs at least one, or
  // its tab would be empty.
  const groups = groupsStore.availableResult
    .map(({ attributes }) => attributes)
    .filter(({ awards, isHighlight }) => isHighlight || awards?.length);
  return (
    <Loaded load={load}>
      {groups.length === 0 ? (
        <PageError />
      ) : RealmStore.currentRealm.useFixAward ? (
        <FixedAwardPreference />
      ) : (
        <Catalogue groups={groups} />
      )}
    </Loaded>
  );
});

const Catalogue = observer(function Catalogue({ groups }: { groups: AwardGroup[] }) {
  // Called once here, so that all tabs share one handler and its dialogs are drawn once, outside
  // the tabs.
  const { handleClickItem, dialogs } = useAwardTap();
  const drawGroup = (awardGroup: AwardGroup) => {
    const { isHighlight } = awardGroup;
    const Tab = isHighlight ? AwardHighlightsTab : AwardCategoryTab;
    return (
      <Stack useFlexGap spacing={2} sx={{ p: 2 }}>
        {!!isHighlight && <IncompleteDataNotice />}
        <IphoneNotice />
        <OwnPoints />
        {!isHighlight && <IncompleteDataNotice />}
        <Tab
          awardGroup={awardGroup}
          walletName={CustomRealmOptions.walletName()}
          handleClickItem={handleClickItem}
        />
      </Stack>
    );
  };
  // The current tab is kept in the store and so outlives this screen, while the list may have
  // become shorter since. The minimum keeps it in range: tab 4 with three groups selects index 2.
  return (
    <>
      <FixedTabs
        dataProvider={groups}
        value={Math.min(groupsStore.currentTab, groups.length - 1)}
        onChange={(currentTab) => groupsStore.assign({ currentTab })}
        itemRenderer={drawGroup}
      />
      {dialogs}
    </>
  );
});
