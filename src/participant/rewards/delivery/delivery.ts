import type { Model } from "@trevon/core";
import { type KeyboardEvent, useEffect, useEffectEvent } from "react";
import type { AwardExchange, AwardOption } from "stores";

/** What every delivery input gets: it writes where the award goes into the exchange, and says if that is enough. */
export interface DeliveryProps {
  model: Model<AwardExchange>;
  onChangeValidationState: (isValid: boolean) => void;
  onKeyPress: (event: KeyboardEvent) => void;
  /** The participant's stored data have what the kind needs. */
  showSave: boolean;
  /** Empty for an open value. */
  option: Partial<AwardOption>;
  awardId: string;
  awardName: string;
}

type Destination = Pick<AwardExchange, "input" | "inputDetail">;

/** For the kinds that ask nothing: the exchange goes to what is shown, also when that changes. */
export function useDestination(
  { model, onChangeValidationState }: DeliveryProps,
  destination: Destination | null,
) {
  const report = useEffectEvent((text: string) => {
    const fields: Destination | null = JSON.parse(text);
    if (fields) model.set(fields);
    onChangeValidationState(fields !== null);
  });
  const text = JSON.stringify(destination);
  useEffect(() => report(text), [text]);
}
