/*
 * Looks an English sentence up in the JSON dictionary of the caller's language, which is parsed at
 * its first use and then kept in memory, and fills in its {{name}} places.
 */
import { readFileSync } from 'node:fs';
const LANGUAGES = ['zh', 'gu', 'hi', 'mr', 'ta'];
const dictionaries = new Map();
/** An English sentence in the caller's language; the client's dictionaries serve the server too. */
export function translate(text, lang, values = {}) {
  const language = LANGUAGES.find((one) => lang.startsWith(one));
  const translated = (language && dictionary(language)[text]) || text;
  // A name without a value leaves nothing behind: "Hi {{ name }}" becomes "Hi ".
  return translated.replace(/{{\s*(\w+)\s*}}/g, (_, name) => String(values[name] ?? ''));
}
function dictionary(language) {
  let found = dictionaries.get(language);
  if (!found) {
    const file = new URL(`../../src/assets/i18n/${language}.json`, import.meta.url);
    dictionaries.set(language, (found = JSON.parse(readFileSync(file, 'utf8'))));
  }
  return found;
}
