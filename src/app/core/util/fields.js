/** The named fields of a record as form parameters: "prod.name", "prod.stat", … */
export function fields(alias, record, names) {
  return Object.fromEntries(names.map((name) => [`${alias}.${name}`, record[name]]));
}
