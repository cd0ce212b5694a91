/** A card of the Message tab. */
export interface MessageEntity {
  /** A `MESSAGE_` code. */
  type: number;
  /** A text that takes the count as its `value`. */
  title: string;
  count: number;
  /** How many of the entries are of each kind. A card without it shows its title alone. */
  content?: { label: string; value: number }[];
}
