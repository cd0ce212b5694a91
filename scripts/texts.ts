// Lists the texts of the app that a dictionary lacks, those that nobody uses any more, and those that
// call a thing by another word than the language's glossary.
// It also sorts the dictionaries, so that two changes merge; with --check it only reports disorder.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { editions } from '../server/areas/company/editions';
import { MessageText } from '../src/app/erp/entity/message-text';
import { APP_DEMO_ACCOUNTS } from '../src/settings.json';

const LANGUAGES = ['en', 'zh', 'gu', 'hi', 'mr', 'ta'];

/** Where a text for the user can stand. */
const PLACES = [
  /'((?:[^'\\]|\\.)+)'(?=\s*\|\s*translate)/g,
  /\b(?:heading|label|placeholder|title|note|[a-z]+(?:Text|Label))="([^"{]+)"/g,
  /\b(?:text|key: '\w+', text1|label|title|heading|header|message|missing|note|question)(?:: | = )'((?:[^'\\]|\\.)+)'/g,
  /\.(?:alert|alertError|confirm|prompt|showSuccess|say)\(\s*'((?:[^'\\]|\\.)+)'/g,
  /\b(?:tile|language\.text|translate|refuse|refusal|Refusal)\(\s*'((?:[^'\\]|\\.)+)'/g,
  /\? '([A-Z][^']*[a-z])'\s*: '([A-Z][^']*[a-z])'/g,
];
/** Words between the app and the server, which nobody reads. */
const SILENT = /\.action$|^no\.(token|session)$|^[\d.]+$|^text$/;
/** What an action of the server answers when all went well. */
const ANSWERS = /\breturn '([A-Z][^']+)'/g;

function read(folder: string, name: RegExp): string {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => name.test(file) && !/\.spec\.ts$|\bdemo\b/.test(file))
    .map((file) => readFileSync(`${folder}/${file}`, 'utf8'))
    .join('\n');
}

const client = read('src', /\.(ts|html)$/);
const server = read('server', /\.ts$/);
const names = [...editions, ...Object.values(APP_DEMO_ACCOUNTS).flat()].map(({ name }) => name);
const texts = new Set([...Object.values(MessageText), ...names]);
for (const place of [...PLACES, ANSWERS]) {
  for (const [, ...found] of (place === ANSWERS ? server : client + server).matchAll(place)) {
    for (const text of found) if (!SILENT.test(text)) texts.add(text.replace(/\\(.)/g, '$1'));
  }
}

/** A text that stands in quotes anywhere may be shown, in whatever way. */
function isUsed(key: string): boolean {
  const text = key.replace(/ \(state\)$/, '');
  const quoted = [`'${text.replaceAll("'", "\\'")}'`, `"${text}"`];
  return texts.has(text) || quoted.some((one) => client.includes(one) || server.includes(one));
}

function sorted(dictionary: Record<string, string>): string {
  const entries = Object.entries(dictionary).sort(([a], [b]) => (a < b ? -1 : 1));
  return `${JSON.stringify(Object.fromEntries(entries), null, 2)}\n`;
}

/**
 * The texts of a dictionary that lack the word of its glossary. That holds the stem for each business
 * word; a longer term counts before the words in it, as "payment voucher" before "payment".
 */
function strayWords(language: string, dictionary: Record<string, string>): string[] {
  const file = readFileSync(`src/glossary/${language}.json`, 'utf8');
  const glossary = JSON.parse(file) as Record<string, string>;
  const longestFirst = Object.keys(glossary).sort((a, b) => b.length - a.length);
  const term = new RegExp(`\\b(${longestFirst.join('|')})s?\\b`, 'gi');
  return Object.entries(dictionary).flatMap(([text, translation]) =>
    [...text.matchAll(term)]
      .map(([, word]) => word.toLowerCase())
      .filter((word) => !translation.includes(glossary[word]))
      .map((word) => `${language} calls "${word}" "${glossary[word]}", but not in "${text}"`),
  );
}

const faults: string[] = [];
for (const language of LANGUAGES) {
  const file = `src/assets/i18n/${language}.json`;
  const content = readFileSync(file, 'utf8');
  const dictionary = JSON.parse(content) as Record<string, string>;
  if (content !== sorted(dictionary)) {
    if (process.argv.includes('--check')) faults.push(`${language} is not sorted: npm run texts`);
    else writeFileSync(file, sorted(dictionary));
  }
  // English texts are their own keys; its dictionary holds only those that read differently.
  for (const text of language === 'en' ? [] : texts) {
    if (!(text in dictionary)) faults.push(`${language} lacks ${JSON.stringify(text)}`);
  }
  if (language !== 'en') faults.push(...strayWords(language, dictionary));
  for (const text of Object.keys(dictionary)) {
    if (!isUsed(text)) console.log(`${language} has ${JSON.stringify(text)}, which nobody uses`);
  }
}
for (const fault of faults) console.error(fault);
process.exit(faults.length ? 1 : 0);
