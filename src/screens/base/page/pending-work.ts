/** The steps that a save waits for, one after the other, so that what the user chose last is what counts. */
export class PendingWork {
  private readonly steps: (() => Promise<unknown>)[] = [];
  private running?: Promise<void>;
  /** Whether a step or a choice that is stored at once has failed, and no work has succeeded since. */
  hasFailed = false;

  add(step: () => Promise<unknown>): Promise<void> {
    this.steps.push(step);
    return this.finish();
  }

  /** If a step fails, so do all that wait behind it. They are tried again with the next call. */
  finish(): Promise<void> {
    // A tick later, since a run without a step ends at once.
    this.running ??= Promise.resolve().then(() => this.run());
    return this.running;
  }

  /** Drops what hasn't begun, and waits for the step that has, whatever becomes of it. */
  async stop(): Promise<void> {
    this.steps.length = 0;
    await this.running?.catch(() => undefined);
  }

  private async run(): Promise<void> {
    try {
      for (let step = this.steps[0]; step; step = this.steps[0]) {
        await step();
        if (this.steps[0] === step) this.steps.shift();
      }
      this.hasFailed = false;
    } catch (error) {
      this.hasFailed = true;
      // Nobody waits for work that was stopped.
      if (this.steps.length) throw error;
    } finally {
      this.running = undefined;
    }
  }
}
