/*
 * Ties each award input key to the component that handles its delivery and, for some kinds, to a
 * test of the participant's stored profile. The lookup takes an award record and returns one such
 * entry. E-mail, CPF and PIX carry no test here: their components look at the stored value
 * themselves and show a message when it is absent.
 */
import type { LoggedUser } from "@trevon/core";
import type { ComponentType } from "react";
import type { AwardInput, AwardRecord } from "stores";
import { BilletDeliveryInput } from "./BilletDeliveryInput";
import { CardDeliveryInput } from "./CardDeliveryInput";
import type { DeliveryProps } from "./delivery";
import { PhoneDeliveryInput } from "./PhoneDeliveryInput";
import { PointsTransferInput } from "./PointsTransferInput";
import { AddressDeliveryInput, BankAccountDeliveryInput } from "./profileInputs";
import { CpfDeliveryInput, EmailDeliveryInput, PixDeliveryInput } from "./registeredInputs";

/**
 * A kind without hasData is not a kind with missing data, so a caller has to tell an absent test
 * from a falsy result.
 */
interface Kind {
  Input: ComponentType<DeliveryProps>;
  /** Whether the participant has stored what the kind needs, if it needs anything. */
  hasData?: (user: LoggedUser) => unknown;
}

/**
 * Typed as a Record over the key type, so a key added to AwardInput does not compile until it has
 * an entry here.
 */
const kinds: Record<AwardInput["key"], Kind> = {
  ADDRESS: { Input: AddressDeliveryInput, hasData: ({ contactData }) => contactData?.postalCode },
  BANK_ACCOUNT: {
    Input: BankAccountDeliveryInput,
    // Gives the last value when all three are truthy, otherwise the first falsy one: a bank and an
    // account without an agency yield undefined. Use it for its truthiness, not as a boolean.
    hasData: ({ userDetail }) => userDetail?.bankId && userDetail.account && userDetail.agency,
  },
  BILLET: { Input: BilletDeliveryInput },
  CARD: { Input: CardDeliveryInput, hasData: ({ userCards }) => userCards?.length },
  CPF: { Input: CpfDeliveryInput },
  EMAIL: { Input: EmailDeliveryInput },
  LIVELO: { Input: PointsTransferInput },
  PHONE: { Input: PhoneDeliveryInput },
  PIX: { Input: PixDeliveryInput },
};

/** An award of an unknown kind goes by e-mail. */
export const deliveryKind = ({ awardInput }: AwardRecord) =>
  (awardInput && kinds[awardInput.key]) ?? kinds.EMAIL;
