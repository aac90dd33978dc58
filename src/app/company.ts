import { AppStore, type Id, UserStore } from "@trevon/core";
import { runInAction } from "mobx";
import { type MerchantRecord, merchantsStore, type Vendor, vendorsStore } from "stores";

const KEY = "currentVendor";
/** The choice of the device when this tab was opened: while it loads, the user may press something in another one. */
let found = localStorage.getItem(KEY);
/** Where each tab keeps the company that this user works for in it, whatever is chosen in the others. */
const ownKey = () => `${KEY} ${UserStore.logged!.id}`;

/** Participants do not, nor does an office user on a phone, who sees what they see. */
const choosesCompany = () => UserStore.logged?.isOfficeUser && !AppStore.device.isMobile;

interface CompanyChoice {
  type: "Fornecedor" | "Varejo" | (string & {});
  id: Id;
}

/** Sets the company context in one step: the vendor, else the merchant, never both. */
export function chooseCompany(vendor: Vendor | null, merchant: MerchantRecord | null) {
  runInAction(() => {
    vendorsStore.currentVendor = vendor;
    merchantsStore.currentMerchant = vendor ? null : merchant;
  });
  if (choosesCompany()) remember(sessionStorage, ownKey());
}

function remember(storage: Storage, key: string) {
  const vendor = vendorsStore.currentVendor;
  const id = (vendor ?? merchantsStore.currentMerchant)?.id;
  if (id) storage.setItem(key, JSON.stringify({ id, type: vendor ? "Fornecedor" : "Varejo" }));
}

/** The user picked a company in the selector. */
export function pickCompany(choice: CompanyChoice | null) {
  const company = choice && findCompany(choice);
  if (!company) return;
  chooseCompany(company.vendor, company.merchant);
  shareCompany();
}

/** The device remembers the company of this page; the next new tab begins with it. */
export function shareCompany() {
  const { vendors, merchants } = UserStore.logged!;
  // Who has one company chooses none, and a colleague at the same device finds their own choice again.
  if ([...(vendors ?? []), ...(merchants ?? [])].length < 2) return;
  // The tab as well: the browser's way back may have led here from a page that worked for another one.
  remember(sessionStorage, ownKey());
  remember(localStorage, KEY);
  found = localStorage.getItem(KEY);
}

/** The company that an office user worked for in this tab, else on this device, if the user still has it. */
export function storedCompany() {
  if (!choosesCompany()) return null;
  return readCompany(sessionStorage.getItem(ownKey())) ?? readCompany(found);
}

function readCompany(stored: string | null) {
  try {
    return findCompany(JSON.parse(stored ?? "null"));
  } catch {
    return null;
  }
}

function findCompany(choice: CompanyChoice | null) {
  const { vendors, merchants } = UserStore.logged!;
  const chosen = ({ id }: { id: Id }) => String(id) === String(choice?.id);
  const vendor = (choice?.type === "Fornecedor" && vendors?.find(chosen)) || null;
  const merchant = (choice?.type === "Varejo" && merchants?.find(chosen)) || null;
  return vendor || merchant ? { vendor, merchant } : null;
}
