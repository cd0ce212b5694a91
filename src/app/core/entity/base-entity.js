/** What every record can carry when it asks for a list. */
export class BaseEntity {
  frDate;
  toDate;
  keywords;
  /** Rows already loaded. */
  index;
  size;
  /** One column and a direction, such as "prod.name ASC". */
  ordering;
}
