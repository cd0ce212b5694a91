/** A record class that replies can be read into. */
export interface RecordClass<R> {
  new (): R;
  readonly schema: Schema<R>;
}

interface Schema<R> {
  /** The key under which the server sends a list of these records. */
  name: string;
  types: FieldTypes<R>;
}

/**
 * `int` is a whole number (an id, a code, a count) and `real` one with decimals. `raw` is a text
 * that keeps its escapes: markup, or the address of a file. A nested record is named by its class,
 * and a nested list by its class in brackets.
 */
export type FieldType = 'int' | 'real' | 'raw' | RecordClass<object> | [RecordClass<object>];

/** Every number and every nested record must be listed; a text only where it is `raw`. */
export type FieldTypes<R> = {
  [K in keyof R as IsListed<K, NonNullable<R[K]>> extends true ? K : never]-?: TypeOf<
    NonNullable<R[K]>
  >;
} & { [K in keyof R as NonNullable<R[K]> extends string ? K : never]?: 'raw' };

/** `index` and `size` belong to a query, not to the record. */
type IsListed<K, V> = K extends 'index' | 'size' ? false : V extends number | object ? true : false;

type TypeOf<V> = V extends number
  ? 'int' | 'real'
  : V extends (infer Row)[]
    ? [RecordClass<Row>]
    : RecordClass<V>;

/** Declares what types cannot tell at run time. The compiler reports a field that is left out. */
export function schema<R>(name: string, types: FieldTypes<R>): Schema<R> {
  return { name, types };
}

/** The declared type of a field; undefined for a plain text, and for a field that is unknown. */
export function fieldType(record: RecordClass<object>, field: string): FieldType | undefined {
  return (record.schema.types as Record<string, FieldType | undefined>)[field];
}
