import type { DestroyRef } from '@angular/core';

/** In ms. Whoever asks for the same later means it anew. */
const REPEAT_TIME = 2 * 60_000;

export interface Try {
  action: string;
  content: string;
  /** By it the server knows a change that it has stored already. */
  number: number;
  time: number;
  /** Given if the form makes or pays something by this, whatever the content. */
  form?: DestroyRef;
}

/**
 * Gives each change its number. The server may have stored a change though its answer got lost, so the next
 * try of it gets the same number.
 *
 * What is the next try? The same change, as long as no other has followed: after 91 and 92, a price of 91 is
 * a new change. From a form that makes or pays something, whatever it sends until it gets an answer.
 */
export class UnansweredTries {
  private tries: Try[] = [];
  /** The forms that are sending something once. */
  private readonly forms: DestroyRef[] = [];

  /** What `send` sends makes or pays something, which the form does once. */
  async sendOnce<T>(form: DestroyRef, send: () => Promise<T>): Promise<T> {
    this.forms.push(form);
    try {
      return await send();
    } finally {
      this.forms.splice(this.forms.indexOf(form), 1);
    }
  }

  begin(action: string, content: string): Try {
    const form = this.forms.at(-1);
    const time = Date.now();
    const isFormer = (one: Try) =>
      one.action === action &&
      one.form === form &&
      (!!form || (one.content === content && time - one.time < REPEAT_TIME));
    const number = this.tries.find(isFormer)?.number ?? newNumber();
    return { action, content, number, time, form };
  }

  /** Called for a change that is stored, or may be. What was sent before it is then no longer tried again. */
  end(change: Try, isAnswered: boolean): void {
    this.tries = this.tries.filter(({ form, number }) => form && number !== change.number);
    if (!isAnswered) this.tries.push(change);
  }
}

export function newNumber(): number {
  return Math.floor(Math.random() * Date.now());
}
