/*
 * Two tests drive the related-stock screen and its filter dialogs with demo users, mocking what
 * the modals answer. The first takes one screen through a filter, a dismissal, a scan and a
 * clearing, and compares the end with the rows of the first load. The second takes a product from
 * a picker opened on its own and hands it to the filter as the picker's answer.
 */
import { TestBed } from '@angular/core/testing';
import { Dialogs } from '@screens/base/dialogs/dialogs';
import { prods } from '@server/areas/products/tables';
import { demoUsers, open } from '@testing/open';
import { InvtMgtRel } from './invt-mgt-rel';
import { ALL_STOCK, InvtRelFilter } from './invt-rel-filter';
import { ProdFilter } from './prod-filter';

it('narrows the stock of related companies by a filter and a scan, until it is cleared', async () => {
  const [mei, siti] = demoUsers('mei', 'siti');
  const { name, barcode } = siti.store.first(prods, { frId: mei.owner })!;
  const { screen, navigation, text, waitForReplies } = await open(InvtMgtRel, { as: 'mei' });
  const all = screen.rows;

  navigation.modal.mockResolvedValueOnce({ ...ALL_STOCK, entId: siti.owner, entName: '<b>Kopi' });
  await screen.showSearchBar();
  // Dismissed, the filter changes nothing.
  await screen.showSearchBar();
  await waitForReplies();
  // The brackets must show up in the text, so a company's name is rendered as text and not as
  // markup.
  expect(text()).toContain('<b>Kopi Clear');

  vi.mocked(TestBed.inject(Dialogs).prompt).mockResolvedValue(barcode);
  await screen.openScanProd();
  // The scan adds a product while the company of the earlier filter stays in the query.
  expect(screen.rows).toMatchObject([{ prodName: name, entName: 'Kopi Corner' }]);
  expect(screen.query.entId).toBe(siti.owner);

  await screen.clearSearchInvt();
  expect(screen.rows).toEqual(all);
});

it('filters by a picked product, and drops the company whose picker is left', async () => {
  const picker = await open(ProdFilter, { as: 'mei' });
  await picker.screen.searchCurrProd('Jasmine Tea');
  const [prod] = picker.screen.rows!;

  const filter = { ...ALL_STOCK, entId: 7, entName: 'Kopi Corner' };
  const { screen, navigation } = await open(InvtRelFilter, { as: 'mei', params: { filter } });
  // No answer is set for the modal yet, so the company picker counts as left and entId goes from 7
  // back to 0.
  await screen.gotoSelectRelation();
  navigation.modal.mockResolvedValue(prod);
  await screen.gotoSelectProd();
  await screen.apply();
  expect(navigation.close).toHaveBeenCalledWith({
    ...ALL_STOCK,
    prodId: prod.prodId,
    prodName: 'Jasmine Tea, 500 g',
  });
});
