import { Router } from "@trevon/core";
import { ProductEditor } from "./ProductEditor";
import { ProductList } from "./ProductList";

const routes = [
  { path: "/add", component: ProductEditor },
  { path: "/:id", component: ProductEditor },
  { path: "/", component: ProductList },
];

export const ProductRoutes = () => <Router routes={routes} />;
