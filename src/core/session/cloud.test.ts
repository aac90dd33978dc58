/*
 * Runs sendCode against a fake firebase/auth and checks that confirming the code also signs the
 * service's user out.
 */
import { expect, test, vi } from "vitest";
import type { CloudConfig } from "./AppStore";
import { sendCode } from "./cloud";

const auth = vi.hoisted(() => ({
  user: null as object | null,
  async signOut() {
    this.user = null;
  },
}));
vi.mock("firebase/auth", () => ({
  getAuth: () => auth,
  RecaptchaVerifier: class {
    clear() {}
  },
  signInWithPhoneNumber: async () => ({
    async confirm() {
      // Confirming logs in here, so the null expected below can only come from signOut.
      auth.user = {};
    },
  }),
}));

test("a confirmed telephone leaves no login at the service that confirmed it", async () => {
  const confirm = await sendCode(
    { apiKey: "a", projectId: "a", appId: "a" } as CloudConfig,
    "+5511987654321",
  );
  await confirm("123456");
  expect(auth.user).toBeNull();
});
