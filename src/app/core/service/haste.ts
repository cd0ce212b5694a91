import { RequestError } from '../entity/result';

/** In ms. So long somebody in a hurry waits for an answer. */
const PATIENCE = 5000;

/** Limits how long requests wait for their answers while the user is in a hurry, for example to leave a form. */
export class Haste {
  /** The requests that wait for an answer. Aborting one gives it up. */
  private readonly waiting = new Set<AbortController>();
  /** What the user is in a hurry for at present, and whether a request for it got no answer. */
  private hurried?: { isSilent: boolean };

  /**
   * Does work for which each request gets a few seconds from now on, also those that were sent before. If
   * one gets no answer, all are given up: the work fails, and sends nothing more.
   */
  async hurry<T>(work: () => Promise<T>): Promise<T> {
    const hurried = (this.hurried = { isSilent: false });
    for (const request of this.waiting) this.limit(request);
    try {
      const result = await work();
      // The work may have gone on without the answer.
      if (hurried.isSilent) throw new RequestError('The server was silent');
      return result;
    } finally {
      if (this.hurried === hurried) this.hurried = undefined;
    }
  }

  async send<T>(post: (request: AbortController) => Promise<T>): Promise<T> {
    if (this.hurried?.isSilent) throw new RequestError('The server is silent');
    const request = new AbortController();
    this.waiting.add(request);
    this.limit(request);
    try {
      return await post(request);
    } finally {
      this.waiting.delete(request);
    }
  }

  private limit(request: AbortController): void {
    const { hurried } = this;
    if (!hurried) return;
    setTimeout(() => {
      if (this.hurried !== hurried || !this.waiting.has(request)) return;
      hurried.isSilent = true;
      for (const one of this.waiting) one.abort();
    }, PATIENCE);
  }
}
