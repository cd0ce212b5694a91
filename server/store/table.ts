import { CheckedType, isChecked } from '@app/core/entity/field-checks';

/** A form may give a negative number only for a `signed` column; `int` has no decimals. */
export type NumberType = 'int' | 'real' | 'signed';

/** A `text` is one line and a `note` several. A `day` is "2026-01-31", a `dateTime` adds " 09:30". */
export type TextType = 'text' | 'note' | 'day' | 'dateTime';

/** `id` is the row's own number, given by the store. */
export type ColumnType = 'id' | 'blob' | NumberType | TextType;

/**
 * What an id in a form names, unless it is 0:
 * - a table: one of the company's own rows in it;
 * - `parent`: another of the company's rows in the same table, which isn't below this row;
 * - `foreignId`: a row that may be another company's, so the action has to look it up.
 */
type Reference = Shape | 'parent' | 'foreignId';

/** The codes that a form may give, besides 0. */
export type Codes = readonly number[];

export type FieldType = NumberType | TextType | CheckedType | Codes | Reference;

export interface Shape {
  /** The record's name, under which lists of it travel: "Prod". */
  name: string;
  /** The record's name inside form parameters: "prod" in "prod.name". */
  alias: string;
  key: string;
  columns: Record<string, ColumnType>;
  /** The columns that a form may fill. */
  form: Record<string, FieldType>;
  /** Tells a user that there is no such row. */
  missing: string;
  /** The columns as a query lists them: all but the bytes that no record carries. */
  listed: string;
  /** The listed columns without values, in their order. Every row begins as a copy of it. */
  blank: Record<string, null>;
  /** Columns in which a text that the user typed may stand anywhere. */
  search: string[];
  /** What lists show after a column, with " - " between them. A search looks at both as one text. */
  followedBy: Record<string, string>;
  /** The day that a range from `frDate` to `toDate` means. */
  date?: string;
  /** For queries within one company. */
  indexes: string[][];
  /** For queries across companies, which can't use the others. */
  globalIndexes: string[][];
}

/** The table of rows of the type `R`, whose columns `F` a form may fill. */
export interface Table<R extends object, F extends string = never> extends Shape {
  key: keyof R & string;
  form: Record<F, FieldType>;
}

/** A stored row of a table: `Row<typeof orders>`. */
export type Row<T> = T extends Table<infer R> ? R : never;

type ColumnTypeOf<V> = V extends number ? 'id' | NumberType : V extends string ? TextType : 'blob';

/** A form never sets a status or an owner, and an id in it has to say what it names. */
type FieldTypeOf<Name, V> = Name extends 'owner' | 'stat' | `stat${Capitalize<string>}`
  ? never
  : Name extends `${string}Id`
    ? Reference
    : V extends number
      ? NumberType | Codes | Reference
      : TextType | CheckedType;

/** A record as the store answers it: every column is there, but for the bytes. */
type Stored<R, K extends keyof R> = R & {
  [Name in K as NonNullable<R[Name]> extends Buffer ? never : Name]-?: NonNullable<R[Name]>;
};

interface TableOptions<R, F extends keyof R> {
  /** Further columns: those that users fill in. */
  form?: { [Name in F]: FieldTypeOf<Name, NonNullable<R[Name]>> };
  alias?: string;
  missing?: string;
  search?: (keyof R & string)[];
  followedBy?: { [Name in keyof R]?: keyof R & string };
  date?: keyof R & string;
  indexes?: (keyof R & string)[][];
  globalIndexes?: (keyof R & string)[][];
}

/** The table of a record kind. Only the server sets the `columns`; a form may fill those of `form`. */
export function table<
  R extends object,
  C extends keyof R & string,
  F extends keyof R & string = never,
>(
  record: new () => R,
  columns: { [Name in C]: ColumnTypeOf<NonNullable<R[Name]>> },
  {
    form,
    alias,
    missing = 'This was not found',
    search = [],
    followedBy = {},
    date,
    indexes = [],
    globalIndexes = [],
  }: TableOptions<R, F> = {},
): Table<Stored<R, NoInfer<C | F>>, NoInfer<F>> {
  const { name } = record;
  const types: Record<string, ColumnType> = { ...columns };
  const fields = { ...form } as Record<F, FieldType>;
  for (const [column, type] of Object.entries<FieldType>(fields)) {
    types[column] = columnType(type);
  }
  const key = Object.keys(types).find((column) => types[column] === 'id');
  if (!key) throw new Error(`The table ${name} has no id`);
  const listed = Object.keys(types).filter((column) => types[column] !== 'blob');
  return {
    name,
    alias: alias ?? name[0].toLowerCase() + name.slice(1),
    key: key as C,
    columns: types,
    form: fields,
    missing,
    listed: listed.map((column) => `"${column}"`).join(', '),
    blank: Object.fromEntries(listed.map((column) => [column, null])),
    search,
    followedBy: followedBy as Record<string, string>,
    date,
    indexes,
    globalIndexes,
  };
}

function columnType(type: FieldType): ColumnType {
  if (isCodes(type) || isReference(type)) return 'int';
  if (!isChecked(type)) return type;
  return type === 'pastDay' ? 'day' : 'text';
}

export function isCodes(type: FieldType): type is Codes {
  return Array.isArray(type);
}

export function isReference(type: Exclude<FieldType, Codes>): type is Reference {
  return typeof type === 'object' || type === 'parent' || type === 'foreignId';
}
