import { lazyScreen, Router } from "@trevon/core";
import { ProductList } from "./ProductList";

const ProductEditor = lazyScreen(() => import("./ProductEditor"));

const routes = [
  { path: "/add", component: ProductEditor },
  { path: "/:id", component: ProductEditor },
  { path: "/", component: ProductList },
];

export const ProductRoutes = () => <Router routes={routes} />;
