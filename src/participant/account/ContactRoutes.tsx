/*
 * Leads to the contact page or to a ticket, whose lazily loaded screen serves new and existing
 * ones.
 */
import { lazyScreen, screens } from "@trevon/core";
import { ContactScreen } from "./contact/ContactScreen";

const TicketScreen = lazyScreen(() => import("./contact/TicketScreen"));

/**
 * "/:id" would match "new" as well, so "/new" stands before it.
 */
export const ContactRoutes = screens([
  { path: "/new", component: TicketScreen },
  { path: "/:id", component: TicketScreen },
  { path: "/", component: ContactScreen },
]);
