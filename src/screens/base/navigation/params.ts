declare const needed: unique symbol;

/** The type of a parameter without which its screen can't be opened: `currProd!: Needed<Prod>`. */
export type Needed<T> = T extends undefined ? T : T & { [needed]?: never };

type NeededName<S> = {
  [K in keyof S]-?: typeof needed extends keyof NonNullable<S[K]> ? K : never;
}[keyof S];

/** The public fields that can be set: no methods, and nothing readonly. */
type ParamName<S> = {
  [K in keyof S]-?: S[K] extends (...args: never) => unknown
    ? never
    : IsSame<Pick<S, K>, Readonly<Pick<S, K>>> extends true
      ? never
      : K;
}[keyof S];

/** Also tells readonly fields from others, which are assignable to each other. */
type IsSame<A, B> =
  (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;

/** What a screen can be given when it opens, and what it must be given, but for what is `Preset`. */
export type ParamsOf<S, Preset = never> = Pick<S, Exclude<NeededName<S>, Preset>> &
  Partial<Pick<S, Exclude<ParamName<S>, Preset>>> &
  // Without a key of its own the type of a screen that has no parameters would accept any.
  { [needed]?: never };
