import type { Route } from "@trevon/core";
import { PublicApp } from "./PublicApp";

const routes: Route[] = [];

/** A news post that a participant shared by link. */
export default function SharedPostApp({ api }: { api: string }) {
  return <PublicApp api={api} routes={routes} />;
}
