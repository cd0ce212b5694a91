import { TypeParam } from '@app/core/entity/type-param';
import { ents } from '@server/areas/company/tables';
import { open, startServer } from '@testing/open';
import { ProdSelector } from './prod-selector';

const { PRODTRANS_T_P, PRODTRANS_T_P_REL, PRODTRANS_T_S, PRODTRANS_T_BUILD } = TypeParam;

it.each([
  { transType: PRODTRANS_T_P, offered: ['Gift Box, Large'] },
  { transType: PRODTRANS_T_S, offered: [] },
  { transType: PRODTRANS_T_BUILD, offered: ['Gift Box, Large'] },
])('offers what suits an order of kind $transType', async ({ transType, offered }) => {
  const { screen } = await open(ProdSelector, { as: 'mei', params: { prodTrans: { transType } } });
  screen.query.name = 'gift box';
  await screen.load();
  expect(screen.rows!.map(({ name }) => name)).toEqual(offered);
});

it('answers the product that is picked', async () => {
  const { screen, fixture, navigation } = await open(ProdSelector, { as: 'mei' });
  const [first] = screen.rows!;
  (fixture.nativeElement as HTMLElement).querySelector('ion-item')!.click();
  expect(navigation.close).toHaveBeenCalledWith(first);
});

it('offers a distributor what its supplier sells, but not what that costs the supplier', async () => {
  const { entId: frId } = (await startServer()).first(ents, { name: 'Lion City Trading' })!;
  const prodTrans = { transType: PRODTRANS_T_P_REL, frId };
  const { screen } = await open(ProdSelector, { as: 'siti', params: { prodTrans } });
  expect(screen.rows).toHaveLength(10);
  expect(screen.rows!.every(({ owner, cost }) => owner === frId && cost === 0)).toBe(true);
});
