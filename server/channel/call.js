import { Containing } from '../store/store';
import { translate } from './texts';
/** One request: who asks, what the form holds, and the store of the caller's company. */
export class Call {
  store;
  session;
  sessions;
  form;
  upload;
  /** Commands for the open apps of other users, sent once the action has succeeded. */
  notices = [];
  /** Texts that leave the house by mail or message, sent once the action has succeeded. */
  letters = [];
  constructor(
    /** The records of the caller's company; everybody's for a caller without a session. */
    store,
    session,
    sessions,
    form,
    upload,
  ) {
    this.store = store;
    this.session = session;
    this.sessions = sessions;
    this.form = form;
    this.upload = upload;
  }
  /** The company that the caller works for. */
  get owner() {
    return this.session.owner;
  }
  get user() {
    return this.session.user;
  }
  text(name) {
    return this.form[name] ?? '';
  }
  number(name) {
    return Number(this.text(name)) || 0;
  }
  /** A comma list of ids. */
  ids(name) {
    return this.text(name).split(',').map(Number).filter(Boolean);
  }
  /** The record's fields that the form carries; the others are absent. */
  record(table, alias = table.alias) {
    const record = {};
    for (const [column, type] of Object.entries(table.columns)) {
      const value = this.form[`${alias}.${column}`];
      if (value === undefined || type === 'blob') continue;
      record[column] = type === 'text' ? value : Number(value) || 0;
    }
    return record;
  }
  /** What a list is asked for: an id decides alone; an empty or 0 field matches everything. */
  criteria(table, alias) {
    const asked = Object.entries(this.record(table, alias)).filter(([, value]) => value);
    const id = asked.find(([column]) => column === table.key);
    return Object.fromEntries(
      (id ? [id] : asked).map(([column, value]) => [
        column,
        table.search.includes(column) ? new Containing(String(value)) : value,
      ]),
    );
  }
  page(table, alias = table.alias) {
    const text = (name) => this.text(`${alias}.${name}`);
    return {
      index: Number(text('index')) || 0,
      size: Number(text('size')) || 0,
      ordering: text('ordering'),
      keywords: text('keywords'),
      frDate: text('frDate'),
      toDate: text('toDate'),
    };
  }
  notify(users, command) {
    this.notices.push({ users, command });
  }
  send(receiver, text) {
    this.letters.push({ receiver, text });
  }
  /** An English sentence in the caller's language. */
  say(text, values) {
    return translate(text, this.session.lang, values);
  }
}
