// Lists the texts of the app that a dictionary lacks, and those that nobody uses any more.
import { readdirSync, readFileSync } from 'node:fs';
import { MessageText } from '../src/app/erp/entity/message-text';

const LANGUAGES = ['zh', 'gu', 'hi', 'mr', 'ta'];

/** Where a text for the user can stand. */
const PLACES = [
  /'((?:[^'\\]|\\.)+)'(?=\s*\|\s*translate)/g,
  /\b(?:heading|label|placeholder|title|note)="([^"{]+)"/g,
  /\b(?:text|label|title|heading|header|message|note)(?:: | = )'((?:[^'\\]|\\.)+)'/g,
  /\.(?:alert|alertError|confirm|prompt|showSuccess|say|language\.text)\(\s*'((?:[^'\\]|\\.)+)'/g,
  /\btile\(\s*'((?:[^'\\]|\\.)+)'/g,
  /\btile\(\s*'((?:[^'\\]|\\.)+)'/g,
  /\b(?:refuse|Refusal)\(\s*'((?:[^'\\]|\\.)+)'/g,
];
/** Words between the app and the server, which nobody reads. */
const SILENT = /\.action$|^no\.(token|session)$|^[\d.]+$/;
/** What an action of the server answers when all went well. */
const ANSWERS = /\breturn '([A-Z][^']+)'/g;

function* files(folder: string, name: RegExp): Generator<string> {
  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    if (name.test(file) && !file.endsWith('.spec.ts')) yield readFileSync(`${folder}/${file}`, 'utf8');
  }
}

const texts = new Set<string>(Object.values(MessageText));
const collect = (source: string, place: RegExp) => {
  for (const [, text] of source.matchAll(place)) {
    if (!SILENT.test(text)) texts.add(text.replace(/\\(.)/g, '$1'));
  }
};
for (const source of files('src', /\.(ts|html)$/)) PLACES.forEach((place) => collect(source, place));
for (const source of files('server', /\.ts$/)) [...PLACES, ANSWERS].forEach((place) => collect(source, place));

let missing = 0;
for (const language of LANGUAGES) {
  const file = `src/assets/i18n/${language}.json`;
  const dictionary = JSON.parse(readFileSync(file, 'utf8')) as Record<string, string>;
  for (const text of texts) {
    if (text in dictionary) continue;
    missing++;
    console.log(`${language} lacks ${JSON.stringify(text)}`);
  }
  for (const text of Object.keys(dictionary)) {
    if (!texts.has(text)) console.log(`${language} has ${JSON.stringify(text)}, which nobody uses`);
  }
}
process.exit(missing ? 1 : 0);
