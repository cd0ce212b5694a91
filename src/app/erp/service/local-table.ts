import type { Database, SqlValue } from 'sql.js';
import { LocalShape, LocalType } from './local-tables';

/** What the rows must hold: a value, or one of several. What is empty or 0 matches everything. */
export type Asked<R = object> = { [K in keyof R]?: R[K] | readonly number[] };

export interface Page {
  /** A column of the table and a direction. It is written in code, never typed by a user. */
  ordering?: string;
  /** Rows to leave out at the start. */
  index?: number;
  size?: number;
}

const SQL_TYPES: Record<LocalType, string> = {
  id: 'INTEGER PRIMARY KEY',
  number: 'NUMERIC',
  string: 'TEXT COLLATE NOCASE',
};

/** A table in a database of its own, so that a newly filled one can take its place at once. */
export class LocalTable {
  private readonly columns: string[];

  constructor(
    private readonly database: Database,
    private readonly name: string,
    private readonly shape: LocalShape,
  ) {
    const types = Object.entries(shape.columns) as [string, LocalType][];
    this.columns = types.map(([column]) => column);
    // Temporary tables alone stay clear of the file that SQLite believes it writes.
    database.run('PRAGMA temp_store = MEMORY');
    const definitions = types.map(([column, type]) => `${column} ${SQL_TYPES[type]}`);
    database.run(`CREATE TEMP TABLE ${name} (${definitions.join(', ')})`);
    for (const columns of shape.indexes ?? []) {
      database.run(`CREATE INDEX by_${columns.join('_')} ON ${name} (${columns.join(', ')})`);
    }
  }

  insert(records: object[]): void {
    const places = this.columns.map(() => '?').join(', ');
    const insert = this.database.prepare(`REPLACE INTO ${this.name} VALUES (${places})`);
    this.database.run('BEGIN');
    for (const record of records as Record<string, SqlValue | undefined>[]) {
      insert.run(this.columns.map((column) => record[column] ?? null));
    }
    this.database.run('COMMIT');
    insert.free();
  }

  find(asked: Asked, { ordering, index = 0, size = -1 }: Page = {}): object[] {
    const { where, values } = this.where(asked);
    const order = ordering ? ` ORDER BY ${ordering}` : '';
    const query = this.database.prepare(
      `SELECT * FROM ${this.name}${where}${order} LIMIT ? OFFSET ?`,
      [...values, size, index],
    );
    const rows: object[] = [];
    while (query.step()) rows.push(this.record(query.get()));
    query.free();
    return rows;
  }

  close(): void {
    this.database.close();
  }

  /** A field that the record lacked is absent again. */
  private record(values: SqlValue[]): object {
    const fields = this.columns.map((column, at) => [column, values[at]]);
    return Object.fromEntries(fields.filter(([, value]) => value !== null));
  }

  private where(asked: Asked): { where: string; values: SqlValue[] } {
    const terms: string[] = [];
    const values: SqlValue[] = [];
    for (const [column, value] of Object.entries(asked) as [string, unknown][]) {
      if (!value) continue;
      if (Array.isArray(value)) {
        terms.push(`${column} IN (${value.map(() => '?').join(', ')})`);
        values.push(...(value as number[]));
      } else if (column === this.shape.search) {
        terms.push(`${column} LIKE ? ESCAPE '\\'`);
        values.push(`%${String(value).replace(/[\\%_]/g, '\\$&')}%`);
      } else {
        terms.push(`${column} = ?`);
        values.push(value as SqlValue);
      }
    }
    return { where: terms.length ? ` WHERE ${terms.join(' AND ')}` : '', values };
  }
}
