import { type LoggedUser, RealmStore, UserStore } from "@trevon/core";

/* Each step of a redemption asks for a registration of its own; they are alike, but not the same. */

/** Only this realm holds awards back until the CPF is verified. */
export const lacksVerifiedCpf = ({ realm, cpfVerified }: Partial<LoggedUser>) =>
  realm === "melvo_campanhas" && !cpfVerified;

export const lacksComplementaryData = ({
  userDetail,
  contactDataId,
  userDocumentValidationId,
}: Partial<LoggedUser>) =>
  ![
    userDetail?.educationLevel,
    userDetail?.workPassport,
    userDetail?.pixData,
    contactDataId,
    userDocumentValidationId,
  ].every(Boolean);

const isUnconfirmed = () =>
  (!UserStore.dataConfirmed && RealmStore.confirmationMethod !== "DISABLED") ||
  lacksVerifiedCpf(UserStore.logged ?? {});

const lacksAddress = () => Boolean(RealmStore.customFlags.requireAddress && !UserStore.logged?.contactData);

function lacksPis() {
  const detail = UserStore.logged?.userDetail;
  return Boolean(RealmStore.customFlags.requirePis && detail && !detail.pis);
}

const lacksComplement = () =>
  Boolean(RealmStore.customFlags.useComplementaryData) && lacksComplementaryData(UserStore.logged ?? {});

/** The catalogue reminds of what is missing. */
export const needsReminder = () => isUnconfirmed() || lacksAddress() || lacksPis();

/** The page that has to be filled in before the catalogue opens an award. */
export function pageBeforeAward() {
  if (isUnconfirmed() || lacksAddress()) return "/info-confirmation";
  return lacksComplement() ? "/my-account/info-steps" : null;
}

/** The values of an award stay closed, however its page was reached. */
export const blocksOptions = () => isUnconfirmed() || lacksPis();
