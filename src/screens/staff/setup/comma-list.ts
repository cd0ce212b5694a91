/** A list as the server takes it: the last element first, each followed by a comma ("9,5,"). */
export function commaList(elements: (string | number | undefined)[]): string {
  return elements.reduce<string>((text, element) => `${element},${text}`, '');
}
