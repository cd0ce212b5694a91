/*
 * Opens the contact chooser twice as the same user: with company id 0 its rows must be empty, and
 * with a stored customer's company the text must show a contact's name directly followed by the
 * address.
 */
import { members } from '@server/areas/partners/tables';
import { open } from '@testing/open';
import { CustContactSelector } from './cust-contact-selector';

it("lists a customer's contacts with their addresses, and nobody without a customer", async () => {
  const { screen, store } = await open(CustContactSelector, {
    as: 'mei',
    params: { custEntId: 0 },
  });
  expect(screen.rows).toEqual([]);

  const { entId: custEntId } = store.first(members, { fullName: 'Lim & Sons Trading' })!;
  const { text } = await open(CustContactSelector, { as: 'mei', params: { custEntId } });
  expect(text()).toContain('Lim Hui Min 21 Pandan Loop');
});
