import { type ComponentType, lazy } from "react";
import { whenQuiet } from "../draft/whenQuiet";

type Load<Name extends string> = () => Promise<Record<Name, ComponentType>>;

/** The named screen of a module that is loaded when the screen is opened, or earlier with `preload`. */
export function lazyScreen<Name extends string>(name: Name, load: Load<Name>) {
  const Screen = lazy(async () => ({ default: (await load())[name] }));
  return Object.assign(Screen, { preload: load });
}

/** Loads what the user is likely to open next, once the page has arrived. */
export const preloadWhenQuiet = (screens: { preload: () => Promise<unknown> }[]) =>
  whenQuiet(() => {
    for (const { preload } of screens) preload().catch(() => {});
  });
