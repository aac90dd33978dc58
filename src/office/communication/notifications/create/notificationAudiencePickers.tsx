/*
 * Provides the lists in which an audience is ticked, one for each kind of audience. They work on
 * the draft's request: the grids share its ids, while the managers' picker keeps level and rede.
 * Choosing another audience empties ids but not level and rede, so those show up again when their
 * picker is reopened.
 */
import { useLoad } from "@trevon/core";
import { AutoComplete, EmptyMessage } from "draft";
import { observer } from "mobx-react-lite";
import {
  CampaignGrid,
  CategoryGrid,
  type Choice,
  ListGrid,
  NetworkGrid,
  StateGrid,
  UserGrid,
} from "office/communication/audienceGrids";
import { isPlatform } from "office/communication/vendorRules";
import { checkpointsStore, filterChoices, managersStore, type Vendor } from "stores";
import type { NotificationDraft } from "./NotificationDraft";

export interface PickerProps {
  draft: NotificationDraft;
}

/**
 * Ids go straight to the request. The draft's write would also drop the audience file's verdict
 * and look at the type again, which ticking a row does not call for.
 */
const choiceOf = ({ request }: NotificationDraft): Choice => ({
  ticked: request.g("ids"),
  onChange: (ids) => request.set({ ids }),
});

/**
 * Matches users with a stored notification token, since a push needs one.
 */
const takesPush = { userDetail: { notificationToken: { neq: null } } };

/**
 * Ticking push narrows the list at once; without it the spread of false adds nothing to the
 * filter.
 */
const Users = observer(({ draft }: PickerProps) => (
  <UserGrid
    {...choiceOf(draft)}
    filter={{ realm: draft.realm, ...(draft.push && takesPush) }}
    searchableFields={["id", "name", "cpf", "username"]}
    showId
    showRealm={isPlatform(draft.vendor)}
  />
));

const Cities = observer(({ draft }: PickerProps) => <StateGrid {...choiceOf(draft)} />);

/**
 * Ids must be read together with checkedFull: ticking the box for all and then row 3 gives
 * checkedFull true with ids [3].
 */
const Merchants = observer(({ draft }: PickerProps) => (
  <NetworkGrid
    {...choiceOf(draft)}
    allBut={draft.request.g("checkedFull")}
    onAllBut={(checkedFull) => draft.request.set({ checkedFull })}
  />
));

/**
 * The platform passes no company and so picks among the campaigns of every company.
 */
const Campaigns = observer(({ draft }: PickerProps) => (
  <CampaignGrid
    {...choiceOf(draft)}
    companyId={isPlatform(draft.vendor) ? undefined : draft.vendor.companyId}
    searchableFields={["company.name", "name"]}
  />
));

const Categories = observer(({ draft }: PickerProps) => (
  <CategoryGrid {...choiceOf(draft)} companyId={draft.vendor.companyId} />
));

/** Null for a company without a hierarchy in force. */
async function levelsOf(vendor: Vendor, realm: string) {
  const checkpoint = await checkpointsStore.activated(vendor.companyId);
  // Null must stay distinct from an empty list, which means a hierarchy in force that has no
  // levels to offer.
  if (!checkpoint?.id) return null;
  // The platform asks by app. Other companies ask for users of the realm who have a token and
  // belong to the checkpoint in force.
  const levels = await managersStore.distinct(
    isPlatform(vendor)
      ? { mode: "BY_APP", realm }
      : { user: { realm, ...takesPush }, change: { changeCheckpoints: { checkpointId: checkpoint.id } } },
  );
  // The request keeps levels as strings: level 2 is ticked as "2" and labelled N2.
  return levels?.map(String) ?? [];
}

const Managers = observer(function Managers({ draft: { request, vendor, realm } }: PickerProps) {
  // The realm is a dependency too, because the platform can switch the app while this picker is
  // open.
  const levels = useLoad(() => levelsOf(vendor, realm), [vendor, realm]);
  const networks = useLoad(() => filterChoices.networks({ company_id: vendor.companyId }), [vendor]);
  const { level = [], rede = [] } = request.attributes;
  // Levels or networks chosen earlier keep the list visible, so that they can still be removed.
  if (levels.answer === null && level.length + rede.length === 0) {
    return <EmptyMessage content="Esta empresa não tem uma hierarquia em vigor." />;
  }
  // The slice hands over a copy of rede, so the input cannot alter the request's array in place.
  return (
    <ListGrid
      title="Nível"
      load={levels}
      offered={levels.answer ?? []}
      labelOf={(number) => `N${number}`}
      ticked={level}
      onChange={(level) => request.set({ level })}
      titleBar={
        <AutoComplete
          label="Rede"
          placeholder="Pesquise pelo nome da Rede"
          size="small"
          suggestions={networks.answer ?? []}
          error={Boolean(networks.errorMessage)}
          helperText={networks.errorMessage}
          value={rede.slice()}
          onChange={(rede) => request.set({ rede })}
          sx={{ width: 320, my: 1 }}
        />
      }
    />
  );
});

export const notificationAudiencePickers = { Users, Cities, Merchants, Campaigns, Managers, Categories };
