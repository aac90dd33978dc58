import { AppStore, type Id, UserStore } from "@trevon/core";
import { runInAction } from "mobx";
import { type MerchantRecord, merchantsStore, type Vendor, vendorsStore } from "stores";

const KEY = "currentVendor";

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
}

/** The user picked a company in the selector; the device remembers it. */
export function pickCompany(choice: CompanyChoice | null) {
  const company = choice && findCompany(choice);
  if (!company) return;
  chooseCompany(company.vendor, company.merchant);
  localStorage.setItem(KEY, JSON.stringify({ id: choice.id, type: choice.type }));
}

/** The company that an office user chose on this device, unless it belongs to another user. */
export function storedCompany() {
  if (!UserStore.logged?.isOfficeUser || AppStore.device.isMobile) return null;
  try {
    return findCompany(JSON.parse(localStorage.getItem(KEY) ?? "null"));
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
