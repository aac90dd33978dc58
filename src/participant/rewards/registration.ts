import { RealmStore, UserStore } from "@trevon/core";

/* Each step of a redemption asks for a registration of its own; they are alike, but not the same. */

function isUnconfirmed() {
  const { realm, cpfVerified } = UserStore.logged ?? {};
  return (
    (!UserStore.dataConfirmed && RealmStore.confirmationMethod !== "DISABLED") ||
    (realm === "melvo_campanhas" && !cpfVerified)
  );
}

const lacksAddress = () => Boolean(RealmStore.customFlags.requireAddress && !UserStore.logged?.contactData);

function lacksPis() {
  const detail = UserStore.logged?.userDetail;
  return Boolean(RealmStore.customFlags.requirePis && detail && !detail.pis);
}

function lacksComplement() {
  const { userDetail: detail, contactDataId, userDocumentValidationId } = UserStore.logged ?? {};
  const data = [
    detail?.educationLevel,
    detail?.workPassport,
    detail?.pixData,
    contactDataId,
    userDocumentValidationId,
  ];
  return Boolean(RealmStore.customFlags.useComplementaryData) && !data.every(Boolean);
}

/** The catalogue reminds of what is missing. */
export const needsReminder = () => isUnconfirmed() || lacksAddress() || lacksPis();

/** The page that has to be filled in before the catalogue opens an award. */
export function pageBeforeAward() {
  if (isUnconfirmed() || lacksAddress()) return "/info-confirmation";
  return lacksComplement() ? "/my-account/info-steps" : null;
}

/** The values of an award stay closed, however its page was reached. */
export const blocksOptions = () => isUnconfirmed() || lacksPis();
