import { useLoad } from "@trevon/core";
import { useLayoutEffect, useState } from "react";
import { awardRealmsStore, merchantAwardRealmsStore } from "stores";
import type { Network } from "./network";

/** Asks for what an app offers, and answers which of it the network has, or what it has of all apps. */
export async function loadAwardLinks(network: Network, app: string, ofAllApps = false) {
  const [links] = await Promise.all([
    network.isNew ? undefined : merchantAwardRealmsStore.ofMerchant(network.id, ofAllApps ? undefined : app),
    awardRealmsStore.availableAwards(app),
  ]);
  return links;
}

/**
 * The app whose awards are edited. The network holds links only while they are those of this app, and is always saved
 * with them: what it was last saved with may have been the links of another app.
 */
export function useAppAwards(network: Network) {
  const [app, setApp] = useState("");
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another app is loaded anew
  const load = useLoad(() => (app ? loadAwardLinks(network, app) : undefined), [app], undefined, {
    isEdited: true,
  });
  const links = load.outdated || load.busy || load.errorMessage ? undefined : load.answer;
  useLayoutEffect(() => {
    network.accept({ merchantAwardRealms: undefined });
    network.set({ merchantAwardRealms: links });
  }, [network, links]);
  return { app, setApp, load: { ...load, loaded: links !== undefined } };
}
