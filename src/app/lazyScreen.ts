import { type ComponentType, lazy } from "react";

type Load<Name extends string> = () => Promise<Record<Name, ComponentType>>;

/** The named screen of a module that is loaded when the screen is opened, or earlier with `preload`. */
export function lazyScreen<Name extends string>(name: Name, load: Load<Name>) {
  const Screen = lazy(async () => ({ default: (await load())[name] }));
  return Object.assign(Screen, { preload: load });
}

/** Loads what the user is likely to open next, once nothing has arrived for a while. */
export function preloadWhenQuiet(screens: { preload: () => Promise<unknown> }[]) {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(load, 2000);
  };
  const arrivals = new PerformanceObserver(wait);
  const stop = () => {
    clearTimeout(timer);
    arrivals.disconnect();
  };
  const load = () => {
    stop();
    for (const { preload } of screens) preload().catch(() => {});
  };
  arrivals.observe({ type: "resource" });
  wait();
  return stop;
}
