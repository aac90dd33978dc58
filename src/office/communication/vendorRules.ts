import { PLATFORM_COMPANY, PLATFORM_REALM } from "shared/companies";
import type { Vendor } from "stores";

export const isPlatform = ({ companyId }: Vendor) => companyId === PLATFORM_COMPANY;

/** The app of this realm takes no push notifications. */
export const mayPush = ({ realm }: Vendor) => realm !== "vek_trade";

/** The vendors that share the platform's app must not browse its users. */
export const mayNameUsers = (vendor: Vendor) => vendor.realm !== PLATFORM_REALM || isPlatform(vendor);
