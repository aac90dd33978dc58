import { lazyScreen, Router } from "@trevon/core";
import { NewsList } from "./NewsList";

const NewsEditor = lazyScreen(() => import("./NewsEditor"));

const routes = [
  { path: "/add", component: NewsEditor },
  { path: "/:id", component: NewsEditor },
  { path: "/", component: NewsList },
];

export const NewsRoutes = () => <Router routes={routes} />;
