/*
 * Answers questions about the logged-in user's roles, read afresh on each call.
 */
import { UserStore } from "@trevon/core";
import { ROLE } from "stores";

export const isMaster = () => UserStore.can("Administrador Master");

export const hasMerchantRole = () => UserStore.logged?.roles?.some(({ id }) => id === ROLE.merchant) ?? false;
