import { lazyScreen, Router } from "@trevon/core";
import { OfficeUserList } from "./OfficeUserList";

const UserPreRegistration = lazyScreen(() => import("./UserPreRegistration"));
const UserDetailPage = lazyScreen(() => import("./UserDetailPage"));

const routes = [
  { path: "/add", component: UserPreRegistration },
  { path: "/:id/edit", component: UserPreRegistration },
  { path: "/:id", component: UserDetailPage },
  { path: "/", component: OfficeUserList },
];

export const OfficeUserRoutes = () => <Router routes={routes} />;
