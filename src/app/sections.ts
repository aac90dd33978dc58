import type { SectionGroup } from "@trevon/core";

/** The pages of the back-office, in the order of the menu; each is loaded when it is opened. */
export const sections: SectionGroup[] = [];
