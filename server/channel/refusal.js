/** Says no to a request, with a sentence that the user reads in their language. */
export class Refusal extends Error {
  values;
  constructor(text, values = {}) {
    super(text);
    this.values = values;
  }
}
export function refuse(text, values) {
  throw new Refusal(text, values);
}
