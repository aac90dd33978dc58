export * from "./format/formatters";
export { ResourceLoader } from "./format/ResourceLoader";
export { Form } from "./forms/Form";
export { Listener } from "./forms/Listener";
export { PageError } from "./frame/PageError";
export { PageLoading } from "./frame/PageLoading";
export { buildTheme } from "./frame/theme";
export * from "./rest/api";
export { Collection } from "./rest/Collection";
export * from "./rest/failure";
export type { Filter, Include, Where } from "./rest/filter";
export { type Attributes, type Id, Model } from "./rest/Model";
export { readPath } from "./rest/paths";
export {
  NavigationProvider,
  type Route,
  Router,
  type ScreenProps,
  ScrollToTop,
  useParams,
  useRouter,
} from "./router/Router";
export { Navigation, RouterStore } from "./router/RouterStore";
export { AccessRoutesStore } from "./session/AccessRoutesStore";
export { AppStore } from "./session/AppStore";
export { isPhone } from "./session/device";
export type { LoggedUser, UserFlags, UserNotification } from "./session/LoggedUser";
export { type Realm, type RealmConfig, type RealmFlags, RealmStore } from "./session/RealmStore";
export { openOutside, type PhoneShell, phoneShell } from "./session/shell";
export { AccountStore, UserStore } from "./session/UserStore";
