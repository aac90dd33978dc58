import type { AgreementEvidence } from "stores";

/** Describes the device on which a participant accepts or rejects a campaign. */
export async function deviceEvidence(): Promise<AgreementEvidence> {
  const { userAgent } = navigator;
  // The answer of the participant counts, however little is known of the device.
  const details = await import("bowser").then(
    ({ default: bowser }) => bowser.parse(userAgent),
    () => ({}),
  );
  return { platform: { userAgent, ...details } };
}
