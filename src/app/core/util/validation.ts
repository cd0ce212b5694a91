/** What `isEmpty` calls empty: an id of 0 and an unset flag too, but neither "0" nor a blank. */
type Empty = null | undefined | '' | 0 | false | [];

export function isEmpty(value: unknown): value is Empty {
  return (
    value === null ||
    value === undefined ||
    value === 0 ||
    value === false ||
    (value as { length?: number }).length === 0
  );
}
