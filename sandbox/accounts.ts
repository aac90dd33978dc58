/** The accounts that the READMEs list, by the names that tests call them. */
export const accounts = {
  seller: "10000000108",
  manager: "10000000280",
  master: "10000000361",
  admin: "10000000442",
  merchant: "10000000523",
  withoutStore: "10000000604",
  newcomer: "10000000795",
  blocked: "10000000876",
  invited: "22378432100",
  openTasks: "15381927053",
  bareValues: "01234567890",
  adminOfTwo: "92343483116",
  merchantOfVek: "92881675875",
  barelyKnown: "17534697832",
  outdated: "10000000957",
};

export type AccountName = keyof typeof accounts;

export const password = "lumora123";
