/**
 * Whether the key only helps to write a word, as Enter and Escape do in Chinese. Safari sends it when the
 * word is finished, and then only its code tells.
 */
export function isWritingWord({ keyCode }: KeyboardEvent): boolean {
  return keyCode === 229;
}
