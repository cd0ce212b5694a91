import { UserSession } from '@app/core/entity/user-session';
import { Containing, Criteria, Page, Store } from '@server/store/store';
import { FieldType, isCodes, isReference, Shape, Table } from '@server/store/table';
import { readCode, readField, readId, readIds, ValueOf } from './field';
import { refuse } from './refusal';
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

  /** How many rows a list may have, unless a thread reads it. */
  longestList?: number;
  /** Whether the action lists something. Then it must not change anything, since a thread could not. */
  isList = false;

  constructor(
    /** The records of the caller's company; empty for a caller without a session. */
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

  /** The address by which the caller reached this server: "http://localhost:8100". */
  get origin(): string {
    return this.text('origin');
  }

  /** One field of the form, by the type that a column of it would have. */
  field<T extends FieldType>(name: string, type: T): ValueOf<T>;
  field(name: string, type: FieldType): string | number {
    const field = this.form[name] ?? '';
    if (isCodes(type)) return readCode(field, type);
    if (!isReference(type)) return readField(field, type);
    const id = readId(field);
    if (id && typeof type === 'object') this.referred(type, id);
    return id;
  }

  text(name: string): string {
    return this.field(name, 'text');
  }

  /** An id or a code; 0 for none. */
  number(name: string): number {
    return readId(this.form[name] ?? '');
  }

  /** A comma list of ids. */
  ids(name: string): number[] {
    return readIds(this.form[name] ?? '');
  }

  /** Of the columns that a form may fill, those that this one carries. The id isn't among them. */
  record<R extends object, F extends keyof R & string>(
    table: Table<R, F>,
    alias = table.alias,
  ): Partial<Pick<R, F>> {
    const record: Record<string, string | number> = {};
    for (const [column, type] of Object.entries<FieldType>(table.form)) {
      const name = `${alias}.${column}`;
      if (this.form[name] === undefined) continue;
      record[column] = this.field(name, type);
      if (type === 'parent') this.requireNoLoop(table, alias, column);
    }
    return record as Partial<Pick<R, F>>;
  }

  /** The id of the form's record: "prod.prodAttrId". 0 for a new one. */
  id(table: Shape, alias = table.alias): number {
    return this.number(`${alias}.${table.key}`);
  }

  /** What a list is asked for: an id decides alone; an empty, 0 or -1 field matches everything. */
  criteria<R extends object>(table: Table<R>, alias = table.alias): Criteria<R> {
    const id = this.id(table, alias);
    if (id) return { [table.key]: id } as Criteria<R>;
    const criteria: Record<string, unknown> = {};
    for (const [column, type] of Object.entries(table.columns)) {
      if (type === 'id' || type === 'blob') continue;
      const name = `${alias}.${column}`;
      const value = type === 'int' ? this.number(name) : this.field(name, type);
      if (!value) continue;
      criteria[column] = table.search.includes(column) ? new Containing(String(value)) : value;
    }
    return criteria as Criteria<R>;
  }

  page(table: { alias: string }, alias = table.alias): Page {
    this.isList = true;
    return {
      index: this.number(`${alias}.index`),
      size: this.number(`${alias}.size`),
      most: this.longestList,
      ordering: this.text(`${alias}.ordering`),
      keywords: this.text(`${alias}.keywords`),
      frDate: this.field(`${alias}.frDate`, 'day'),
      toDate: this.field(`${alias}.toDate`, 'day'),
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

  /** The company's own row that an id in the form names. */
  private referred(table: Shape, id: number): Record<string, number> {
    const row = this.store.get<Record<string, number>>(table, id);
    return row ?? refuse('Something that you selected does not exist');
  }

  /** Walking up from the parent that the form names must not come to any row twice. */
  private requireNoLoop(table: Shape, alias: string, column: string): void {
    const below = new Set([this.id(table, alias)]);
    for (let id = this.number(`${alias}.${column}`); id; id = this.referred(table, id)[column]) {
      if (below.has(id)) refuse('An entry can not stand under itself');
      below.add(id);
    }
  }
}
