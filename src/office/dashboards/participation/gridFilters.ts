import { UserStore, type Where } from "@trevon/core";
import { PLATFORM_REALM } from "shared/companies";
import { currentCompanyId, merchantsStore, vendorsStore } from "stores";

/** The vendor of the platform itself, whose people take part in campaigns of all companies. */
const PLATFORM_VENDOR = 1;

/** The conditions of the grids: who registered, and who was invited but did not. */
export function gridFilters(chosenRoles: string[]): { registered: Where; invited: Where } {
  const { currentVendor } = vendorsStore;
  const { currentMerchant } = merchantsStore;
  const roles = chosenRoles.length > 0 && { roleDetail: { inq: chosenRoles } };
  const { realm } = UserStore.logged!;

  let people: Where = { user: { realm } };
  if (currentVendor?.realm === PLATFORM_REALM && currentVendor.id !== PLATFORM_VENDOR) {
    const campaign = { companyId: currentVendor.companyId };
    people = { user: { realm: currentVendor.realm, campaignUsers: { campaign } } };
  } else if (!currentVendor && currentMerchant) {
    const customStores = { companyId: currentMerchant.companyId };
    people = { user: { realm }, store: { merchantId: currentMerchant.id, customStores } };
  }
  return {
    registered: { ...people, ...roles },
    invited: { companyId: currentCompanyId(), resolved: 0, ...roles },
  };
}
