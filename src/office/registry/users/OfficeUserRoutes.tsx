import { lazyScreen, screens } from "@trevon/core";
import { OfficeUserList } from "./OfficeUserList";

const UserPreRegistration = lazyScreen(() => import("./UserPreRegistration"));
const UserDetailPage = lazyScreen(() => import("./UserDetailPage"));

export const OfficeUserRoutes = screens([
  { path: "/add", component: UserPreRegistration },
  { path: "/:id/edit", component: UserPreRegistration },
  { path: "/:id", component: UserDetailPage },
  { path: "/", component: OfficeUserList },
]);
