import { Type } from '@angular/core';

/** Fetches a screen's code. */
type Load = () => Promise<Type<unknown>>;

/** Registers a screen under a name that presets some of its fields, such as the kind of its records. */
export function preset<L extends Load>(
  load: L,
  fields: Partial<InstanceType<Awaited<ReturnType<L>>>>,
) {
  return Object.assign(load, { preset: fields });
}

/** The fields that the name of a screen presets. */
export function presetOf(load: Load & { preset?: object }): object {
  return load.preset ?? {};
}
