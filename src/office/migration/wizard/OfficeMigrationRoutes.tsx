/*
 * Ties the office wizard's paths to its steps. The order runs from seller to product, client data
 * and identity; payment by card adds address and card before the confirmation, while a boleto goes
 * there directly.
 */
import { Router } from "@trevon/core";
import { usePaymentSettled } from "shared/migration/steps";
import { OfficeMigrationProductStep } from "./OfficeMigrationProductStep";
import { OfficeMigrationSellerStep } from "./OfficeMigrationSellerStep";
import {
  OfficeMigrationAddressStep,
  OfficeMigrationCardStep,
  OfficeMigrationClientDataStep,
  OfficeMigrationIdentityStep,
  OfficeMigrationSuccessStep,
} from "./steps";

const routes = [
  { path: "/products", component: OfficeMigrationProductStep },
  { path: "/details", component: OfficeMigrationClientDataStep },
  { path: "/user-data", component: OfficeMigrationIdentityStep },
  { path: "/user-address", component: OfficeMigrationAddressStep },
  { path: "/user-payment", component: OfficeMigrationCardStep },
  { path: "/confirmation", component: OfficeMigrationSuccessStep },
  { path: "/", component: OfficeMigrationSellerStep },
];

/**
 * Nothing is drawn until the hook's answer is truthy. OfficeMigrationSuccessStep reads the payment
 * result once, when it mounts, and would miss one that came later.
 */
export const OfficeMigrationRoutes = () => usePaymentSettled() && <Router routes={routes} />;
