import { lazyScreen, Router } from "@trevon/core";
import { AwardExchangeList } from "./AwardExchangeList";

const AwardExchangeInfo = lazyScreen(() => import("./AwardExchangeInfo"));

const routes = [
  { path: "/add", component: AwardExchangeInfo },
  { path: "/:id", component: AwardExchangeInfo },
  { path: "/", component: AwardExchangeList },
];

export const AwardExchangeRoutes = () => <Router routes={routes} />;
