/** Every table that the house has, as the areas bring them along. */
export const tables = [];
/** The store's table of a record kind: its columns are those of the record that last. */
export function table(record, columns, { alias, search = [], date, indexes = [] } = {}) {
  const { name } = record;
  const types = columns;
  const key = Object.keys(types).find((column) => types[column] === 'id');
  if (!key) throw new Error(`The table ${name} has no id`);
  const made = {
    name,
    alias: alias ?? name[0].toLowerCase() + name.slice(1),
    key: key,
    columns: types,
    search,
    date,
    indexes,
  };
  tables.push(made);
  return made;
}
