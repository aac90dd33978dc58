import { detailsOf, Failure } from "@trevon/core";

/** A refusal in a screen's own words. A lost answer is none: what was sent may have been carried out. */
export function reworded(failure: unknown, message: string) {
  const details = detailsOf(failure);
  return details.unanswered ? failure : new Failure({ ...details, message });
}
