/** What every record can carry when it asks for a list. */
export class BaseEntity {
  frDate?: string;
  toDate?: string;
  keywords?: string;
  /** Rows already loaded. */
  index?: number;
  size?: number;
  /** One column and a direction, such as "prod.name ASC". */
  ordering?: string;
}
