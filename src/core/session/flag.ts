/**
 * Some answers say 1 and 0 for true and false. React would draw the 0 of `{flag && …}`. So the type has `void` in its
 * place, which no element may hold: the compiler then asks for `{!!flag && …}`. The 1 is there because `flag || …`
 * passes it on: where only a boolean will do, the compiler asks for `!!flag || …`.
 */
// biome-ignore lint/suspicious/noConfusingVoidType: see above
export type Flag = boolean | 1 | void;
