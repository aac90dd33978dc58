/**
 * Some answers say 1 and 0 for true and false, and React draws the 0 of `{flag && …}`. In place of the numbers
 * stands `void`, which no element may hold: so the types ask for `{!!flag && …}`.
 */
// biome-ignore lint/suspicious/noConfusingVoidType: see above
export type Flag = boolean | void;
