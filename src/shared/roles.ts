import { UserStore } from "@trevon/core";
import { ROLE } from "stores";

/** The roles that screens ask for by the name that the backend gives them. */
const ROLE_NAME = {
  master: "Administrador Master",
  administrator: "Administrador",
  operations: "Operacional Lumora",
  support: "Suporte N1",
} as const;

export const hasRole = (...roles: (keyof typeof ROLE_NAME)[]) =>
  roles.some((role) => UserStore.can(ROLE_NAME[role]));

export const isMaster = () => hasRole("master");

/** Opens the pages of users, and decides what each of them may do in the office. */
export const managesUsers = () => hasRole("master", "support", "operations");

export const hasMerchantRole = () => UserStore.logged?.roles?.some(({ id }) => id === ROLE.merchant) ?? false;
