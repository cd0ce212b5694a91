import { createRequire } from 'node:module';

/** Has English and Chinese letters. Each of the others is read when a text needs it. */
export const MAIN_FONT = 'Noto';

/** The letters that the main font lacks, by the font that has them. */
const LETTERS = {
  NotoTamil: '\\u0b80-\\u0bff',
  NotoGujarati: '\\u0a80-\\u0aff',
  // Devanagari, the accents of European names, and signs of currencies.
  NotoSans: '\\u0100-\\u024f\\u0900-\\u097f\\u1e00-\\u1eff\\u20a0-\\u20bf',
};
const patterns = Object.entries(LETTERS).map(
  // A letter can be followed by a joiner, which belongs to it.
  ([font, letters]) => `(?<${font}>[${letters}][${letters}\\u200b-\\u200d]*)`,
);
const FOREIGN = new RegExp(patterns.join('|'), 'gu');

const { resolve } = createRequire(import.meta.url);

function files(family: string, name: string) {
  const path = (weight: string) =>
    resolve(`@expo-google-fonts/${family}/${weight}/${name}_${weight}.ttf`);
  return { normal: path('400Regular'), bold: path('600SemiBold') };
}

export const fonts = {
  [MAIN_FONT]: files('noto-sans-sc', 'NotoSansSC'),
  NotoTamil: files('noto-sans-tamil', 'NotoSansTamil'),
  NotoGujarati: files('noto-sans-gujarati', 'NotoSansGujarati'),
  NotoSans: files('noto-sans', 'NotoSans'),
};

/** The same content of a page, with each text in the fonts that have its letters. */
export function inFonts<C>(content: C): C {
  if (typeof content === 'string') return runsOf(content) as C;
  if (Array.isArray(content)) return content.map(inFonts) as C;
  if (typeof content !== 'object' || !content) return content;
  const entries = Object.entries(content).map(([name, value]) => [
    name,
    // What a code says is no text, and a table's layout holds functions.
    name === 'qr' || name === 'layout' ? value : inFonts<unknown>(value),
  ]);
  return Object.fromEntries(entries) as C;
}

/** How many pieces of a text are in another font than the main one. */
export function foreignRuns(text: string): number {
  return text.match(FOREIGN)?.length ?? 0;
}

function runsOf(text: string): unknown {
  const runs: unknown[] = [];
  let end = 0;
  for (const match of text.matchAll(FOREIGN)) {
    const [font] = Object.entries(match.groups!).find(([, letters]) => letters)!;
    runs.push(text.slice(end, match.index), { text: match[0], font });
    end = match.index + match[0].length;
  }
  return runs.length ? { text: [...runs, text.slice(end)] } : text;
}
