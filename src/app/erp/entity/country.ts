export class Country {
  /** Two capital letters, "SG". */
  code = '';
  /** In the reader's language. */
  name = '';
}
