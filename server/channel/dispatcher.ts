import { SystemParam } from '@app/core/entity/system-param';
import { UserSession } from '@app/core/entity/user-session';
import { Store } from '@server/store/store';
import { Answer, Area, GuardedAction } from './action';
import { Call, Form, Upload } from './call';
import { Notifier } from './notifier';
import { refuse } from './refusal';
import { checkRight } from './rights';
import { Sessions } from './session';

export interface DispatcherOptions {
  store: Store;
  areas: Record<string, Area>;
  /** Takes a text to a mail address or a mobile number. */
  send: (receiver: string, text: string) => void;
}

/** The business behind every way in: it finds the action, the caller and the caller's records. */
export class Dispatcher {
  readonly sessions = new Sessions();
  readonly notifier = new Notifier(this.sessions);

  constructor(private readonly options: DispatcherOptions) {}

  /** The action of a path such as "prod/getProdList". */
  find(path: string): GuardedAction | undefined {
    const [area, name] = path.split('/');
    const { areas } = this.options;
    return Object.hasOwn(areas, area) && Object.hasOwn(areas[area], name)
      ? areas[area][name]
      : undefined;
  }

  /** Does what was asked, whole or not at all, and then tells those whom it concerns. */
  perform(path: string, form: Form, upload?: Upload): Answer {
    const { callers, run } = this.find(path) ?? refuse('The server does not know this request');
    const session =
      callers === 'anybody'
        ? this.anonymousSession(form)
        : this.sessions.find(form['accessToken'] ?? '');
    const everywhere = this.options.store;
    const store = callers === 'anybody' ? everywhere : everywhere.of(session.owner);
    const call = new Call(store, session, this.sessions, form, upload);
    if (typeof callers !== 'string') checkRight(call, ...callers);
    const answer = store.transaction(() => run(call));
    for (const { receiver, text } of call.outbox) this.options.send(receiver, text);
    for (const { users, command } of call.notices) this.notifier.push(users, command);
    return answer;
  }

  private anonymousSession(form: Form): UserSession {
    return Object.assign(new UserSession(), { lang: form['lang'] ?? SystemParam.APP_DEF_LANG });
  }
}
