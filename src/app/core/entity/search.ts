/** The accents of Latin, Greek and Cyrillic letters. Other scripts have signs that are letters. */
const ACCENTS = /[\u0300-\u036f]/g;

/** Up to here stand the letters that have capitals or accents. */
const LAST_LETTER = 0x1fff;

/** A text as it is searched: in small letters without accents, and with single blanks between words. */
export function searchable(text: string): string {
  return text.normalize('NFD').replace(ACCENTS, '').toLowerCase().trim().replace(/\s+/g, ' ');
}

/** How else a letter may be written, by its plain form. */
let spellings: Map<string, string> | undefined;

/** Finds a text anywhere in a column of SQLite by `GLOB`, and compares as `searchable` does. */
export function searchPattern(text: string): string {
  spellings ??= allSpellings();
  const pattern = Array.from(searchable(text), (letter) => {
    const others = spellings!.get(letter) ?? '';
    return others || '*?['.includes(letter) ? `[${letter}${others}]` : letter;
  });
  return `*${pattern.join('')}*`;
}

function allSpellings(): Map<string, string> {
  const all = new Map<string, string>();
  for (let code = 0; code <= LAST_LETTER; code++) {
    const letter = String.fromCharCode(code);
    const plain = searchable(letter);
    if (plain.length === 1 && plain !== letter) all.set(plain, (all.get(plain) ?? '') + letter);
  }
  return all;
}
