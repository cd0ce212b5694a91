/** The fields with which any record can ask for a list. */
export class BaseEntity {
  // Optional, so that a query can be written as an object literal. `fields` sends them either way.
  frDate?: string = '';
  toDate?: string = '';
  keywords?: string = '';
  /** The number of rows to skip: those already loaded. */
  index?: number;
  size?: number;
  /** One column and a direction, such as "prod.name ASC". */
  ordering?: string;
}
