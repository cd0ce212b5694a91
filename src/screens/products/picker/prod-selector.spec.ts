/*
 * Checks what the product pickers offer and what they answer, by opening each with the order it is
 * for. The kind of order decides the offer, a product with several prices must be answered as one
 * of its sub prices, and a distributor must not learn the supplier's cost.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { ProdPicker } from '@screens/shared/product/prod-picker';
import { ents } from '@server/areas/company/tables';
import { open, startServer } from '@testing/open';
import { ProdSelector } from './prod-selector';
import { ProdSelectorForRel } from './prod-selector-for-rel';
import { ProdSelectorView } from './prod-selector-view';

const { PRODTRANS_T_P, PRODTRANS_T_Q, PRODTRANS_T_S, PRODTRANS_T_BUILD } = TypeParam;

// The same search gives the box for a purchase and a build but nothing for a sale, so the
// difference comes from the kind of order alone.
it.each([
  { transType: PRODTRANS_T_P, offered: ['Gift Box, Large'] },
  { transType: PRODTRANS_T_S, offered: [] },
  { transType: PRODTRANS_T_BUILD, offered: ['Gift Box, Large'] },
])('offers what suits an order of kind $transType', async ({ transType, offered }) => {
  const { screen } = await open(ProdSelector, { as: 'mei', params: { prodTrans: { transType } } });
  await screen.searchCurrProd('gift box');
  expect(screen.rows!.map(({ name }) => name)).toEqual(offered);
});

it.each([
  { type: ProdSelectorView, transType: undefined, picked: [1, 1, 1] },
  { type: ProdSelector, transType: PRODTRANS_T_S, picked: [1, 1, 1] },
  { type: ProdSelector, transType: PRODTRANS_T_Q, picked: [1, 1, 1] },
])(
  'answers one of the prices of a product that has several (kind $transType)',
  async ({ type, transType, picked }) => {
    const params = { prodTrans: { transType } };
    const opened = await open<ProdPicker & Pick<ProdSelector, 'prodTrans'>>(type, {
      as: 'mei',
      params,
    });
    await opened.screen.searchCurrProd('Masala');
    // The rows are taken from the page itself, so the replies must have been drawn first.
    await opened.waitForReplies();
    const rows = (opened.fixture.nativeElement as HTMLElement).querySelectorAll('ion-item');
    // `close` is a mock that leaves the picker open, so every row can be clicked in turn. Three
    // calls with `subProd` 1 mean three sub prices and no parent among them.
    for (const row of rows) row.click();
    expect(opened.navigation.close.mock.calls.map(([prod]) => prod.subProd)).toEqual(picked);
  },
);

it('offers a distributor what its supplier sells, but not what that costs the supplier', async () => {
  // The supplier's id is looked up by name, so the test does not rely on a fixed number.
  const { entId: frId } = (await startServer()).first(ents, { name: 'Lion City Trading' })!;
  const params = { prodTrans: { frId } };
  const { screen } = await open(ProdSelectorForRel, { as: 'siti', params });
  expect(screen.rows).toHaveLength(10);
  // A cost of 0 on every row shows that the figure is withheld.
  expect(screen.rows!.every(({ owner, cost }) => owner === frId && cost === 0)).toBe(true);
});
