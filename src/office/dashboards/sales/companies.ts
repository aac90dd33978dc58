/** Its regionals are the states, and its administrators also follow the sellers. */
export const BRANTEL = 3;
/** Loads its sales from sheets, which its dashboard shows first. */
export const PRE_SALES_COMPANY = 8397;
