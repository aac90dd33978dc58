import { type ComponentType, type ReactNode, useEffect, useState } from "react";
import { PageLoading } from "../frame/PageLoading";

/** The name of a module's export, if it has no other. */
type OnlyName<Module, Name = keyof Module> = Name extends unknown
  ? [keyof Module] extends [Name]
    ? Name
    : never
  : never;

type Lazy<Module, Name> = [Name] extends [never]
  ? "The module has several exports: name one."
  : Module[Name & keyof Module] & { preload: () => Promise<void> };

/** What is drawn while there is no screen yet, and when it has not arrived. */
interface Place {
  waiting: ReactNode;
  Missing: ComponentType<{ failure: unknown; onRetry: () => void }>;
}

const wholePage: Place = {
  waiting: <PageLoading />,
  Missing({ failure }) {
    throw failure;
  },
};

/**
 * The screen of a module that is loaded when the screen is opened, or earlier with `preload`: its only export,
 * or the named one. What has arrived is drawn at once; the `lazy` of React holds it back for a third of a second.
 */
export function lazyScreen<Module>(
  load: () => Promise<Module>,
  name?: undefined,
  place?: Place,
): Lazy<Module, OnlyName<Module>>;
export function lazyScreen<Module, Name extends keyof Module>(
  load: () => Promise<Module>,
  name: Name,
): Lazy<Module, Name>;
export function lazyScreen(
  load: () => Promise<Record<string, ComponentType>>,
  name?: string,
  { waiting, Missing } = wholePage,
): unknown {
  let loaded: ComponentType | undefined;
  const preload = async () => {
    const module = await load();
    loaded = name ? module[name] : Object.values(module)[0];
  };
  function LazyScreen(props: object) {
    const [Screen, setScreen] = useState(() => loaded);
    const [failure, setFailure] = useState<unknown>();
    useEffect(() => {
      if (!Screen && !failure) preload().then(() => setScreen(() => loaded), setFailure);
    }, [Screen, failure]);
    if (failure) return <Missing failure={failure} onRetry={() => setFailure(undefined)} />;
    return Screen ? <Screen {...props} /> : waiting;
  }
  return Object.assign(LazyScreen, { preload });
}
