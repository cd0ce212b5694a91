/*
 * Runs the product list against the test server and checks paging within a search, finding by
 * barcode, status changes that reach sub prices, and the refusal of users without the right to
 * edit. Tests drive the screen's own methods and then look at its rows.
 */
import { TestBed } from '@angular/core/testing';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Prod } from '@app/pms/entity/prod';
import { open } from '@testing/open';
import { ProdMgt } from './prod-mgt';

const names = ({ rows = [] }: ProdMgt) => rows.map(({ name }) => name);

it('keeps to what is searched for while the user scrolls and refreshes', async () => {
  const { screen } = await open(ProdMgt, { as: 'mei' });
  // With pages of 2, the first load and two more bring 2 + 2 + 1 = 5 rows.
  Object.assign(screen.query, { name: 'tea', size: 2 });
  await screen.load();
  await screen.loader.more();
  await screen.loader.more();
  expect(names(screen)).toHaveLength(5);
  expect(names(screen).every((name) => /tea/i.test(name))).toBe(true);
  // Loading again goes back to the first page but keeps the name, hence two rows.
  await screen.load();
  expect(names(screen)).toEqual(['Afternoon Tea Hamper', 'Chrysanthemum Tea, 250 g']);
});

it('finds a product by its barcode', async () => {
  const { screen, text } = await open(ProdMgt, { as: 'mei' });
  const { barcode, name } = screen.rows![1];
  await screen.searchCurrProd(barcode);
  expect(names(screen)).toEqual([name]);
  expect(text()).toContain(name);
});

it('disables and deletes a product with its sub prices', async () => {
  const { screen, waitForReplies } = await open(ProdMgt, { as: 'mei' });
  const session = TestBed.inject(ShareDataService);
  const choose = async (text: string, row: Prod) => {
    await screen.options.find((option) => option.text === text)?.run(row);
    await waitForReplies();
  };
  await screen.searchCurrProd('Masala');
  expect(screen.rows).toHaveLength(4);
  // Deleting is refused while the product is not disabled: the rows stay and the session is not
  // told of a change.
  await choose('Delete', screen.rows![0]);
  expect(screen.rows).toHaveLength(4);
  expect(session.L_UPDATE_PROD).toBe(false);
  await choose('Disable', screen.rows![0]);
  // Only one row was disabled, yet all four have the new status, which shows that the list was
  // read again.
  expect(screen.rows!.map(({ stat }) => stat)).toEqual([30, 30, 30, 30]);
  expect(session.L_UPDATE_PROD).toBe(true);
  await choose('Delete', screen.rows![0]);
  expect(screen.rows).toEqual([]);
});

it('lets nobody change a product who may only sell', async () => {
  const { screen, dialogs } = await open(ProdMgt, { as: 'arun' });
  await screen.options[1].run(screen.rows![0]);
  expect(dialogs.alertError).toHaveBeenCalledOnce();
  // The error alone would not prove that the status was left as it was.
  expect(screen.rows![0].stat).toBe(20);
});
