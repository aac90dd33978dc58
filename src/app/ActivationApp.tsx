import type { Route } from "@trevon/core";
import { PublicApp } from "./PublicApp";

const routes: Route[] = [];

/** The pages on which a customer confirms and pays a plan. */
export default function ActivationApp({ api }: { api: string }) {
  return <PublicApp api={api} routes={routes} />;
}
