/** Says no to a request, with a sentence that the user reads in their language. */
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
