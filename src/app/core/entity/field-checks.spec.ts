/*
 * Tests which texts a typed field accepts and what a phone then dials for them.
 */
import { numberToDial, problemOf } from './field-checks';
import { today } from './today';

it.each([
  ['email', ['', ' lim@mail.example '], ['not an email', 'lim@mail', 'a@b.example, c@d.example']],
  [
    'tel',
    [
      '',
      '9123 4567',
      '+65 (0)6555-0101 extension 12',
      '（０１０）6555 0101转8',
      '6555 0101 ext. 2; 6555 0102、6555 0103',
      // As copied from a phone's contacts.
      '\u202a+65\u00a06555\u20110101\u202c',
    ],
    ['abc', '--- ---', '6555 0101 or ask for Mr Lim'],
  ],
  ['pastDay', ['', today(), '1980-02-29 00:00'], ['2130-01-01']],
  ['text', ['abc'], []],
])('finds what a field of the type %s cannot hold', (type, good, bad) => {
  // A problem text marks a refusal, so the list must equal the bad texts exactly: a good text
  // refused or a bad one accepted both fail.
  const refused = [...good, ...bad].filter((text) => problemOf(type, text));
  expect(refused).toEqual(bad);
});

it.each([
  ['+65 (0)6555-0101 ext. 12', '+6565550101'],
  ['（010）6555 0101转8', '01065550101'],
  ['089/1234-56', '089123456'],
  ['6555 0101 / 6555 0102', '65550101'],
  ['6555 0101, 6555 0102', '65550101'],
  ['\u202a+65\u00a06555\u20110101\u202c', '+6565550101'],
])('dials the first number of "%s"', (text, dialled) => {
  // A slash right before a digit belongs to the number, as in "089/1234-56"; one followed by a
  // blank ends it, as in "6555 0101 / 6555 0102".
  expect(numberToDial(text)).toBe(dialled);
});
