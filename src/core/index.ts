export * from "./format/formatters";
export * from "./format/numbers";
export { ResourceLoader } from "./format/ResourceLoader";
export { Form } from "./forms/Form";
export { fieldsOf } from "./forms/fieldsOf";
export { Listener } from "./forms/Listener";
export { PlainTextField, type PlainTextFieldProps, type TypedText } from "./forms/PlainTextField";
export { setupForm } from "./forms/setupForm";
export { App } from "./frame/App";
export { AwayNotices } from "./frame/AwayNotices";
export { keepPresses } from "./frame/keepPresses";
export { missingFileAdvice } from "./frame/newerVersion";
export { PageError } from "./frame/PageError";
export { PageLoading } from "./frame/PageLoading";
export { PasswordRule } from "./frame/PasswordRule";
export { ScreenBoundary } from "./frame/ScreenBoundary";
export { findSection, type SectionGroup, section } from "./frame/sections";
export type { FormRenderer } from "./frame/settings";
export { tellInFrame } from "./frame/tellInFrame";
export { pt, type Texts } from "./frame/texts";
export { buildTheme } from "./frame/theme";
export { UnknownPage } from "./frame/UnknownPage";
export { UpgradeNeeded } from "./frame/UpgradeNeeded";
export { WebLayout } from "./frame/WebLayout";
export { DataGrid } from "./grid/DataGrid";
export { DataGridColumn, type DataGridColumnProps } from "./grid/DataGridColumn";
export { DataGridFetch, type DataGridFetchProps } from "./grid/DataGridFetch";
export { RowButton } from "./grid/RowButton";
export { keyOf } from "./grid/rows";
export { saveAs } from "./grid/saveAs";
export type { SummaryEntry } from "./grid/summary";
export { TickColumn, toggled } from "./grid/TickColumn";
export { type Load, useLoad, useLoadFailures } from "./load/useLoad";
export * from "./rest/api";
export { Collection, type OpenOptions } from "./rest/Collection";
export * from "./rest/failure";
export type { Filter, Where } from "./rest/filter";
export { endLogin, whenLoginEnds } from "./rest/login";
export { type Attributes, type Id, Model } from "./rest/Model";
export { type Path, readPath } from "./rest/paths";
export type { AMOUNTS } from "./rest/readValue";
export { countWrites, followWrites, whenReadAgain } from "./rest/writes";
export { Link } from "./router/Link";
export { lazyScreen } from "./router/lazyScreen";
export {
  type Route,
  Router,
  type ScreenProps,
  ScrollToTop,
  useParams,
  useRouter,
} from "./router/Router";
export { Navigation, RouterStore } from "./router/RouterStore";
export { listWithEditor, screens } from "./router/screens";
export { AccessRoutesStore } from "./session/AccessRoutesStore";
export { AppStore } from "./session/AppStore";
export { client, isLoginLink, storedToken } from "./session/client";
export { isPhone } from "./session/device";
export type { Flag } from "./session/flag";
export type { LoggedUser, UserFlags, UserNotification } from "./session/LoggedUser";
export { type Realm, RealmStore } from "./session/RealmStore";
export { openOutside, phoneShell, type ScanOptions } from "./session/shell";
export { AccountStore, UserStore } from "./session/UserStore";
