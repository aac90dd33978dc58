import { RealmStore, UserStore } from "@trevon/core";
import { appStateStore, checklistsStore } from "stores";
import { chooseCompany, storedCompany } from "./company";

/** Chooses the company on whose behalf the user works. */
export function onLogin() {
  const { vendors, merchants, customFlags } = UserStore.logged!;
  const vendor = vendors?.[0];
  chooseCompany(vendor ?? null, merchants?.[0] ?? null);
  if (vendor?.company?.companyConfig?.checklistEnabled) checklistsStore.checklistEnabled = true;
  const stored = storedCompany();
  if (stored) chooseCompany(stored.vendor, stored.merchant);
  // The campaigns load while the screen that shows them is still on its way; it tells of a failure too.
  if (!customFlags?.onlyAwards && !RealmStore.customFlags.onlyAwards) appStateStore.fetch();
}
