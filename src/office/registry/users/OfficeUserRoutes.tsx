/*
 * Maps the paths of the user section to their screens, with "/add" ahead of "/:id", whose pattern
 * would fit it too.
 */
import { lazyScreen, screens } from "@trevon/core";
import { OfficeUserList } from "./OfficeUserList";

const UserPreRegistration = lazyScreen(() => import("./UserPreRegistration"));

export const OfficeUserRoutes = screens([
  { path: "/add", component: UserPreRegistration },
  { path: "/:id/edit", component: UserPreRegistration },
  { path: "/:id", component: lazyScreen(() => import("./UserDetailPage")) },
  { path: "/", component: OfficeUserList },
]);
