/**
 * The server's answer. With the code `RESULT_OK`, `data` holds what was asked for: records, or a
 * text such as a count or a message. With any other code it is the sentence to show.
 */
export interface Result<T = string> {
  code: number;
  data: T;
}

/** An answer on its way. It fails only when no readable answer comes. */
export type Reply<T = string> = Promise<Result<T>>;

/** An answer that is at hand, in the server's place. */
export async function answer<T>(data: T): Reply<T> {
  return { code: 0, data };
}
