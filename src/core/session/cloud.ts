import { getAnalytics, logEvent as log } from "firebase/analytics";
import { getApps, initializeApp } from "firebase/app";
import { getAuth, RecaptchaVerifier, signInWithPhoneNumber } from "firebase/auth";
import type { CloudConfig } from "./AppStore";

const project = (config: CloudConfig) => getApps()[0] ?? initializeApp(config);

export function logEvent(config: CloudConfig, event: string) {
  log(getAnalytics(project(config)), event);
}

/** Sends a code by SMS; the service first makes sure that a person asked for it. */
export async function sendCode(config: CloudConfig, mobile: string) {
  const auth = getAuth(project(config));
  auth.languageCode = "pt-BR";
  const place = document.body.appendChild(document.createElement("div"));
  const verifier = new RecaptchaVerifier(auth, place, { size: "invisible" });
  try {
    const sent = await signInWithPhoneNumber(auth, mobile, verifier);
    return async (code: string) => {
      await sent.confirm(code);
      // That was a login of the service's own, which would outlive ours.
      await auth.signOut();
    };
  } finally {
    verifier.clear();
    place.remove();
  }
}
