import { lazyScreen, Router } from "@trevon/core";
import { PlainStoreList } from "./PlainStoreList";

const PlainStoreDetail = lazyScreen(() => import("./PlainStoreDetail"));

const routes = [
  { path: "/:id", component: PlainStoreDetail },
  { path: "/", component: PlainStoreList },
];

export const PlainStoreRoutes = () => <Router routes={routes} />;
