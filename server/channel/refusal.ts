/** Rejects a request. The message is an English sentence, translated for the user. */
export class Refusal extends Error {
  constructor(
    text: string,
    readonly values: Record<string, string | number> = {},
  ) {
    super(text);
  }
}

export function refuse(text: string, values?: Record<string, string | number>): never {
  throw new Refusal(text, values);
}
