import { Type } from '@angular/core';

/** Fetches a screen's code. */
type Load<S> = () => Promise<Type<S>>;

/** Registers a screen under a name that presets some of its fields, such as the kind of its records. */
export function preset<S, K extends keyof S>(load: Load<S>, fields: Pick<S, K>) {
  // A function of its own, since several names can share one `load`.
  return Object.assign(() => load(), { preset: fields });
}

/** The fields that the name of a screen presets. */
export function presetOf(load: Load<unknown> & { preset?: object }): object {
  return load.preset ?? {};
}
