/*
 * Translates through dictionaries that are all loaded with the module, so that a lookup reads no
 * file.
 */
import en from '../../src/assets/i18n/en.json';
import gu from '../../src/assets/i18n/gu.json';
import hi from '../../src/assets/i18n/hi.json';
import mr from '../../src/assets/i18n/mr.json';
import ta from '../../src/assets/i18n/ta.json';
import zh from '../../src/assets/i18n/zh.json';

/** The client's dictionaries serve the server too. */
const dictionaries = new Map(
  Object.entries<Record<string, string>>({ en, gu, hi, mr, ta, zh }).map(([lang, texts]) => [
    lang,
    new Map(Object.entries(texts)),
  ]),
);

/** An English sentence in the caller's language. */
export function translate(
  text: string,
  lang = '',
  values: Record<string, string | number> = {},
): string {
  // Two letters pick the dictionary, so "zh-CN,en;q=0.9" finds "zh". An unknown language, a
  // missing sentence or an empty translation gives the text as passed in, and a placeholder
  // without a value stays in it.
  const translated = dictionaries.get(lang.slice(0, 2))?.get(text) || text;
  return translated.replace(/{{\s*(\w+)\s*}}/g, (place, name: string) =>
    String(values[name] ?? place),
  );
}
