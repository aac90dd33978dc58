/*
 * Maps the paths of the account area to their screens. The menu at "/" is imported directly and
 * comes with this module, while each other screen sits behind a dynamic import in a callback
 * handed to lazyScreen, so its code can be split off and fetched when needed. The result is a
 * component that another route list can mount.
 */
import { lazyScreen, screens } from "@trevon/core";
import { MyAccountMenu } from "./menu/MyAccountMenu";

/**
 * Paths are relative to the mount point: mounted under my-account, as in the tests, "/pis" is
 * reached at /my-account/pis.
 */
export const MyAccountRoutes = screens([
  { path: "/personal-data", component: lazyScreen(() => import("./personal/PersonalDataScreen")) },
  { path: "/work-data", component: lazyScreen(() => import("./personal/WorkDataScreen")) },
  { path: "/documents", component: lazyScreen(() => import("./documents/DocumentsScreen")) },
  { path: "/my-data", component: lazyScreen(() => import("./personal/MyDataScreen")) },
  { path: "/work-place", component: lazyScreen(() => import("./workplace/WorkplaceScreen")) },
  { path: "/change-password", component: lazyScreen(() => import("./personal/ChangePasswordScreen")) },
  { path: "/my-bank-account", component: lazyScreen(() => import("./personal/BankAccountScreen")) },
  { path: "/my-address", component: lazyScreen(() => import("./personal/AddressScreen")) },
  { path: "/terms-of-use", component: lazyScreen(() => import("./menu/TermsOfUsePlaceholder")) },
  { path: "/consent/:id", component: lazyScreen(() => import("./consent/ConsentDetailScreen")) },
  { path: "/consent", component: lazyScreen(() => import("./consent/ConsentListScreen")) },
  { path: "/info-steps", component: lazyScreen(() => import("./steps/InfoStepsScreen")) },
  { path: "/pis", component: lazyScreen(() => import("./personal/PisScreen")) },
  { path: "/working-hour", component: lazyScreen(() => import("./personal/WorkingHoursScreen")) },
  { path: "/admission-date", component: lazyScreen(() => import("./personal/AdmissionDateScreen")) },
  { path: "/", component: MyAccountMenu },
]);
