import { request } from "../rest/api";

/** Checks the code that a person received; gives the proof that the telephone is theirs. */
export type ConfirmCode = (code: string) => Promise<string>;

/** Sends a code by SMS to a number, or to the number that is stored for a login name. */
export async function sendCode(to: { mobile: string } | { username: string }): Promise<ConfirmCode> {
  await request("users/send-sms", { method: "POST", body: to });
  return async (code) =>
    (await request("users/confirm-sms", { method: "POST", body: { ...to, code } })).proof;
}

/** Waits for the code where the device hands received codes to the page; elsewhere it never answers. */
export async function readSms(): Promise<string> {
  if (!("OTPCredential" in window)) return new Promise(() => {});
  const waiting = new AbortController();
  setTimeout(() => waiting.abort(), 180_000);
  const request = { otp: { transport: ["sms"] }, signal: waiting.signal };
  const received = (await navigator.credentials.get(request as CredentialRequestOptions)) as any;
  return received.code;
}
