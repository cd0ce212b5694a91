import { SystemParam } from '@app/core/entity/system-param';
import { UserSession } from '@app/core/entity/user-session';
import { Store, TooManyRows } from '@server/store/store';
import { findAnswer, hashContent, keepAnswer, Numbered, numberRequest } from './kept-answers';
import { Answer, Area, Continuation, GuardedAction } from './action';
import { Call, Form, Upload } from './call';
import { readLanguage } from './field';
import { LongReader } from './long-reader';
import { Notifier } from './notifier';
import { refuse } from './refusal';
import { checkRight } from './rights';
import { Sessions } from './session';

/** The company of a caller without a session. No record belongs to it. */
const NO_COMPANY = -1;

/** In rows. Whoever asks for more at once waits for a thread. */
const LONGEST_LIST = 1000;

interface DispatcherOptions {
  store: Store;
  areas: Record<string, Area>;
  /** Reads reports. Without these threads, others wait for whoever reads much. */
  reader?: LongReader;
  /** Makes papers and reads long lists, which takes less time. */
  printer?: LongReader;
  /** Sends a text to a mail address or a mobile number. */
  send: (receiver: string, text: string) => void;
}

type IsOpen = () => boolean;

/** What comes with a form. */
interface Posting {
  upload?: Upload;
  /** The same for each try of a request. */
  number?: string;
  /** The form's hash, once it has waited for another try. */
  content?: string;
  /** Whether the connection on which the answer is awaited is still open. */
  isOpen?: IsOpen;
}

/** A request whose action and caller are known. */
interface Task {
  path: string;
  form: Form;
  posting: Posting;
  action: GuardedAction;
  call: Call;
  /** The number by which further tries are known. None if each of them may run. */
  numbered?: Numbered;
  /** Those on which the answer is awaited. */
  connections: IsOpen[];
}

interface Running {
  content: string;
  answer: Promise<Answer>;
  connections: IsOpen[];
}

/** Runs the action of a path: finds the caller's session and checks their right first. */
export class Dispatcher {
  readonly sessions = new Sessions((company) => this.options.store.of(company));
  readonly notifier = new Notifier(this.sessions);

  /** The requests that wait for slow work. */
  private readonly running = new Map<string, Running>();

  constructor(private readonly options: DispatcherOptions) {}

  /** The action of a path such as "prod/getProdList". */
  find(path: string): GuardedAction | undefined {
    const [area, name] = path.split('/');
    const { areas } = this.options;
    return Object.hasOwn(areas, area) && Object.hasOwn(areas[area], name)
      ? areas[area][name]
      : undefined;
  }

  /** Answers as before if this is another try of a request, and else runs the action. */
  perform(path: string, form: Form, posting: Posting = {}): Answer | Promise<Answer> {
    const task = this.prepare(path, form, posting);
    return this.formerAnswer(task) ?? this.run(task);
  }

  /** Finds the action and the caller's session. */
  private prepare(path: string, form: Form, posting: Posting): Task {
    const { upload, number, isOpen = () => true } = posting;
    const action = this.find(path) ?? refuse('The server does not know this request');
    const session =
      action.callers === 'anybody'
        ? this.anonymousSession(form)
        : this.sessions.find(form['accessToken'] ?? '');
    const store = this.options.store.of(session.owner);
    const call = new Call(store, session, this.sessions, form, upload);
    const numbered =
      number && !action.run.repeatable
        ? numberRequest(session.user, path, number, posting.content ?? hashContent(form))
        : undefined;
    return { path, form, posting, action, call, numbered, connections: [isOpen] };
  }

  /**
   * What an earlier try was answered, or will be. A client that got no reply sends its request again
   * under the same number. If that has changed anything, it isn't run again, but answered as before,
   * though the user may have changed the form since.
   */
  private formerAnswer(task: Task): Answer | Promise<Answer> | undefined {
    const { path, form, posting, call, numbered, connections } = task;
    if (!numbered) return undefined;
    const { request, content } = numbered;
    const running = this.running.get(request);
    if (!running) return findAnswer(call.store, numbered);
    if (running.content === content) {
      running.connections.push(...connections);
      return running.answer;
    }
    // The user has changed the form, or a stranger tries another's number to get their session.
    const [isOpen] = connections;
    const ask = () =>
      isOpen() ? this.perform(path, form, { ...posting, content }) : refuse('Request timeout');
    return running.answer.then(ask, ask);
  }

  /** Checks the caller's right and runs the action, in a thread if others would wait for it. */
  private run(task: Task): Answer | Promise<Answer> {
    const { form, action, call } = task;
    const { callers, run } = action;
    const { reader, printer } = this.options;
    if (typeof callers !== 'string') checkRight(call, ...callers);
    if (run.long?.(form)) return this.readIn(run.download ? printer : reader, task);
    try {
      call.longestList = LONGEST_LIST;
      return this.commit(task, () => run(call));
    } catch (error) {
      if (!(error instanceof TooManyRows)) throw error;
      call.longestList = undefined;
      return this.readIn(printer, task);
    }
  }

  /** Runs an action that may only read. */
  private readIn(thread: LongReader | undefined, task: Task): Answer | Promise<Answer> {
    const { path, form, action, call, connections } = task;
    if (!thread) {
      return this.options.store.readOnly(() => this.commit(task, () => action.run(call)));
    }
    const isAwaited = () => connections.some((isOpen) => isOpen());
    return this.track(task, thread.read({ path, session: call.session, form }, isAwaited));
  }

  /** Runs a step in one transaction, then sends the mails and socket commands that it queued. */
  private commit(task: Task, step: () => Answer): Answer | Promise<Answer> {
    const { store } = this.options;
    const { call, numbered } = task;
    const answer = store.transaction(() => {
      const changesBefore = store.changes;
      const result = step();
      if (store.changes === changesBefore) return result;
      if (call.isList) throw new Error('A list has changed something');
      if (numbered) keepAnswer(call, numbered, result);
      return result;
    });
    if (answer instanceof Continuation) {
      const finished = answer.next.then((next) => this.commit(task, next));
      return this.track(task, finished);
    }
    for (const { receiver, text } of call.outbox) this.options.send(receiver, text);
    for (const { users, command } of call.notices) this.notifier.push(users, command);
    return answer;
  }

  /** Lets further tries of the request wait for its answer. */
  private async track({ numbered, connections }: Task, answer: Promise<Answer>): Promise<Answer> {
    if (!numbered) return answer;
    const { request, content } = numbered;
    this.running.set(request, { content, answer, connections });
    try {
      return await answer;
    } finally {
      this.running.delete(request);
    }
  }

  private anonymousSession(form: Form): UserSession {
    const lang = readLanguage(form['lang'] ?? SystemParam.APP_DEF_LANG);
    return Object.assign(new UserSession(), { owner: NO_COMPANY, lang });
  }
}
