import { toJS } from "mobx";

/** Notes the fields of a store, the observable ones included; the result gives fresh copies of them. */
export function firstState(store: object): () => object {
  const names = new Set<string>();
  for (let owner = store; owner !== Object.prototype; owner = Object.getPrototypeOf(owner)) {
    for (const [name, { set, value }] of Object.entries(Object.getOwnPropertyDescriptors(owner))) {
      if (set || (owner === store && typeof value !== "function")) names.add(name);
    }
  }
  const values = [...names].map((name) => [name, copy(Reflect.get(store, name))] as const);
  return () => Object.fromEntries(values.map(([name, value]) => [name, copy(value)]));
}

const copy = (value: unknown) => (Array.isArray(value) ? [...toJS(value)] : toJS(value));
