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
      auth.user = { getIdToken: async () => (auth.user ? "proof" : null) };
      return auth;
    },
  }),
}));

test("the proof of a telephone leaves no login at the service that gave it", async () => {
  const confirm = await sendCode(
    { apiKey: "a", projectId: "a", appId: "a" } as CloudConfig,
    "+5511987654321",
  );
  expect(await confirm("123456")).toBe("proof");
  expect(auth.user).toBeNull();
});
