import { lazyScreen, Router } from "@trevon/core";
import { VendorList } from "./VendorList";

const VendorEditor = lazyScreen(() => import("./VendorEditor"));

const routes = [
  { path: "/add", component: VendorEditor },
  { path: "/:id", component: VendorEditor },
  { path: "/", component: VendorList },
];

export const VendorRoutes = () => <Router routes={routes} />;
