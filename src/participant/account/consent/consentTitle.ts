/*
 * Builds a consent's title from its last company, or "a empresa" without one.
 */
import type { Model } from "@trevon/core";
import type { UserConsent } from "stores";

export const consentTitle = (consent: Model<UserConsent>) =>
  `Dados compartilhados com ${consent.g("consent.companies")?.at(-1)?.name ?? "a empresa"}`;
