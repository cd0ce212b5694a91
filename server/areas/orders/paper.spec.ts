/*
 * Prints orders through server actions and checks the text of the resulting paper. The first cases
 * go through `print`, which begins an order, saves its addresses, adds a line, completes it and
 * hands its id to `printed`. The later ones change an order of the demo data directly in the
 * store, or take it as it is, and call `printed` alone. Cases that use `mei` share one demo user
 * and store.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { addrs } from '@server/areas/partners/tables';
import { DemoUser } from '@server/demo/demo-user';
import { openDemo } from '@server/testing/demo';
import { beginOrder } from '@server/testing/orders';
import { textOf } from '@server/testing/papers';
import { addPartner } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { orderLines, orders } from './tables';

const { PRODTRANS_T_S, PRODTRANS_T_S_BOOKING, PRODTRANS_T_P, AMOUNT_T_IN_TAX, REPORT_T_ORDER } =
  TypeParam;

const [mei] = openDemo().users('mei');
const partner = addPartner(mei);
const foreigner = addPartner(mei);
// A purchase from this partner takes its country from the partner's own record, while a sale takes
// it from the bill address.
mei.do('addr/createCustAddr', { addr: { owner: foreigner, country: 'ID', city: 'Batam' } });

async function print(
  head: Partial<ProdTrans>,
  line: Partial<ProdTransItm> = {},
  transBillAddr: Partial<TransfAddr> = {},
): Promise<string> {
  const { prodId } = addProduct(mei, { name: 'Label' });
  const prodTransId = beginOrder(mei, head);
  const prodTrans = { ...head, prodTransId };
  mei.do('trans/saveProdTransAllData', { prodTrans, transBillAddr });
  // A case names only the fields it is about: `line` is spread last, so it overrides the quantity
  // and the price of 1.
  const prodTransItm = { prodId, qty: 1, price: 1, ...line };
  mei.do('trans/createProdTransItmForSale', { prodTrans, prodTransItm });
  mei.do('trans/doneProdTransAllData', { prodTrans });
  return printed(mei, prodTransId);
}

function printed(user: DemoUser, prodTransId: number): Promise<string> {
  return textOf(user, 'trans/download', { type: REPORT_T_ORDER, prodTrans: { prodTransId } });
}

const home = { company: 'Amber', country: 'SG', stName: 'Mill Road' };
const abroad = { company: 'Amber', country: 'ID', city: 'Batam' };

// Each expected entry is one printed line that holds nothing but a country. The purchase gives
// three: the letterhead, the supplier in Indonesia and the bill address. One place abroad is
// enough to have the home country printed too.
it.each<[string, Partial<ProdTrans>, Partial<TransfAddr>, string[]]>([
  ['a sale at home', { transType: PRODTRANS_T_S, toId: partner }, home, []],
  [
    'a sale abroad',
    { transType: PRODTRANS_T_S, toId: partner },
    abroad,
    ['Singapore', 'Indonesia'],
  ],
  [
    'a purchase from abroad',
    { transType: PRODTRANS_T_P, frId: foreigner },
    home,
    ['Singapore', 'Indonesia', 'Singapore'],
  ],
])('names the countries of %s on its paper', async (_, head, address, countries) => {
  const lines = (await print(head, {}, address)).split('\n');
  expect(lines.filter((line) => /^(Singapore|Indonesia)$/.test(line))).toEqual(countries);
});

it("prints no colleague's home as the address of a supplier with the colleague's id", () => {
  const supplier = addPartner(mei);
  // This address is active and has the supplier's id as its owner, so only its type keeps it off
  // the paper.
  const home = { owner: supplier, type: TypeParam.ADDR_T_STAFF, stat: StatusParam.COMMON_ACTIVE };
  mei.store.insert(addrs, { ...home, country: 'SG', stName: 'Quiet Lane' });
  const printed = print({ transType: PRODTRANS_T_P, frId: supplier });
  return expect(printed).resolves.not.toContain('Quiet Lane');
});

it.each([
  ['SG', '03-04-2026'],
  ['US', '3 Apr 2026'],
])('writes a day so that it is read the same in %s', async (country, day) => {
  // The date is 3 April. In digits alone a reader abroad could take it for 4 March, so a foreign
  // bill address has to bring out the month's name.
  const head = { transType: PRODTRANS_T_S, toId: partner, transDate: '2026-04-03' };
  expect(await print(head, {}, { company: 'Amber', country })).toContain(day);
});

// The price keeps its fractions of a cent while the amount has two decimals: 0.0545 × 10,000 =
// 545.00. In the second case `price1` marks a discount, yet the price column still shows the
// reduced 0.0475.
it.each([
  [{ price: 0.0545, qty: 10_000 }, '0.0545 545.00'],
  [{ price: 0.0475, price1: 0.05, qty: 10_000 }, '0.0475 475.00'],
  [{ price: 1234.5, qty: 2 }, '1,234.50 2,469.00'],
])('prints the price of %j with the decimals that it has', async (line, printed) => {
  const head = { transType: PRODTRANS_T_S, toId: partner, amtType: AMOUNT_T_IN_TAX };
  expect((await print(head, line)).replace(/\s+/g, ' ')).toContain(printed);
});

it('calls a cancelled booking cancelled, not rejected', async () => {
  const [siti] = openDemo().users('siti');
  const { prodTransId } = siti.store.first(orders, { transType: PRODTRANS_T_S_BOOKING })!;
  siti.store.update(orders, prodTransId, { stat: StatusParam.TRANS_CANCEL });
  expect(await printed(siti, prodTransId)).toMatch(/^Cancel$/m);
});

it('says what a receiver must know: whose paper it is, its state, its taxes and all letters', async () => {
  const [chen] = openDemo().users('chen');
  const purchase = mei.store.first(orders, {
    transType: PRODTRANS_T_P,
    frName: 'Nine Hills Coffee Roasters',
  })!;
  // `[^]*` runs over line breaks too, so this also checks the order: contact, street, phone.
  expect(await printed(mei, purchase.prodTransId)).toMatch(/Ivan Goh[^]*Pudding Road[^]*\+65/);

  const rejected = mei.store.first(orders, { statAudit: StatusParam.COMMON_UNACTIVE })!;
  const [line, other] = mei.store.find(orderLines, { prodTransId: rejected.prodTransId });
  mei.store.update(orderLines, line.prodTransItmId, { prodFullName: 'கடல் ₹' });
  // `taxRows` names the taxes one by one only if the lines have at least two different names.
  mei.store.update(orderLines, other.prodTransItmId, { taxName: 'Duty' });
  const text = await printed(mei, rejected.prodTransId);
  expect(text).toMatch(/Rejected[^]*கடல் ₹[^]*GST 9%[^]*Duty/);
  const { prodTransId, transDate } = chen.store.first(orders, {})!;
  chen.store.update(orders, prodTransId, { stat: StatusParam.TRANS_CANCEL });
  const cancelled = await printed(chen, prodTransId);
  expect(cancelled).toContain(transDate.slice(0, 10));
  expect(cancelled).toContain('已取消');
});
