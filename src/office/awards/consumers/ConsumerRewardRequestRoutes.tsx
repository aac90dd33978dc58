import { Router } from "@trevon/core";
import { ConsumerRewardRequestList } from "./ConsumerRewardRequestList";

const routes = [{ path: "/", component: ConsumerRewardRequestList }];

export const ConsumerRewardRequestRoutes = () => <Router routes={routes} />;
