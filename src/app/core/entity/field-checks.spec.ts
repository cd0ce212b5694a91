import { problemOf } from './field-checks';
import { today } from './today';

it.each([
  ['email', ['', ' lim@mail.example '], ['not an email', 'lim@mail', 'a@b.example, c@d.example']],
  [
    'tel',
    ['', '9123 4567', '+65 (0)6555-0101 ext. 12', '010-6555 0101转8', '6555 0101 / 6555 0102'],
    ['abc', '--- ---', '6555 0101 or ask for Mr Lim'],
  ],
  ['pastDay', ['', today(), '1980-02-29 00:00'], ['2130-01-01']],
  ['text', ['abc'], []],
])('finds what a field of the type %s cannot hold', (type, good, bad) => {
  const refused = [...good, ...bad].filter((text) => problemOf(type, text));
  expect(refused).toEqual(bad);
});
