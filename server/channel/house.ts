import { SystemParam } from '@app/core/entity/system-param';
import { UserSession } from '@app/core/entity/user-session';
import { Store } from '../store/store';
import { Action, Answer, Area } from './area';
import { Call, Form, Upload } from './call';
import { Notifier } from './notifier';
import { refuse } from './refusal';
import { Sessions } from './session';

export interface HouseOptions {
  store: Store;
  areas: Record<string, Area>;
  /** Takes a text to a mail address or a mobile number. */
  send: (receiver: string, text: string) => void;
}

/** The business behind every way in: it finds the action, the caller and the caller's records. */
export class House {
  readonly sessions = new Sessions();
  readonly notifier = new Notifier(this.sessions);

  constructor(private readonly options: HouseOptions) {}

  /** The action of a path such as "prod/getProdList". */
  find(path: string): Action | undefined {
    const [area, name] = path.split('/');
    const { areas } = this.options;
    return Object.hasOwn(areas, area) && Object.hasOwn(areas[area], name)
      ? areas[area][name]
      : undefined;
  }

  /** Does what was asked, whole or not at all, and then tells those whom it concerns. */
  perform(path: string, form: Form, upload?: Upload): Answer {
    const action = this.find(path) ?? refuse('The server does not know this request');
    const session = action.open
      ? this.stranger(form)
      : this.sessions.find(form['accessToken'] ?? '');
    const everywhere = this.options.store;
    const store = action.open ? everywhere : everywhere.of(session.owner);
    const call = new Call(store, session, this.sessions, form, upload);
    const answer = store.transaction(() => action(call));
    for (const { receiver, text } of call.letters) this.options.send(receiver, text);
    for (const { users, command } of call.notices) this.notifier.push(users, command);
    return answer;
  }

  private stranger(form: Form): UserSession {
    return Object.assign(new UserSession(), { lang: form['lang'] ?? SystemParam.APP_DEF_LANG });
  }
}
