import type { Vendor } from "stores";

const PLATFORM_COMPANY = 1;

/** The platform's own company, which speaks to the users of every app. */
export const isPlatform = ({ companyId }: Vendor) => companyId === PLATFORM_COMPANY;

/** The app of this realm takes no push notifications. */
export const mayPush = ({ realm }: Vendor) => realm !== "vek_trade";

/** The vendors that share the platform's app must not browse its users. */
export const mayNameUsers = (vendor: Vendor) => vendor.realm !== "lumora" || isPlatform(vendor);
