import type { AMOUNTS } from "@trevon/core";
import type * as stores from "./index";

/*
 * Answers are read before any record type is known, by the names in `AMOUNTS`. These types walk all records of the
 * stores, so that the compiler names what is missing there, and what must not stand there.
 */

type Listed = (typeof AMOUNTS)[number];

/** The fields in and below a value that are amounts and not listed, or texts that would be read as numbers. */
type Faults<Value, Name, Steps extends 0[]> = 0 extends 1 & Value
  ? never // anything
  : Value extends string
    ? Name & Listed
    : Value extends number
      ? "kind" extends keyof Value
        ? Exclude<Name, Listed>
        : never
      : Value extends object
        ? FaultsWithin<Value, Steps>
        : never;

/** Records lead to each other in circles: so the steps are counted. */
type FaultsWithin<Value, Steps extends 0[]> = Steps extends [0, ...infer Rest extends 0[]]
  ? Value extends ((...args: never) => infer Next) | Promise<infer Next> | readonly (infer Next)[]
    ? Faults<Next, never, Rest>
    : {
        [Field in keyof Value]-?: string extends Field ? never : Faults<Value[Field], Field, Rest>;
      }[keyof Value]
  : never;

type None<T extends never> = T;
export type AmountsAreListed = None<Faults<typeof stores, never, [0, 0, 0, 0, 0, 0]>>;
