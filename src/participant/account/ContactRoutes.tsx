import { lazyScreen, type Route, Router } from "@trevon/core";
import { ContactScreen } from "./contact/ContactScreen";

const TicketScreen = lazyScreen(() => import("./contact/TicketScreen"));

const routes: Route[] = [
  { path: "/new", component: TicketScreen },
  { path: "/:id", component: TicketScreen },
  { path: "/", component: ContactScreen },
];

export const ContactRoutes = () => <Router routes={routes} />;
