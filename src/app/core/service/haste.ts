import { RequestError } from '../entity/result';

/** In ms. So long somebody in a hurry waits for an answer. */
const PATIENCE = 5000;

/** Limits how long requests wait for their answers while the user is in a hurry, for example to leave a form. */
export class Haste {
  /** For each request without an answer, what begins to limit it. */
  private readonly unanswered = new Set<() => void>();
  private isHasty = false;
  private isSilent = false;

  /**
   * Does work in which no request waits long, not even one that was sent before. After the first without an
   * answer nothing more is sent, and the work fails.
   */
  async hurry<T>(work: () => Promise<T>): Promise<T> {
    this.isHasty = true;
    for (const limit of this.unanswered) limit();
    try {
      const result = await work();
      if (this.isSilent) throw new RequestError('The server was silent');
      return result;
    } finally {
      this.isHasty = this.isSilent = false;
    }
  }

  send<T>(request: () => Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      if (this.isSilent) return reject(new RequestError('The server is silent'));
      const giveUp = () => {
        if (!this.isHasty || !this.unanswered.has(limit)) return;
        this.isSilent = true;
        reject(new RequestError('No answer in time'));
      };
      const limit = () => void setTimeout(giveUp, PATIENCE);
      this.unanswered.add(limit);
      if (this.isHasty) limit();
      void request()
        .then(resolve, reject)
        .finally(() => this.unanswered.delete(limit));
    });
  }
}
