/**
 * Some answers say 1 and 0 for true and false. React draws the 0 of `{flag && …}`: in its place stands `void`, which no
 * element may hold, so that the types ask for `{!!flag && …}`. And for `!!flag || …` where only `true` counts.
 */
// biome-ignore lint/suspicious/noConfusingVoidType: see above
export type Flag = boolean | 1 | void;
