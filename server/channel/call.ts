import { UserSession } from '@app/core/entity/user-session';
import { Containing, Criteria, Page, Store } from '@server/store/store';
import { Table } from '@server/store/table';
import { Sessions } from './session';
import { translate } from './texts';

export type Form = Record<string, string | undefined>;

/** A file that came with the form. */
export interface Upload {
  name: string;
  bytes: Buffer;
}

/** One request: who asks, what the form holds, and the store of the caller's company. */
export class Call {
  /** Commands for the open apps of other users, sent once the action has succeeded. */
  readonly notices: { users: number[]; command: number }[] = [];
  /** Mails and text messages, sent once the action has succeeded. */
  readonly outbox: { receiver: string; text: string }[] = [];

  constructor(
    /** The records of the caller's company; everybody's for a caller without a session. */
    readonly store: Store,
    readonly session: UserSession,
    readonly sessions: Sessions,
    private readonly form: Form,
    readonly upload?: Upload,
  ) {}

  /** The company that the caller works for. */
  get owner(): number {
    return this.session.owner;
  }

  get user(): number {
    return this.session.user;
  }

  text(name: string): string {
    return this.form[name] ?? '';
  }

  number(name: string): number {
    return Number(this.text(name)) || 0;
  }

  /** A comma list of ids. */
  ids(name: string): number[] {
    return this.text(name).split(',').map(Number).filter(Boolean);
  }

  /** The record's fields that the form carries; the others are absent. */
  record<R extends object>(table: Table<R>, alias = table.alias): Partial<R> {
    const record: Record<string, string | number> = {};
    for (const [column, type] of Object.entries(table.columns)) {
      const value = this.form[`${alias}.${column}`];
      if (value === undefined || type === 'blob') continue;
      record[column] = type === 'text' ? value : Number(value) || 0;
    }
    return record as Partial<R>;
  }

  /** What a list is asked for: an id decides alone; an empty or 0 field matches everything. */
  criteria<R extends object>(table: Table<R>, alias?: string): Criteria<R> {
    const filled = Object.entries(this.record(table, alias)).filter(([, value]) => value);
    const id = filled.find(([column]) => column === table.key);
    return Object.fromEntries(
      (id ? [id] : filled).map(([column, value]) => [
        column,
        table.search.includes(column) ? new Containing(String(value)) : value,
      ]),
    ) as Criteria<R>;
  }

  page(table: { alias: string }, alias = table.alias): Page {
    const text = (name: string) => this.text(`${alias}.${name}`);
    return {
      index: Number(text('index')) || 0,
      size: Number(text('size')) || 0,
      ordering: text('ordering'),
      keywords: text('keywords'),
      frDate: text('frDate'),
      toDate: text('toDate'),
    };
  }

  notify(users: number[], command: number): void {
    this.notices.push({ users, command });
  }

  send(receiver: string, text: string): void {
    this.outbox.push({ receiver, text });
  }

  /** An English sentence in the caller's language. */
  say(text: string, values?: Record<string, string | number>): string {
    return translate(text, this.session.lang, values);
  }
}
