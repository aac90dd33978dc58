import { Stack } from "@mui/material";
import { PageError, RealmStore, UserStore, useLoad, useRouter } from "@trevon/core";
import { AlertDialog, CustomRealmOptions, FixedTabs, Loaded } from "draft";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { assign } from "shared/assign";
import { type AwardGroup, type AwardRecord, enabledAwardGroupsStore as groupsStore } from "stores";
import { pageBeforeAward } from "../registration";
import { FixedAwardPreference } from "./FixedAwardPreference";
import { IncompleteDataNotice, IphoneNotice, OwnPoints } from "./notices";
import { AwardCategoryTab, AwardHighlightsTab } from "./tabs";

/** What the participant can have for points. */
export const AwardListScreen = observer(function AwardListScreen() {
  const load = useLoad(() => (groupsStore.availableResult.length ? undefined : groupsStore.available()), []);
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
  const router = useRouter();
  const [error, setError] = useState(false);
  const [notCpf, setNotCpf] = useState(false);
  const isIdentified = Boolean(UserStore.logged?.cpf && UserStore.logged.email);

  const handleClickItem = ({ id, paused }: AwardRecord) => {
    if (paused) setError(true);
    else if (!isIdentified) setNotCpf(true);
    else router.push(pageBeforeAward() ?? `/award-list/${id}`);
  };
  if (notCpf && !isIdentified) {
    return (
      <AlertDialog
        open
        title="Atenção!"
        message="Seu CPF ou e-mail ainda não foram cadastrados."
        okButtonMessage="Cadastrar"
        onClose={() => setNotCpf(false)}
        onConfirm={() => router.push("/my-account/my-data")}
      />
    );
  }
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
  return (
    <>
      <FixedTabs
        dataProvider={groups}
        value={Math.min(groupsStore.currentTab, groups.length - 1)}
        onChange={(currentTab) => assign(groupsStore, { currentTab })}
        itemRenderer={drawGroup}
      />
      <AlertDialog
        open={error}
        title="Atenção!"
        message="Prêmio temporariamente indisponível, tente novamente mais tarde."
        onClose={() => setError(false)}
      />
    </>
  );
});
