/** An action on a row or record. */
export interface RowOption<T> {
  text: string;
  color?: string;
  show?: (row: T) => boolean;
  run: (row: T) => unknown;
}
