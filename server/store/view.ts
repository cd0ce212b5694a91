import { All, Criteria, isText, Page, parseOrdering, Store } from './store';
import { Table } from './table';

interface ViewOptions<R> {
  /** Narrows a store that sees several companies to these. */
  companies?: readonly number[];
  /** What every row of the view meets. */
  where?: Criteria<R>;
  /** The columns that it shows, all if absent. The others read as 0 or as an empty text. */
  columns?: readonly (keyof R & string)[];
}

/**
 * A read-only part of a table. A query can narrow it but never widen it. A criterion or an ordering
 * on a column that the view doesn't show is ignored, since it would reveal the column's values.
 */
export class View<R extends object> {
  private readonly table: Table<R>;
  private readonly shown: readonly string[];
  private readonly conditions: Record<string, unknown>;

  constructor(
    private readonly store: Store,
    table: Table<R>,
    { companies, where, columns }: ViewOptions<R> = {},
  ) {
    this.shown = columns ?? Object.keys(table.columns);
    this.conditions = { ...where, tenant: companies };
    const select = (column: string) =>
      this.shows(column)
        ? `"${column}"`
        : `${isText(table.columns[column]) ? "''" : 0} AS "${column}"`;
    this.table = {
      ...table,
      columns: { ...table.columns, tenant: 'int' },
      listed: Object.keys(table.blank).map(select).join(', '),
      search: table.search.filter((column) => this.shows(column)),
      date: this.shows(table.date) ? table.date : undefined,
    };
  }

  find(criteria: Criteria<R> = {}, page: Page = {}): R[] {
    const ordering = this.shows(parseOrdering(page.ordering).column) ? page.ordering : undefined;
    return this.store.find(this.table, this.narrow(criteria), { ...page, ordering });
  }

  first(criteria: Criteria<R>, ordering?: string): R | undefined {
    return this.find(criteria, { size: 1, ordering })[0];
  }

  get(id: number): R | undefined {
    return this.first({ [this.table.key]: id } as Criteria<R>);
  }

  count(criteria: Criteria<R> = {}): number {
    return this.store.count(this.table, this.narrow(criteria));
  }

  /** As `Store.sums`, of columns that the view shows. */
  sums<K extends keyof R & string>(columns: K[], by: K[], criteria: Criteria<R> = {}, page?: Page) {
    const hidden = [...columns, ...by].find((column) => !this.shows(column));
    if (hidden) throw new Error(`The view of ${this.table.name} does not show ${hidden}`);
    return this.store.sums(this.table, columns, by, this.narrow(criteria), page);
  }

  private narrow(criteria: Criteria<R>): Criteria<R> {
    const narrowed = { ...this.conditions };
    for (const [column, value] of Object.entries(criteria)) {
      if (this.shows(column)) narrowed[column] = new All(this.conditions[column], value);
    }
    return narrowed as Criteria<R>;
  }

  private shows(column = ''): boolean {
    return this.shown.includes(column);
  }
}
