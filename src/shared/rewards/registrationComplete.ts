import { RealmStore, UserStore } from "@trevon/core";

/** Whether the participant has given all data that the realm needs to hand out awards. */
export function registrationComplete() {
  const { requirePis, canInputCpf, requireAddress } = RealmStore.customFlags;
  const { userDetail, cpfVerified, contactData } = UserStore.logged ?? {};
  return (
    UserStore.dataConfirmed &&
    (!requirePis || Boolean(userDetail?.pis)) &&
    (!canInputCpf || Boolean(cpfVerified)) &&
    (!requireAddress || Boolean(contactData))
  );
}
