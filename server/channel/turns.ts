import { Refusal } from './refusal';

interface Job {
  /** Whether anybody still waits for it. */
  isAwaited(): boolean;
  run(): Promise<void>;
  drop(reason: Refusal): void;
}

/** Works jobs off one by one. The companies take turns, so that none waits for all jobs of another. */
export class Turns {
  /** By company, in the order of their turns. */
  private readonly waiting = new Map<number, Job[]>();
  private isBusy = false;

  /** A job for which nobody waits any more when its turn comes is dropped. */
  take<T>(company: number, isAwaited: () => boolean, work: () => Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
      const run = () => work().then(resolve, reject);
      const jobs = this.waiting.get(company) ?? [];
      jobs.push({ isAwaited, run, drop: reject });
      this.waiting.set(company, jobs);
      void this.workOff();
    });
  }

  private async workOff(): Promise<void> {
    if (this.isBusy) return;
    this.isBusy = true;
    // This also comes to the companies that are added meanwhile.
    for (const [company, jobs] of this.waiting) {
      const job = jobs.shift()!;
      if (job.isAwaited()) await job.run();
      else job.drop(new Refusal('Something went wrong on the server'));
      this.waiting.delete(company);
      if (jobs.length) this.waiting.set(company, jobs);
    }
    this.isBusy = false;
  }
}
