import { SystemParam } from '@app/core/entity/system-param';
import { UserSession } from '@app/core/entity/user-session';
import { Store } from '@server/store/store';
import { Answer, Area, Continuation, GuardedAction } from './action';
import { Call, Form, Upload } from './call';
import { readLanguage } from './field';
import { Notifier } from './notifier';
import { refuse } from './refusal';
import { checkRight } from './rights';
import { Sessions } from './session';

/** The company of a caller without a session. No row belongs to it. */
const NO_COMPANY = -1;

/** How many answers are kept for clients that send their request again. */
const KEPT_ANSWERS = 1_000;

interface DispatcherOptions {
  store: Store;
  areas: Record<string, Area>;
  /** Sends a text to a mail address or a mobile number. */
  send: (receiver: string, text: string) => void;
}

/** Runs the action of a path: finds the caller's session and checks their right first. */
export class Dispatcher {
  readonly sessions = new Sessions((company) => this.options.store.of(company));
  readonly notifier = new Notifier(this.sessions);

  private readonly latestAnswers = new Map<string, Answer | Promise<Answer>>();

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
   * Performs a request that has a number of its own. A client that got no reply sends it again under
   * the same number. If it has changed anything, it isn't run again, but answered as before.
   */
  performOnce(
    number: string | undefined,
    path: string,
    form: Form,
    upload?: Upload,
  ): Answer | Promise<Answer> {
    const needsNoSession = this.find(path)?.callers === 'anybody';
    if (!number || needsNoSession) return this.perform(path, form, upload);
    const { accessToken } = this.sessions.find(form['accessToken'] ?? '');
    const { latestAnswers: kept } = this;
    const { store } = this.options;
    const key = [accessToken, path, number].join(' ');
    const earlier = kept.get(key);
    if (earlier !== undefined) return earlier;
    const changesBefore = store.changes;
    const answer = this.perform(path, form, upload);
    // An action that waits for slow work makes its changes afterwards, unless it is refused.
    const isWaiting = answer instanceof Promise;
    if (isWaiting) void answer.catch(() => kept.delete(key));
    if (isWaiting || store.changes > changesBefore) {
      kept.set(key, answer);
      if (kept.size > KEPT_ANSWERS) kept.delete(kept.keys().next().value!);
    }
    return answer;
  }

  /** Runs the action in one transaction, then sends the mails and socket commands it queued. */
  perform(path: string, form: Form, upload?: Upload): Answer | Promise<Answer> {
    const { callers, run } = this.find(path) ?? refuse('The server does not know this request');
    const session =
      callers === 'anybody'
        ? this.anonymousSession(form)
        : this.sessions.find(form['accessToken'] ?? '');
    const store = this.options.store.of(session.owner);
    const call = new Call(store, session, this.sessions, form, upload);
    if (typeof callers !== 'string') checkRight(call, ...callers);
    return this.commit(call, () => run(call));
  }

  private commit(call: Call, step: () => Answer): Answer | Promise<Answer> {
    const answer = this.options.store.transaction(step);
    if (answer instanceof Continuation) return answer.next.then((next) => this.commit(call, next));
    for (const { receiver, text } of call.outbox) this.options.send(receiver, text);
    for (const { users, command } of call.notices) this.notifier.push(users, command);
    return answer;
  }

  private anonymousSession(form: Form): UserSession {
    const lang = readLanguage(form['lang'] ?? SystemParam.APP_DEF_LANG);
    return Object.assign(new UserSession(), { owner: NO_COMPANY, lang });
  }
}
