import Database from 'better-sqlite3';
/** A text that may stand anywhere in a column. */
export class Containing {
  text;
  constructor(text) {
    this.text = text;
  }
  get pattern() {
    return `%${this.text.replace(/[\\%_]/g, '\\$&')}%`;
  }
}
/** Anything but this value. */
export class Except {
  value;
  constructor(value) {
    this.value = value;
  }
}
/**
 * Records in SQLite. A store belongs to one company: it sees that company's rows and no others.
 * The store that `everywhere` gives sees all of them.
 */
export class Store {
  database;
  statements;
  company;
  constructor(database, statements, company) {
    this.database = database;
    this.statements = statements;
    this.company = company;
  }
  /** Opens a file, or a store in memory that lasts as long as the process. */
  static open(file) {
    const database = new Database(file);
    database.pragma('journal_mode = WAL');
    database.pragma('synchronous = NORMAL');
    return new Store(database, new Map());
  }
  of(company) {
    return new Store(this.database, this.statements, company);
  }
  get everywhere() {
    return new Store(this.database, this.statements);
  }
  close() {
    this.database.close();
  }
  /** Runs the work whole or not at all. */
  transaction(work) {
    return this.database.transaction(work)();
  }
  /** Makes the tables that the file lacks, and the columns that its tables lack. */
  prepare(tables) {
    for (const { name, columns, indexes } of tables) {
      const definition = (column) => `"${column}" ${SQL_TYPES[columns[column]]}`;
      this.database.exec(
        `CREATE TABLE IF NOT EXISTS "${name}" (company INTEGER NOT NULL DEFAULT 0, ` +
          `${Object.keys(columns).map(definition).join(', ')})`,
      );
      const present = this.database.pragma(`table_info("${name}")`);
      for (const column of Object.keys(columns)) {
        if (!present.some((one) => one.name === column)) {
          this.database.exec(`ALTER TABLE "${name}" ADD COLUMN ${definition(column)}`);
        }
      }
      for (const index of [['company'], ...indexes.map((one) => ['company', ...one])]) {
        this.database.exec(
          `CREATE INDEX IF NOT EXISTS "${name}_${index.join('_')}" ON "${name}" ("${index.join('", "')}")`,
        );
      }
    }
  }
  find(table, criteria = {}, page = {}) {
    const { where, values } = this.where(table, criteria, page);
    const limit = page.size
      ? ` LIMIT ${Math.trunc(page.size)} OFFSET ${Math.trunc(page.index ?? 0)}`
      : '';
    const columns = Object.keys(table.columns).filter((name) => table.columns[name] !== 'blob');
    return this.statement(
      `SELECT "${columns.join('", "')}" FROM "${table.name}"${where}${order(table, page.ordering)}${limit}`,
    ).all(...values);
  }
  first(table, criteria, ordering) {
    return this.find(table, criteria, { size: 1, ordering })[0];
  }
  get(table, id) {
    return this.first(table, { [table.key]: id });
  }
  count(table, criteria = {}, page = {}) {
    const { where, values } = this.where(table, criteria, page);
    const row = this.statement(`SELECT count(*) AS rows FROM "${table.name}"${where}`).get(
      ...values,
    );
    return row.rows;
  }
  /** The sum of a column over the rows that match. */
  sum(table, column, criteria = {}) {
    const { where, values } = this.where(table, criteria, {});
    const row = this.statement(
      `SELECT total("${known(table, column)}") AS total FROM "${table.name}"${where}`,
    ).get(...values);
    return row.total;
  }
  /** The bytes that a row keeps, which no list carries. */
  blob(table, column, id) {
    const { where, values } = this.where(table, { [table.key]: id }, {});
    const row = this.statement(
      `SELECT "${known(table, column)}" AS bytes FROM "${table.name}"${where}`,
    ).get(...values);
    return row?.bytes;
  }
  /** Stores a new row and answers it with its id. */
  insert(table, record) {
    const columns = Object.keys(table.columns).filter((name) => name !== table.key);
    const values = columns.map((name) => stored(table, name, record[name]));
    const { lastInsertRowid } = this.statement(
      `INSERT INTO "${table.name}" (company, "${columns.join('", "')}") ` +
        `VALUES (?${', ?'.repeat(columns.length)})`,
    ).run(this.company ?? 0, ...values);
    return this.get(table, Number(lastInsertRowid));
  }
  /** Changes the given columns of the rows that match, and leaves the others as they are. */
  update(table, criteria, changes) {
    const columns = Object.keys(changes).filter(
      (name) =>
        Object.hasOwn(table.columns, name) && name !== table.key && changes[name] !== undefined,
    );
    if (!columns.length) return 0;
    const { where, values } = this.where(table, byId(table, criteria), {});
    return this.statement(
      `UPDATE "${table.name}" SET ${columns.map((name) => `"${name}" = ?`).join(', ')}${where}`,
    ).run(...columns.map((name) => stored(table, name, changes[name])), ...values).changes;
  }
  delete(table, criteria) {
    const { where, values } = this.where(table, byId(table, criteria), {});
    return this.statement(`DELETE FROM "${table.name}"${where}`).run(...values).changes;
  }
  where(table, criteria, page) {
    const terms = [];
    const values = [];
    const add = (term, ...given) => {
      terms.push(term);
      values.push(...given);
    };
    if (this.company !== undefined) add('company = ?', this.company);
    for (const [column, value] of Object.entries(criteria)) {
      if (value === undefined) continue;
      const name = known(table, column);
      if (Array.isArray(value)) {
        add(`"${name}" IN (${value.map(() => '?').join(', ')})`, ...value);
      } else if (value instanceof Containing) {
        add(`"${name}" LIKE ? ESCAPE '\\'`, value.pattern);
      } else if (value instanceof Except) {
        add(`"${name}" <> ?`, value.value);
      } else {
        add(`"${name}" = ?`, value);
      }
    }
    if (page.keywords && table.search.length) {
      const anywhere = table.search.map((name) => `"${name}" LIKE ? ESCAPE '\\'`);
      const { pattern } = new Containing(page.keywords);
      add(`(${anywhere.join(' OR ')})`, ...table.search.map(() => pattern));
    }
    if (page.frDate && table.date) add(`"${table.date}" >= ?`, page.frDate);
    // A day's last moment sorts after every time of that day.
    if (page.toDate && table.date) add(`"${table.date}" <= ?`, `${page.toDate} 24`);
    return { where: terms.length ? ` WHERE ${terms.join(' AND ')}` : '', values };
  }
  statement(sql) {
    let statement = this.statements.get(sql);
    if (!statement) this.statements.set(sql, (statement = this.database.prepare(sql)));
    return statement;
  }
}
const SQL_TYPES = {
  id: 'INTEGER PRIMARY KEY AUTOINCREMENT',
  int: 'INTEGER NOT NULL DEFAULT 0',
  real: 'REAL NOT NULL DEFAULT 0',
  text: "TEXT NOT NULL DEFAULT '' COLLATE NOCASE",
  blob: 'BLOB',
};
function byId(table, criteria) {
  return typeof criteria === 'number' ? { [table.key]: criteria } : criteria;
}
/** Names reach SQL only through here. */
function known(table, column) {
  if (!Object.hasOwn(table.columns, column))
    throw new Error(`${table.name} has no column ${column}`);
  return column;
}
/** " prod.name ASC " → the column and the direction, with the id to settle ties. */
function order(table, ordering = '') {
  const [, column, direction = 'ASC'] =
    /^\s*(?:\w+\.)?(\w+)(?:\s+(ASC|DESC))?\s*$/i.exec(ordering) ?? [];
  if (!column || !Object.hasOwn(table.columns, column)) return ` ORDER BY "${table.key}"`;
  return ` ORDER BY "${column}" ${direction.toUpperCase()}, "${table.key}" ${direction.toUpperCase()}`;
}
function stored(table, column, value) {
  const type = table.columns[column];
  if (type === 'blob') return value ?? null;
  if (type === 'text') return value === undefined || value === null ? '' : String(value);
  const number = Number(value ?? 0) || 0;
  return type === 'real' ? number : Math.trunc(number);
}
