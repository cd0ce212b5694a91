import type { DestroyRef } from '@angular/core';

/** In ms. Whoever asks for the same later means it anew. */
const REPEAT_TIME = 2 * 60_000;

export interface Try {
  action: string;
  content: string;
  /** By it the server knows a change that it has stored already. */
  number: number;
  time: number;
  /** The form that sends this once, whatever its content. */
  form?: DestroyRef;
}

/**
 * The changes that got no answer, though the server may have stored them. The next try gets the same number.
 *
 * A change counts as the next try if it is the same, and nothing has been stored since: a price that was 91,
 * then 92, is 91 again. What a form sends once is the next try until it is answered.
 */
export class UnansweredTries {
  private tries: Try[] = [];
  private form?: DestroyRef;

  /** Until `send` has finished, each change counts as what the form sends once. */
  async sendOnce<T>(form: DestroyRef, send: () => Promise<T>): Promise<T> {
    const { form: former } = this;
    this.form = form;
    try {
      return await send();
    } finally {
      this.form = former;
    }
  }

  begin(action: string, content: string): Try {
    const { form } = this;
    const time = Date.now();
    const isFormer = (one: Try) =>
      one.action === action &&
      one.form === form &&
      (!!form || (one.content === content && time - one.time < REPEAT_TIME));
    const number = this.tries.find(isFormer)?.number ?? newNumber();
    return { action, content, number, time, form };
  }

  /** Called for a change that is stored, or may be. After it, what was sent before is asked anew. */
  end(change: Try, isAnswered: boolean): void {
    this.tries = this.tries.filter(({ form, number }) => form && number !== change.number);
    if (!isAnswered) this.tries.push(change);
  }
}

export function newNumber(): number {
  return Math.floor(Math.random() * Date.now());
}
