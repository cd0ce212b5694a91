import { once } from 'node:events';
import { Worker } from 'node:worker_threads';
import { UserSession } from '@app/core/entity/user-session';
import { Answer, FileAnswer, JsonAnswer } from './action';
import { Form } from './call';
import { Refusal } from './refusal';
import { Turns } from './turns';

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

/** What an action has answered or thrown, as one thread can hand it to another. */
export interface LongReadResult {
  json?: string;
  file?: { type: string; bytes: Uint8Array };
  refusal?: Pick<Refusal, 'message' | 'values'>;
  error?: unknown;
}

/** Runs `long` actions in a thread of its own, so that all other requests are answered meanwhile. */
export class LongReader {
  private thread?: Worker;
  /** One after the other, since each may need much memory. */
  private readonly turns = new Turns();

  constructor(private readonly options: ReaderOptions) {}

  read(request: LongRead, isAwaited: () => boolean): Promise<Answer> {
    return this.turns.take(request.session.owner, isAwaited, () => this.run(request));
  }

  /** Gives up what it is reading. */
  stop(): void {
    void this.thread?.terminate();
  }

  private async run(request: LongRead): Promise<Answer> {
    const thread = this.thread ?? this.start();
    thread.postMessage(request);
    const [result] = (await once(thread, 'message')) as [LongReadResult];
    const { json, file, refusal, error } = result;
    if (refusal) throw new Refusal(refusal.message, refusal.values);
    if (error) throw error;
    return file ? new FileAnswer(file.type, Buffer.from(file.bytes)) : new JsonAnswer(json!);
  }

  /** Called ahead, so that the first request needn't wait for the thread. */
  start(): Worker {
    const thread = new Worker(process.argv[1], { workerData: this.options });
    // It has ended, for want of memory perhaps. The next request starts another.
    thread.once('error', () => (this.thread = undefined));
    return (this.thread = thread);
  }
}
