import type Database from 'better-sqlite3';
import { searchPattern } from '@app/core/entity/search';
import { ColumnType, Shape, Table } from './table';

/** A text that may stand anywhere in a column, in whatever case and with or without accents. */
export class Containing {
  constructor(readonly text: string) {}

  get pattern(): string {
    return searchPattern(this.text);
  }
}

/** Anything but this value, or but these. */
export class Except {
  constructor(readonly value: string | number | number[]) {}
}

/** Anything below this value, such as a day that has passed. */
export class Below {
  constructor(readonly value: string | number) {}
}

/** Anything above this value. */
export class Above {
  constructor(readonly value: string | number) {}
}

/** Several criteria for one column, all of which must hold. */
export class All {
  readonly criteria: unknown[];

  constructor(...criteria: unknown[]) {
    this.criteria = criteria;
  }
}

/** What a column must hold: one value, one of several, or what the classes above say. */
export type Criteria<R> = {
  [K in keyof R]?: R[K] | readonly NonNullable<R[K]>[] | Containing | Except | Below | Above | All;
};

/** Up to here an amount is exact to the cent. */
export const LARGEST_NUMBER = 1e12;

/** Thrown in place of storing a larger one, such as the product of a huge price and quantity. */
export class NumberTooLarge extends RangeError {}

/** Thrown in place of answering more rows than `Page.most`. */
export class TooManyRows extends RangeError {}

export interface Page {
  /** Rows to leave out at the start. */
  index?: number;
  size?: number;
  /** More rows than these take too long to answer at once, whatever the size of the page. */
  most?: number;
  /** One column and a direction; what isn't a column of the table is passed over. */
  ordering?: string;
  keywords?: string;
  frDate?: string;
  toDate?: string;
}

/** A store through which nothing can be changed. */
export type ReadonlyStore = Pick<Store, 'find' | 'first' | 'get' | 'count' | 'sums' | 'blob'>;

type Value = string | number | Buffer | null;

/** A part of a WHERE clause, and the values for its question marks. */
type Condition = [sql: string, ...values: Value[]];

/** Longer lists travel as one value, so that not every length needs a statement of its own. */
const MANY = 50;

/** Prepared statements that are kept. A form's criteria and ordering combine in countless ways. */
const KEPT_STATEMENTS = 1000;

/**
 * Records in SQLite. A store belongs to one company: it sees that company's rows and no others.
 * `everywhere` and `of` reach other companies' rows; the linter says which files may use them.
 */
export class Store {
  constructor(
    private readonly database: Database.Database,
    private readonly statements = new Map<string, Database.Statement>(),
    private readonly company?: number,
  ) {}

  of(company: number): Store {
    return new Store(this.database, this.statements, company);
  }

  get everywhere(): Store {
    return new Store(this.database, this.statements);
  }

  /** Runs the work whole or not at all. */
  transaction<T>(work: () => T): T {
    return this.database.transaction(work)();
  }

  /** Runs work that fails if it writes anything. */
  readOnly<T>(work: () => T): T {
    this.database.pragma('query_only = ON');
    try {
      return work();
    } finally {
      this.database.pragma('query_only = OFF');
    }
  }

  /** How many rows have been written so far, of all companies. */
  get changes(): number {
    return this.statement('SELECT total_changes()').pluck().get() as number;
  }

  /** Makes the tables that the file lacks, and the columns that its tables lack. */
  prepare(tables: Shape[]): void {
    // Without a transaction, each table and index would wait for the disk.
    this.transaction(() => tables.forEach((table) => this.prepareTable(table)));
  }

  private prepareTable({ name, columns, indexes, globalIndexes }: Shape): void {
    const definition = (column: string) => `"${column}" ${SQL_TYPES[columns[column]]}`;
    this.database.exec(
      `CREATE TABLE IF NOT EXISTS "${name}" (tenant INTEGER NOT NULL DEFAULT 0, ` +
        `${Object.keys(columns).map(definition).join(', ')})`,
    );
    const present = this.database.pragma(`table_info("${name}")`) as { name: string }[];
    for (const column of Object.keys(columns)) {
      if (!present.some((one) => one.name === column)) {
        this.database.exec(`ALTER TABLE "${name}" ADD COLUMN ${definition(column)}`);
      }
    }
    const ofCompany = [[], ...indexes].map((index) => ['tenant', ...index]);
    for (const index of [...ofCompany, ...globalIndexes]) {
      this.database.exec(
        `CREATE INDEX IF NOT EXISTS "${name}_${index.join('_')}" ON "${name}" ("${index.join('", "')}")`,
      );
    }
  }

  find<R extends object>(table: Table<R>, criteria: Criteria<R> = {}, page: Page = {}): R[] {
    const { where, values } = this.where(table, criteria, page);
    const { index = 0, size = 0, most = Infinity } = page;
    // One row more shows that there are too many.
    const count = Math.min(size || Infinity, most + 1);
    const portion = count < Infinity ? [Math.trunc(count), size && Math.trunc(index)] : [];
    // Without the "+", SQLite compiles the statement anew each time that the limit is bound.
    const limit = portion.length ? ' LIMIT +? OFFSET ?' : '';
    const sql = `SELECT ${table.listed} FROM "${table.name}"${where}${orderBy(table, page.ordering)}`;
    const rows = this.statement(sql + limit)
      .raw()
      .all(...values, ...portion) as Value[][];
    if (rows.length > most) throw new TooManyRows(table.name);
    return rows.map((row) => toRow(table, row));
  }

  first<R extends object>(
    table: Table<R>,
    criteria: Criteria<R>,
    ordering?: string,
  ): R | undefined {
    return this.find(table, criteria, { size: 1, ordering })[0];
  }

  get<R extends object>(table: Table<R>, id: number): R | undefined {
    return this.first(table, exact(table, id));
  }

  count<R extends object>(table: Table<R>, criteria: Criteria<R> = {}, page: Page = {}): number {
    const { where, values } = this.where(table, criteria, page);
    const row = this.statement(`SELECT count(*) AS rows FROM "${table.name}"${where}`).get(
      ...values,
    );
    return (row as { rows: number }).rows;
  }

  /**
   * The sums of some columns: a row for each combination of what the columns `by` hold, in their
   * order or that of the page, for which the largest value counts. Without any there is exactly one.
   */
  sums<R extends object, K extends keyof R & string>(
    table: Table<R>,
    columns: K[],
    by: K[],
    criteria: Criteria<R> = {},
    page: Page = {},
  ): Pick<R, K>[] {
    const { where, values } = this.where(table, criteria, page);
    const totals = columns.map((name) => `total("${columnName(table, name)}") AS "${name}"`);
    const listed = [...by.map((name) => `"${columnName(table, name)}"`), ...totals].join(', ');
    const { column = '', direction } = parseOrdering(page.ordering);
    const places = by.map((_, at) => `${at + 1} ${direction}`);
    if (Object.hasOwn(table.columns, column)) places.unshift(`max("${column}") ${direction}`);
    const groups = by.map((_, at) => at + 1).join(', ');
    const grouping = by.length ? ` GROUP BY ${groups} ORDER BY ${places.join(', ')}` : '';
    return this.statement(`SELECT ${listed} FROM "${table.name}"${where}${grouping}`).all(
      ...values,
    ) as Pick<R, K>[];
  }

  /** The bytes that a row keeps, which no list carries. */
  blob<R extends object>(
    table: Table<R>,
    column: keyof R & string,
    id: number,
  ): Buffer | undefined {
    const { where, values } = this.where(table, exact(table, id), {});
    const row = this.statement(
      `SELECT "${columnName(table, column)}" AS bytes FROM "${table.name}"${where}`,
    ).get(...values);
    return (row as { bytes: Buffer } | undefined)?.bytes;
  }

  /** Stores a new row and answers it with its id. */
  insert<R extends object>(table: Table<R>, record: Partial<R>): R {
    const columns = Object.keys(table.columns).filter((name) => name !== table.key);
    return this.get(table, this.write(table, columns, record))!;
  }

  /** Stores a deleted row again, under the id that it had. */
  putBack<R extends object>(table: Table<R>, record: R): void {
    this.write(table, Object.keys(table.columns), record);
  }

  private write<R extends object>(table: Table<R>, columns: string[], record: Partial<R>): number {
    const values = columns.map((name) => toStoredValue(table, name, record[name as keyof R]));
    const { lastInsertRowid } = this.statement(
      `INSERT INTO "${table.name}" (tenant, "${columns.join('", "')}") ` +
        `VALUES (?${', ?'.repeat(columns.length)})`,
    ).run(this.company ?? 0, ...values);
    return Number(lastInsertRowid);
  }

  /**
   * Changes the given columns of the rows that match, and leaves the others as they are. A row that
   * holds these values already isn't written. Answers 0 only if none matches.
   */
  update<R extends object>(
    table: Table<R>,
    criteria: Criteria<R> | number,
    changes: Partial<R>,
  ): number {
    const columns = Object.keys(changes).filter(
      (name) =>
        Object.hasOwn(table.columns, name) &&
        name !== table.key &&
        changes[name as keyof R] !== undefined,
    );
    const matching = exact(table, criteria);
    if (!columns.length) return this.count(table, matching);
    const { where, values } = this.where(table, matching, {});
    const stored = columns.map((name) => toStoredValue(table, name, changes[name as keyof R]));
    // Texts are compared by their case too, which the columns' own collation passes over.
    const differs = columns.map((name) => `"${name}" IS NOT ? COLLATE BINARY`).join(' OR ');
    const written = this.statement(
      `UPDATE "${table.name}" SET ${columns.map((name) => `"${name}" = ?`).join(', ')}` +
        `${where || ' WHERE TRUE'} AND (${differs})`,
    ).run(...stored, ...values, ...stored).changes;
    return written || this.count(table, matching);
  }

  /** Changes the row that has these keys, or stores a new one with them. */
  upsert<R extends object>(table: Table<R>, keys: Partial<R>, changes: Partial<R>): void {
    const record = { ...changes, ...keys };
    if (!this.update(table, keys as Criteria<R>, record)) this.insert(table, record);
  }

  delete<R extends object>(table: Table<R>, criteria: Criteria<R> | number): number {
    const { where, values } = this.where(table, exact(table, criteria), {});
    return this.statement(`DELETE FROM "${table.name}"${where}`).run(...values).changes;
  }

  private where<R extends object>(table: Table<R>, criteria: Criteria<R>, page: Page) {
    const conditions: Condition[] =
      this.company === undefined ? [] : [['tenant = ?', this.company]];
    for (const [column, value] of Object.entries(criteria)) {
      conditions.push(...conditionsOn(table, column, value));
    }
    if (page.keywords && table.search.length) {
      const anywhere = table.search.map((name) => `${shownText(table, name)} GLOB ?`);
      const { pattern } = new Containing(page.keywords);
      conditions.push([`(${anywhere.join(' OR ')})`, ...table.search.map(() => pattern)]);
    }
    if (page.frDate && table.date) conditions.push([`"${table.date}" >= ?`, page.frDate]);
    // A day's last moment sorts after every time of that day.
    if (page.toDate && table.date) conditions.push([`"${table.date}" <= ?`, `${page.toDate} 24`]);
    const values: Value[] = [];
    let where = '';
    for (const condition of conditions) {
      where += `${where ? ' AND' : ' WHERE'} ${condition[0]}`;
      values.push(...(condition.slice(1) as Value[]));
    }
    return { where, values };
  }

  private statement(sql: string): Database.Statement {
    const { statements } = this;
    const kept = statements.get(sql);
    if (kept) return kept;
    // A map keeps its order of insertion, so the first entry is the oldest.
    if (statements.size >= KEPT_STATEMENTS) statements.delete(statements.keys().next().value!);
    const statement = this.database.prepare(sql);
    statements.set(sql, statement);
    return statement;
  }
}

const REAL = 'REAL NOT NULL DEFAULT 0';
const TEXT = "TEXT NOT NULL DEFAULT '' COLLATE NOCASE";

const SQL_TYPES: Record<ColumnType, string> = {
  id: 'INTEGER PRIMARY KEY AUTOINCREMENT',
  int: 'INTEGER NOT NULL DEFAULT 0',
  real: REAL,
  signed: REAL,
  text: TEXT,
  note: TEXT,
  day: TEXT,
  dateTime: TEXT,
  blob: 'BLOB',
};

function conditionsOn(table: Shape, column: string, value: unknown): Condition[] {
  if (value === undefined) return [];
  const name = `"${columnName(table, column)}"`;
  if (value instanceof All) {
    return value.criteria.flatMap((one) => conditionsOn(table, column, one));
  }
  if (value instanceof Containing) return [[`${shownText(table, column)} GLOB ?`, value.pattern]];
  if (value instanceof Except) {
    return Array.isArray(value.value)
      ? [withList(`${name} NOT IN`, value.value)]
      : [[`${name} <> ?`, value.value]];
  }
  if (value instanceof Below) return [[`${name} < ?`, value.value]];
  if (value instanceof Above) return [[`${name} > ?`, value.value]];
  return Array.isArray(value) ? [withList(`${name} IN`, value)] : [[`${name} = ?`, value as Value]];
}

/** A column as lists show it. */
function shownText({ followedBy }: Shape, column: string): string {
  const next = followedBy[column];
  return next ? `"${column}" || ' - ' || "${next}"` : `"${column}"`;
}

function withList(sql: string, values: Value[]): Condition {
  return values.length > MANY
    ? [`${sql} (SELECT value FROM json_each(?))`, JSON.stringify(values)]
    : [`${sql} (${values.map(() => '?').join(', ')})`, ...values];
}

/** Quicker than having the driver make an object of each row. */
function toRow<R>({ blank }: Shape, values: Value[]): R {
  const row: Record<string, Value> = { ...blank };
  let at = 0;
  for (const name in blank) row[name] = values[at++];
  return row as R;
}

/** An id, or criteria of which none is undefined: that one would match every row. */
function exact<R extends object>(table: Table<R>, given: Criteria<R> | number): Criteria<R> {
  const criteria = typeof given === 'object' ? given : ({ [table.key]: given } as Criteria<R>);
  for (const [column, value] of Object.entries(criteria)) {
    if (value === undefined) throw new Error(`The criterion ${table.name}.${column} is undefined`);
  }
  return criteria;
}

/** Throws unless the table has the column. No name gets into SQL without this check. */
function columnName(table: Shape, column: string): string {
  if (!Object.hasOwn(table.columns, column)) {
    throw new Error(`${table.name} has no column ${column}`);
  }
  return column;
}

/** The column and the direction in a text such as " prod.name ASC ". */
export function parseOrdering(ordering = ''): { column?: string; direction: string } {
  const [, column, direction = 'ASC'] =
    /^\s*(?:\w+\.)?(\w+)(?:\s+(ASC|DESC))?\s*$/i.exec(ordering) ?? [];
  return { column, direction: direction.toUpperCase() };
}

/** Rows that are equal in the column are sorted by their id. */
function orderBy(table: Shape, ordering?: string): string {
  const { column, direction } = parseOrdering(ordering);
  if (!column || !Object.hasOwn(table.columns, column)) return ` ORDER BY "${table.key}"`;
  return ` ORDER BY "${column}" ${direction}, "${table.key}" ${direction}`;
}

export function isText(type: ColumnType): boolean {
  return SQL_TYPES[type] === TEXT;
}

function toStoredValue(table: Shape, column: string, value: unknown): Value {
  const type = table.columns[column];
  if (type === 'blob') return (value as Buffer) ?? null;
  if (isText(type)) return String(value ?? '');
  const number = Number(value ?? 0);
  if (Number.isNaN(number)) throw new Error(`${table.name}.${column} is not a number`);
  if (Math.abs(number) > LARGEST_NUMBER) throw new NumberTooLarge(`${table.name}.${column}`);
  return type === 'int' ? Math.trunc(number) : number;
}
