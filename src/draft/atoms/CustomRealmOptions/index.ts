import { RealmStore, ResourceLoader } from "@trevon/core";

/** What the realm calls its points. Nothing is kept here, so that another realm counts at once. */
const CustomRealmOptions = {
  /** [plural, singular] */
  walletName: () => names(3, 2, "Zerins", "Zerin"),
  /** [plural, singular], abbreviated */
  walletShortName: () => names(1, 0, "zrns", "zrn"),
  walletIcon: () => {
    const config = RealmStore.walletConfig;
    return config ? ResourceLoader.load(config.walletIcon) : undefined;
  },
};

function names(plural: number, singular: number, ...defaults: [string, string]) {
  const list = RealmStore.walletConfig?.walletName;
  return list ? ([list[plural], list[singular]] as const) : defaults;
}

export default CustomRealmOptions;
