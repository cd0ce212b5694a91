import { once } from 'node:events';
import { Worker } from 'node:worker_threads';
import { UserSession } from '@app/core/entity/user-session';
import { JsonAnswer } from './action';
import { Form } from './call';
import { Refusal } from './refusal';

export interface ReaderOptions {
  /** The data file. */
  file: string;
  settings: object;
}

/** A request for a `long` action, whose caller may call it. */
export interface LongRead {
  path: string;
  session: UserSession;
  form: Form;
}

/** What an action has answered or thrown. */
export interface LongReadResult {
  json?: string;
  refusal?: Pick<Refusal, 'message' | 'values'>;
  error?: unknown;
}

/** Has long reads done in a second thread, so that all other requests are answered meanwhile. */
export class LongReader {
  private thread?: Worker;
  private latest: Promise<unknown> = Promise.resolve();

  constructor(private readonly options: ReaderOptions) {
    this.start();
  }

  /** They take turns, since each may need much memory. */
  read(request: LongRead): Promise<JsonAnswer> {
    const answer = this.latest.then(() => this.run(request));
    this.latest = answer.catch(() => undefined);
    return answer;
  }

  private async run(request: LongRead): Promise<JsonAnswer> {
    const thread = this.thread ?? this.start();
    thread.postMessage(request);
    const [{ json, refusal, error }] = (await once(thread, 'message')) as [LongReadResult];
    if (refusal) throw new Refusal(refusal.message, refusal.values);
    if (error) throw error;
    return new JsonAnswer(json!);
  }

  private start(): Worker {
    const thread = new Worker(process.argv[1], { workerData: this.options });
    // It has ended, for want of memory perhaps. The next request starts another.
    thread.once('error', () => (this.thread = undefined));
    return (this.thread = thread);
  }
}
