/*
 * Opens the filter with only a first day, enters the last one, and checks what each button hands
 * to `navigation.close`.
 */
import { open } from '@testing/open';
import { DateFilter } from './date-filter';

it('answers the typed days by "Search", and none by "Clear"', async () => {
  const filter = { frDate: '2040-01-01', toDate: '' };
  const { fixture, navigation } = await open(DateFilter, { as: 'mei', params: { filter } });
  const page = fixture.nativeElement as HTMLElement;
  const end = page.querySelectorAll('ion-input')[1];
  end.value = '2040-01-31';
  // Setting `value` in code fires no event, so the form hears of the new day only through this
  // one.
  end.dispatchEvent(new CustomEvent('ionInput', { detail: { value: end.value } }));
  const [clear, search] = page.querySelectorAll<HTMLElement>('footer-bar ion-button');
  search.click();
  clear.click();
  // The calls are compared in order, so "Search" has to be clicked before "Clear".
  expect(navigation.close.mock.calls).toEqual([
    [{ frDate: '2040-01-01', toDate: '2040-01-31' }],
    [{ frDate: '', toDate: '' }],
  ]);
});
