import type { Route } from "@trevon/core";
import { ActivationRoutes } from "activation/ActivationRoutes";
import { PublicApp } from "./PublicApp";
import logo from "./pictures/logo.svg";

const routes: Route[] = [{ path: "act", component: () => <ActivationRoutes logo={logo} /> }];

/** The pages on which a customer confirms and pays a plan, in the colour of the carrier. */
export default function ActivationApp({ api }: { api: string }) {
  return <PublicApp api={api} routes={routes} primary="#FF6D00" />;
}
