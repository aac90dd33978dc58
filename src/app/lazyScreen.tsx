import { PageLoading } from "@trevon/core";
import { type ComponentType, useEffect, useState } from "react";
import { whenQuiet } from "shared/hooks/whenQuiet";

type Load<Name extends string> = () => Promise<Record<Name, ComponentType>>;

/**
 * The named screen of a module that is loaded when the screen is opened, or earlier with `preload`. What has
 * arrived is drawn at once; the `lazy` of React holds it back for a third of a second.
 */
export function lazyScreen<Name extends string>(name: Name, load: Load<Name>) {
  let loaded: ComponentType | undefined;
  const preload = async () => {
    loaded = (await load())[name];
  };
  function LazyScreen(props: object) {
    const [Screen, setScreen] = useState(() => loaded);
    const [failure, setFailure] = useState<unknown>();
    useEffect(() => {
      if (!Screen) preload().then(() => setScreen(() => loaded), setFailure);
    }, [Screen]);
    if (failure) throw failure;
    return Screen ? <Screen {...props} /> : <PageLoading />;
  }
  return Object.assign(LazyScreen, { preload });
}

/** Loads what the user is likely to open next, once the page has arrived. */
export const preloadWhenQuiet = (screens: { preload: () => Promise<unknown> }[]) =>
  whenQuiet(() => {
    for (const { preload } of screens) preload().catch(() => {});
  });
