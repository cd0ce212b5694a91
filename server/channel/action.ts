import { Call, Form } from './call';

/** A picture or a document, in place of a record. */
export class FileAnswer {
  constructor(
    readonly type: string,
    readonly bytes: Buffer | Promise<Buffer>,
  ) {}
}

/** An answer that has been written already. */
export class JsonAnswer {
  constructor(readonly json: string) {}
}

/** The answer to an earlier try of a request that now comes with another content. */
export class FirstTryAnswer {
  constructor(readonly answer: Answer) {}
}

/**
 * What an action answers: a record bare, a list under its record's name, a count, or a message,
 * which the caller reads in their language.
 */
export type Answer = object | number | string;

/** What is left to do of an action that waits for slow work. Made by `after`. */
export class Continuation {
  constructor(readonly next: Promise<() => Answer>) {}
}

/**
 * Lets an action wait for slow work, such as hashing a password, while other requests are answered.
 * `finish` runs in a transaction of its own, so the action makes all its changes there.
 */
export function after<T>(work: Promise<T>, finish: (result: T) => Answer): Continuation {
  return new Continuation(work.then((result) => () => finish(result)));
}

interface Marks {
  /** Answers a text in the bar-separated form. */
  content: boolean;
  /** Is fetched by its address, and answers a file. */
  download: boolean;
  /** Works its answer out anew, also for another try of a request whose reply got lost. */
  repeatable: boolean;
  /** Only reads, but for such a form so much that others would have to wait. */
  long(form: Form): boolean;
}

export type Action = ((call: Call) => Answer) & Partial<Marks>;

/** Anybody, any signed-in user, or those who hold at least one of the listed rights. */
type Callers = 'anybody' | 'signedIn' | readonly number[];

export interface GuardedAction {
  callers: Callers;
  run: Action;
}

/**
 * Actions by name, each with who may call it. A bare function does not fit: it has to pass through
 * `requireRight`, `signedIn` or `anybody`.
 */
export type Area = Record<string, GuardedAction>;

/** Actions for the users who hold at least one of the rights. */
export function requireRight(rights: readonly number[], actions: Record<string, Action>): Area {
  return guard(rights, actions);
}

/** Actions for every user of a company. */
export function signedIn(actions: Record<string, Action>): Area {
  return guard('signedIn', actions);
}

/** Actions that need no session. */
export function anybody(actions: Record<string, Action>): Area {
  return guard('anybody', actions);
}

function guard(callers: Callers, actions: Record<string, Action>): Area {
  return Object.fromEntries(Object.entries(actions).map(([name, run]) => [name, { callers, run }]));
}

export function content(action: (call: Call) => string): Action {
  return marked(action, { content: true });
}

export function download(action: (call: Call) => FileAnswer): Action {
  return marked(action, { download: true });
}

export function repeatable(action: Action): Action {
  return marked(action, { repeatable: true });
}

export function long(action: Action, isLong: Marks['long'] = () => true): Action {
  return marked(action, { long: isLong });
}

/** A new function that also has the action's own marks, since the action may serve elsewhere too. */
function marked(action: Action, mark: Partial<Marks>): Action {
  return Object.assign((call: Call) => action(call), action, mark);
}
