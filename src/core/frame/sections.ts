import type { ComponentType } from "react";
import { lazyScreen } from "../router/lazyScreen";

/** An entry of the back-office menu. */
export interface Section {
  path: string;
  label: string;
  /** Without one the entry leads into another section. */
  component?: ComponentType & { preload?: () => Promise<void> };
}

export interface SectionGroup {
  label: string;
  icon: ComponentType;
  sections: Section[];
}

/** A section whose page is the only export of a module, loaded when it is opened. */
export const section = (path: string, label: string, load: () => Promise<object>): Section => ({
  path,
  label,
  component: lazyScreen(load as () => Promise<{ page: ComponentType }>),
});

/** The entry that names a path most closely, with its group. */
export function findSection(groups: SectionGroup[], pathname: string) {
  return groups
    .flatMap((group) => group.sections.map((entry) => ({ group, section: entry })))
    .filter(({ section: { path } }) => `${pathname}/`.startsWith(`${path}/`))
    .sort((a, b) => b.section.path.length - a.section.path.length)[0];
}
