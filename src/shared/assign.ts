import { runInAction } from "mobx";

/** Writes fields of an observable object as one change. The mapped type lets a class pass its own `this`. */
export function assign<T>(target: { [K in keyof T]: T[K] } & object, fields: Partial<NoInfer<T>>) {
  runInAction(() => Object.assign(target, fields));
}
