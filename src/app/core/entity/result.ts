/**
 * What the server answered. `data` is what was asked for; an operation that asks for nothing has
 * `true` there. `message` is the server's sentence for the user, and may be empty.
 */
export type Result<T = true> = { ok: true; data: T; message: string } | Refusal;

/** A reply with any code but `RESULT_OK`. */
export interface Refusal {
  ok: false;
  data?: undefined;
  message: string;
}

/** A pending result. It rejects with a `RequestError` when no readable reply arrives. */
export type Reply<T = true> = Promise<Result<T>>;

/** The server could not be reached, took too long, or sent something unreadable. */
export class RequestError extends Error {}

/** A refusal that `dataOf` has thrown. Its message is the server's. */
export class RefusalError extends Error {}

/** What the user is told about a fault of the app, or a refusal without a message. */
export const UNEXPECTED_FAILURE = 'Something went wrong';

/** The message of a reply to another try, if the first one was stored and the user has changed it since. */
export const FIRST_TRY_STORED = 'What you sent first is saved, without your later changes';

/** The text for an error. Only a `RequestError` is told as a time-out. */
export function failureText(error: unknown): string {
  return error instanceof RequestError ? 'Request timeout' : UNEXPECTED_FAILURE;
}

export function success<T>(data: T, message = ''): Result<T> {
  return { ok: true, data, message };
}

export function refusal(message: string): Refusal {
  return { ok: false, message };
}

/** A reply with data that the device already has. */
export async function answer<T>(data: T): Reply<T> {
  return success(data);
}

/** The same reply with other data: some of its rows, for instance. A refusal passes unchanged. */
export async function mapReply<T, U>(reply: Reply<T>, map: (data: T) => U): Reply<U> {
  const result = await reply;
  return result.ok ? success(map(result.data), result.message) : result;
}

/** The data of a reply, for a load that needs several. A refusal throws, and so fails the load. */
export async function dataOf<T>(reply: Reply<T>): Promise<T> {
  const result = await reply;
  if (!result.ok) throw new RefusalError(result.message);
  return result.data;
}

/** Asks, and doesn't reject: what has failed counts as refused, with the text for the user. */
export async function settled<T>(ask: () => Reply<T>): Reply<T> {
  try {
    return await ask();
  } catch (error) {
    if (error instanceof RefusalError) return refusal(error.message);
    console.error(error);
    return refusal(failureText(error));
  }
}

/** For an action that refuses where there is nothing. The end of the session stays a refusal. */
export function replaceRefusal<T, N>(result: Result<T>, nothing: N): Result<T | N> {
  return result.ok || isSessionEnd(result.message) ? result : success(nothing);
}

/** Whether a refusal's message says that the user has to sign in again. */
export function isSessionEnd(message: string): boolean {
  return message === 'no.token' || message === 'no.session';
}
