import type { Database, SqlValue } from 'sql.js';
import { fieldType } from '@app/core/entity/schema';
import { searchPattern } from '@app/core/entity/search';
import { LocalShape } from './local-tables';

/** For each field a value, or a list of values to match. An empty or 0 value matches everything. */
export type Criteria<R = object> = { [K in keyof R]?: R[K] | readonly number[] };

export interface Page {
  /** A column of the table and a direction. It is written in code, never typed by a user. */
  ordering?: string;
  /** The number of rows to skip. */
  index?: number;
  size?: number;
}

/** A table in a database of its own, so that a newly filled one can take its place at once. */
export class LocalTable {
  constructor(
    private readonly database: Database,
    private readonly name: string,
    private readonly shape: LocalShape,
  ) {
    // A temporary table avoids the cost of the file system that sql.js emulates.
    database.run('PRAGMA temp_store = MEMORY');
    const definitions = shape.columns.map((column) => `${column} ${this.sqlType(column)}`);
    database.run(`CREATE TEMP TABLE ${name} (${definitions.join(', ')})`);
    for (const columns of shape.indexes ?? []) {
      database.run(`CREATE INDEX by_${columns.join('_')} ON ${name} (${columns.join(', ')})`);
    }
  }

  insert(records: object[]): void {
    const placeholders = this.shape.columns.map(() => '?').join(', ');
    const insert = this.database.prepare(`REPLACE INTO ${this.name} VALUES (${placeholders})`);
    this.database.run('BEGIN');
    for (const record of records as Record<string, SqlValue | undefined>[]) {
      insert.run(this.shape.columns.map((column) => record[column] ?? null));
    }
    this.database.run('COMMIT');
    insert.free();
  }

  find(criteria: Criteria, { ordering, index = 0, size = -1 }: Page = {}): object[] {
    const { where, values } = this.where(criteria);
    const order = ordering ? ` ORDER BY ${ordering}` : '';
    const query = this.database.prepare(
      `SELECT * FROM ${this.name}${where}${order} LIMIT ? OFFSET ?`,
      [...values, size, index],
    );
    const rows: object[] = [];
    while (query.step()) rows.push(this.toRecord(query.get()));
    query.free();
    return rows;
  }

  close(): void {
    this.database.close();
  }

  private sqlType(column: string): string {
    if (column === this.shape.key) return 'INTEGER PRIMARY KEY';
    const type = fieldType(this.shape.record, column);
    return type === 'int' || type === 'real' ? 'NUMERIC' : 'TEXT COLLATE NOCASE';
  }

  /** A column that holds NULL leaves its field absent. */
  private toRecord(values: SqlValue[]): object {
    const record = new this.shape.record() as Record<string, SqlValue>;
    for (const [at, column] of this.shape.columns.entries()) {
      if (values[at] !== null) record[column] = values[at];
    }
    return record;
  }

  private where(criteria: Criteria): { where: string; values: SqlValue[] } {
    const terms: string[] = [];
    const values: SqlValue[] = [];
    for (const [column, value] of Object.entries(criteria) as [string, unknown][]) {
      if (!value) continue;
      if (Array.isArray(value)) {
        terms.push(`${column} IN (${value.map(() => '?').join(', ')})`);
        values.push(...(value as number[]));
      } else if (column === this.shape.search) {
        const { followedBy } = this.shape;
        const shown = followedBy ? `${column} || ' - ' || ifnull(${followedBy}, '')` : column;
        terms.push(`${shown} GLOB ?`);
        values.push(searchPattern(String(value)));
      } else {
        terms.push(`${column} = ?`);
        values.push(value as SqlValue);
      }
    }
    return { where: terms.length ? ` WHERE ${terms.join(' AND ')}` : '', values };
  }
}
