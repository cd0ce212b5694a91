/** `id` is the row's own number, given by the store. */
export type ColumnType = 'id' | 'int' | 'real' | 'text' | 'blob';

export interface Shape {
  /** The record's name, under which lists of it travel: "Prod". */
  name: string;
  /** The record's name inside form parameters: "prod" in "prod.name". */
  alias: string;
  key: string;
  columns: Record<string, ColumnType>;
  /** The columns as a query lists them: all but the bytes that no record carries. */
  listed: string;
  /** Columns in which a text that the user typed may stand anywhere. */
  search: string[];
  /** The day that a range from `frDate` to `toDate` means. */
  date?: string;
  indexes: string[][];
}

/** The table of one record kind. */
export interface Table<R extends object> extends Shape {
  key: keyof R & string;
}

interface TableOptions<R> {
  alias?: string;
  search?: (keyof R & string)[];
  date?: keyof R & string;
  indexes?: (keyof R & string)[][];
}

/** The store's table of a record kind: its columns are those of the record that last. */
export function table<R extends object>(
  record: new () => R,
  columns: { [K in keyof R]?: ColumnType },
  { alias, search = [], date, indexes = [] }: TableOptions<R> = {},
): Table<R> {
  const { name } = record;
  const types = columns as Record<string, ColumnType>;
  const key = Object.keys(types).find((column) => types[column] === 'id');
  if (!key) throw new Error(`The table ${name} has no id`);
  return {
    name,
    alias: alias ?? name[0].toLowerCase() + name.slice(1),
    key: key as keyof R & string,
    columns: types,
    listed: Object.keys(types)
      .filter((column) => types[column] !== 'blob')
      .map((column) => `"${column}"`)
      .join(', '),
    search,
    date,
    indexes,
  };
}
