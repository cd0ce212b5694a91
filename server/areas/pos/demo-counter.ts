/*
 * Plays a day at the counter through the same actions and functions that serve a cashier. Each
 * order is entered by placeCounterOrder, which creates the head first, then the lines, then the
 * table if one is named. The sales are checked out, paid and cooked; three more orders are left
 * open in different states. Members, products and tables are looked up by name, so they must
 * already be in the store.
 */
import { TypeParam as Type } from '@app/core/entity/type-param';
import { Customer } from '@app/crm/entity/customer';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { homeCurr } from '@server/areas/company/profile';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { checkOut, payCounterOrder } from './counter';
import { kitchenJobs, resources, vouchers } from './tables';

interface CounterOrder {
  /** The quantity of each product, by its name. */
  dishes: Record<string, number>;
  /** Without one the order is the walk-in guest's. */
  member?: string;
  table?: string;
}

const { PRODTRANS_PT_CASH: CASH, PRODTRANS_PT_ALIPAY: ALIPAY } = Type;
/**
 * Goes straight to payCounterOrder as the pay type, as ALIPAY does, which
 * paySaleProdTransForPOSByCash would refuse.
 */
const CARD = 7;

const VOUCHERS = [
  ['WELCOME2', 'Welcome voucher', 2],
  ['GIFT5', 'Gift voucher', 5],
  ['GIFT10', 'Gift voucher', 10],
] as const;

const SALES: [payType: number, CounterOrder][] = [
  [CASH, { dishes: { 'Kaya Toast Set': 2, 'Malt Drink': 2 } }],
  [CASH, { dishes: { 'Soft-boiled Eggs': 1 } }],
  [CARD, { dishes: { Laksa: 3 }, member: 'Indra Wijaya' }],
  [ALIPAY, { dishes: { 'Chicken Rice': 2 } }],
];

/** Today at the restaurant's counter: its sales, an order in each of its lists, and vouchers. */
export function addCounterOrders(user: DemoUsers): void {
  const siti = user('siti');
  const { store } = siti;
  for (const [ref, name, mny] of VOUCHERS) {
    store.insert(vouchers, { ref, name, mny, type: Type.VOUCHER_T_CASH });
  }
  for (const [payType, order] of SALES) {
    // The amount comes from a first checkOut because payCounterOrder computes it again and refuses
    // any other.
    const { prodTransId, mnySale: mny } = checkOut(siti.call(), placeCounterOrder(siti, order));
    payCounterOrder(siti.call(), prodTransId, { payType, mny });
    // Finishes just this order's jobs, so the kitchen's other work stays open.
    const jobIds = store.find(kitchenJobs, { prodTransId }).map(({ jobId }) => jobId);
    siti.do('trans/doneProdTransItmKitchenJobList', { jobIdList: jobIds.join() });
  }
  placeCounterOrder(siti, { dishes: { 'Mee Siam': 2 }, table: '2' });
  // Keeping sets TRANS_KEEP, while the unpaid order below gets TRANS_CONFRIM; the one at table 2
  // is left as it was entered.
  const held = placeCounterOrder(siti, { dishes: { Chendol: 3 }, table: '5' });
  siti.do('trans/keepProdTrans', { prodTrans: { prodTransId: held } });
  const unpaid = placeCounterOrder(siti, {
    dishes: { Laksa: 1 },
    member: 'Aisha Rahim',
    table: '8',
  });
  siti.do('transf/gotoPaymentForPOS', { prodTrans: { prodTransId: unpaid } });
}

/** Enters an order whose lines are scanned, and gives its id. */
export function placeCounterOrder(user: DemoUser, { dishes, member, table }: CounterOrder): number {
  const { store } = user;
  const { entId: toId } = member
    ? store.first(members, { fullName: member })!
    : (user.do('trans/getOrCreateGusetMemberForTrans', {}) as Customer);
  const { prodTransId = 0 } = user.do('trans/createDefaultProdTrans', {
    prodTrans: { transType: Type.PRODTRANS_T_S_POS, toId, curr: homeCurr(store) },
  }) as ProdTrans;
  // Makes one line per product name, at the product's present price: two names in `dishes` give
  // two lines, whatever the quantities.
  for (const [name, qty] of Object.entries(dishes)) {
    const { prodId, price } = store.first(prods, { name })!;
    const prodTransItm = { prodId, qty, price, price1: 0, taxId: 0 };
    user.do('trans/createProdTransItmForSale', { prodTrans: { prodTransId }, prodTransItm });
  }
  if (table) {
    const { resourceId: num1 } = store.first(resources, { name: table })!;
    user.do('trans/createOrUpdateProdTransAttr', { prodTransAttr: { prodTransId, num1, num2: 2 } });
  }
  return prodTransId;
}
