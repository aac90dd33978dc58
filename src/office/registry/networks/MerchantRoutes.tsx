import { lazyScreen, Router } from "@trevon/core";
import { MerchantList } from "./MerchantList";

const MerchantEditor = lazyScreen(() => import("./MerchantEditor"));

const routes = [
  { path: "/add", component: MerchantEditor },
  { path: "/:id", component: MerchantEditor },
  { path: "/", component: MerchantList },
];

export const MerchantRoutes = () => <Router routes={routes} />;
