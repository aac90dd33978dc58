import { RealmStore, UserStore } from "@trevon/core";
import {
  appStateStore,
  campaignsStore,
  checklistsStore,
  enabledAwardGroupsStore,
  myAwardExchangesStore,
  mySalesStore,
  myTransactionsStore,
  salesStore,
  storesStore,
  ticketsStore,
  userScoresStore,
} from "stores";
import { chooseCompany, storedCompany } from "./company";

/** Chooses the company on whose behalf the user works. */
export function onLogin() {
  const { vendors = [], merchants = [], customFlags } = UserStore.logged!;
  const [vendor] = vendors;
  chooseCompany(vendor ?? null, merchants[0] ?? null);
  if (vendor?.company?.companyConfig?.checklistEnabled) checklistsStore.checklistEnabled = true;
  const stored = storedCompany();
  if (stored) chooseCompany(stored.vendor, stored.merchant);
  // The campaigns load while the screen that shows them is still on its way; it tells of a failure too.
  if (!customFlags?.onlyAwards && !RealmStore.customFlags.onlyAwards) appStateStore.fetch();
}

/** Clears what the stores hold of the participant, so that the next user never sees it. */
export function onLogout() {
  appStateStore.reset();
  storesStore.forget({ sellerStore: null, called: false });
  salesStore.forget({ userSalesResult: [], countValidatingResult: 0 });
  enabledAwardGroupsStore.forget({ availableResult: [] });
  campaignsStore.forget({ managerAvailableResult: [], availableResult: [] });
  ticketsStore.forget({ pendingResult: null });
  checklistsStore.forget({ inMyStoresResult: null });
  userScoresStore.forget({ workingModel: null });
  for (const store of [mySalesStore, myTransactionsStore, myAwardExchangesStore, ticketsStore])
    store.reset([]);
}
