import { SystemParam } from '@app/core/entity/system-param';
import { UserSession } from '@app/core/entity/user-session';
import { Call } from './call';
import { Notifier } from './notifier';
import { refuse } from './refusal';
import { Sessions } from './session';
/** The business behind every way in: it finds the action, the caller and the caller's records. */
export class House {
  options;
  sessions = new Sessions();
  notifier = new Notifier(this.sessions);
  constructor(options) {
    this.options = options;
  }
  /** The action of a path such as "prod/getProdList". */
  find(path) {
    const [area, name] = path.split('/');
    const { areas } = this.options;
    return Object.hasOwn(areas, area) && Object.hasOwn(areas[area], name)
      ? areas[area][name]
      : undefined;
  }
  /** Does what was asked, whole or not at all, and then tells those whom it concerns. */
  perform(path, form, upload) {
    const action = this.find(path) ?? refuse('The server does not know this request');
    const session = action.open
      ? this.stranger(form)
      : this.sessions.find(form['accessToken'] ?? '');
    const store = session.owner ? this.options.store.of(session.owner) : this.options.store;
    const call = new Call(store, session, this.sessions, form, upload);
    const answer = store.transaction(() => action(call));
    for (const { receiver, text } of call.letters) this.options.send(receiver, text);
    for (const { users, command } of call.notices) this.notifier.push(users, command);
    return answer;
  }
  stranger(form) {
    return Object.assign(new UserSession(), { lang: form['lang'] ?? SystemParam.APP_DEF_LANG });
  }
}
