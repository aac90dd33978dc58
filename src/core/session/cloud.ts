import { getAnalytics, logEvent as log } from "firebase/analytics";
import { getApps, initializeApp } from "firebase/app";
import { getAuth, RecaptchaVerifier, signInWithPhoneNumber } from "firebase/auth";
import type { CloudConfig } from "./AppStore";
import type { ConfirmCode } from "./phoneCheck";

const project = (config: CloudConfig) => getApps()[0] ?? initializeApp(config);

export function logEvent(config: CloudConfig, event: string) {
  log(getAnalytics(project(config)), event);
}

/** Sends a code by SMS; the service first makes sure that a person asked for it. */
export async function sendCode(config: CloudConfig, mobile: string): Promise<ConfirmCode> {
  const auth = getAuth(project(config));
  auth.languageCode = "pt-BR";
  const place = document.body.appendChild(document.createElement("div"));
  const verifier = new RecaptchaVerifier(auth, place, { size: "invisible" });
  try {
    const sent = await signInWithPhoneNumber(auth, mobile, verifier);
    return async (code) => {
      const { user } = await sent.confirm(code);
      const proof = await user.getIdToken();
      // That was a login of the service's own, which would outlive ours.
      await auth.signOut();
      return proof;
    };
  } finally {
    verifier.clear();
    place.remove();
  }
}
