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

interface Running {
  content: string;
  answer: Promise<Answer>;
  /** Those on which the answer is awaited. */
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

  /**
   * Runs the action in one transaction, then sends the mails and socket commands it queued. A client
   * that got no reply sends its request again under the same number. If that has changed anything, it
   * isn't run again, but answered as before, though the user may have changed the form since.
   */
  perform(path: string, form: Form, posting: Posting = {}): Answer | Promise<Answer> {
    const { upload, number, isOpen = () => true } = posting;
    const { callers, run } = this.find(path) ?? refuse('The server does not know this request');
    const session =
      callers === 'anybody'
        ? this.anonymousSession(form)
        : this.sessions.find(form['accessToken'] ?? '');
    const store = this.options.store.of(session.owner);
    const request =
      number && !run.repeatable
        ? numberRequest(session.user, path, number, posting.content ?? hashContent(form))
        : undefined;
    const running = request && this.running.get(request.request);
    if (running && running.content !== request.content) {
      // The user has changed the form, or a stranger tries another's number to get their session.
      const { content } = request;
      const ask = () =>
        isOpen() ? this.perform(path, form, { ...posting, content }) : refuse('Request timeout');
      return running.answer.then(ask, ask);
    }
    running?.connections.push(isOpen);
    const former = request && (running?.answer ?? findAnswer(store, request));
    if (former) return former;
    const call = new Call(store, session, this.sessions, form, upload);
    if (typeof callers !== 'string') checkRight(call, ...callers);
    const readIn = (thread?: LongReader) => {
      if (!thread) return store.readOnly(() => this.commit(call, () => run(call)));
      const connections = [isOpen];
      const isAwaited = () => connections.some((isOpen) => isOpen());
      return this.track(thread.read({ path, session, form }, isAwaited), request, connections);
    };
    const { reader, printer } = this.options;
    if (run.long?.(form)) return readIn(run.download ? printer : reader);
    try {
      call.longestList = LONGEST_LIST;
      return this.commit(call, () => run(call), request);
    } catch (error) {
      if (!(error instanceof TooManyRows)) throw error;
      call.longestList = undefined;
      return readIn(printer);
    }
  }

  private commit(call: Call, step: () => Answer, request?: Numbered): Answer | Promise<Answer> {
    const { store } = this.options;
    const answer = store.transaction(() => {
      const changesBefore = store.changes;
      const result = step();
      if (store.changes === changesBefore) return result;
      if (call.isList) throw new Error('A list has changed something');
      if (request) keepAnswer(call, request, result);
      return result;
    });
    if (answer instanceof Continuation) {
      const finished = answer.next.then((next) => this.commit(call, next, request));
      return this.track(finished, request);
    }
    for (const { receiver, text } of call.outbox) this.options.send(receiver, text);
    for (const { users, command } of call.notices) this.notifier.push(users, command);
    return answer;
  }

  private async track(
    answer: Promise<Answer>,
    request?: Numbered,
    connections: IsOpen[] = [],
  ): Promise<Answer> {
    if (!request) return answer;
    this.running.set(request.request, { content: request.content, answer, connections });
    try {
      return await answer;
    } finally {
      this.running.delete(request.request);
    }
  }

  private anonymousSession(form: Form): UserSession {
    const lang = readLanguage(form['lang'] ?? SystemParam.APP_DEF_LANG);
    return Object.assign(new UserSession(), { owner: NO_COMPANY, lang });
  }
}
