import { RealmStore, UserStore } from "@trevon/core";
import { when } from "mobx";
import { appStateStore, checklistsStore } from "stores";
import { chooseCompany, storedCompany } from "./company";

/** Chooses the company on whose behalf the user works. */
export function onLogin() {
  const { vendors, merchants, customFlags } = UserStore.logged!;
  const first = { vendor: vendors?.[0] ?? null, merchant: merchants?.[0] ?? null };
  const { vendor, merchant } = storedCompany() ?? first;
  chooseCompany(vendor, merchant);
  if (first.vendor?.company?.companyConfig?.checklistEnabled) checklistsStore.checklistEnabled = true;
  // The campaigns of the realm load while the screen that shows them is still on its way; it tells of a failure too.
  when(
    () => RealmStore.realmResolved,
    () => {
      if (!customFlags?.onlyAwards && !RealmStore.customFlags.onlyAwards) appStateStore.fetch();
    },
  );
}
