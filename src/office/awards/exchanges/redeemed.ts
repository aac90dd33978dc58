import type { AwardExchange } from "stores";

/** What was redeemed: a value of the participant's own, or an option of the award. */
export function redeemed({ customExchange: custom, awardOption: option }: Partial<AwardExchange>) {
  return {
    award: custom?.award ?? option?.award,
    price: custom?.price ?? option?.price,
  };
}
