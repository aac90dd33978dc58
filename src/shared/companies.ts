/* The companies that have rules of their own. */

/** The platform itself, which speaks to the users of every app. */
export const PLATFORM_COMPANY = 1;
/** The app that the vendors without one of their own share. */
export const PLATFORM_REALM = "lumora";
/** Its regionals are the states, and its administrators also follow the sellers. */
export const BRANTEL_COMPANY = 3;
/** Loads its sales from sheets, which its dashboard shows first. */
export const PRE_SALES_COMPANY = 8397;
/** Accounts for its payments by contract. */
export const CONTRACTS_COMPANY = 10373;
