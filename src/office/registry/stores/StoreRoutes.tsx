import { lazyScreen, Router } from "@trevon/core";
import { StoreList } from "./StoreList";

const StoreEditor = lazyScreen(() => import("./StoreEditor"));

const routes = [
  { path: "/add", component: StoreEditor },
  { path: "/:id", component: StoreEditor },
  { path: "/", component: StoreList },
];

export const StoreRoutes = () => <Router routes={routes} />;
