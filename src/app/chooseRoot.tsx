import { ScreenBoundary } from "@trevon/core";
import { lazy, Suspense } from "react";
import { api } from "shared/settings";
import { AppRoot } from "./AppRoot";

const ActivationApp = lazy(() => import("./ActivationApp"));
const SharedPostApp = lazy(() => import("./SharedPostApp"));

/** The first segment of the path chooses the root, once per page load. */
export function chooseRoot(pathname: string) {
  const root = pathname.split("/")[1];
  if (root !== "act" && root !== "comm") return <AppRoot />;
  return (
    <ScreenBoundary>
      <Suspense>{root === "act" ? <ActivationApp api={api} /> : <SharedPostApp api={api} />}</Suspense>
    </ScreenBoundary>
  );
}
