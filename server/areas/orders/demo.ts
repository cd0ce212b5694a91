/*
 * Fills the demo companies with orders of the last two months, made from the recurring entries in
 * demo-orders.ts. Each order is drafted, given its lines and saved or submitted by calling the
 * same actions as the forms, so that the server fills in terms and totals. Then its outcome is
 * applied and its notice dated back. The approvers are named before the first order is entered.
 */
import { cents } from '@app/core/entity/money';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { isPurchaseTrans, isQuotationTrans, isRelPurchaseTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { network, supplierProducts } from '@server/areas/cross-company';
import { usualAddress } from '@server/areas/partners/addresses';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { dayAfter } from '@server/store/days';
import {
  chineseOrders,
  distributorOrders,
  networkOrders,
  Outcome,
  RecurringOrder,
  tradingOrders,
} from './demo-orders';
import { orders } from './tables';

interface PlannedOrder extends RecurringOrder {
  /**
   * A day written so that the text sorts by date; addOrders relies on that.
   */
  transDate: string;
  outcome: Outcome;
  /** The factor for this order's quantities. */
  share: number;
}

const { PRODTRANS_T_S } = TypeParam;
const { CONTACT_K_DEFAULT_BILL, CONTACT_K_DEFAULT_SHIPPING } = TypeParam;
/**
 * The days to look back from today, the last one included.
 */
const PERIOD = 62;
/** Days for which a quotation is valid. */
const VALIDITY = 30;
/**
 * Used in turn, from the latest order backwards, so that the orders of a series differ in size.
 */
const SHARES = [1, 1.5, 0.75];

export function demo(user: DemoUsers): void {
  user('arun').setApprover(TypeParam.AUDITREL_T_SALES, user('mei'));
  user('arun').setApprover(TypeParam.AUDITREL_T_QUOTATION, user('mei'));
  // Both lists go into one call, so that their orders are sorted by date together.
  addOrders([...tradingOrders, ...networkOrders], user('mei'), user('arun'));
  addOrders(chineseOrders, user('chen'));
  addOrders(distributorOrders, user('siti'));
}

/** Enters the orders of the last two months, as the boss and the staff would. */
function addOrders(recurringOrders: RecurringOrder[], boss: DemoUser, staff = boss): void {
  const planned = recurringOrders
    .flatMap(planOrders)
    .sort((one, other) => one.transDate.localeCompare(other.transDate));
  for (const order of planned) {
    const needsApproval = ['pending', 'approved', 'rejected'].includes(order.outcome);
    // The staff write what needs approval, because the boss is the one who decides on it
    // afterwards.
    const prodTransId = addOrder(needsApproval ? staff : boss, order);
    applyOutcome(boss, prodTransId, order);
    // Comes after the outcome, which may change the order once more.
    backdateOrder(boss, prodTransId);
  }
}

function planOrders(recurring: RecurringOrder): PlannedOrder[] {
  const { last, every, outcomes = [] } = recurring;
  // The order at `last` counts as well, hence the 1: with last 2 and every 28, 60 / 28 rounds down
  // to 2 and gives three orders, 2, 30 and 58 days ago. A `last` beyond the period gives none.
  const count = Math.floor((PERIOD - last) / every) + 1;
  return Array.from({ length: count }, (_, at) => ({
    ...recurring,
    transDate: dayAfter(today(), -last - at * every),
    outcome: outcomes[at] ?? 'submitted',
    share: SHARES[at % SHARES.length],
  }));
}

function addOrder(user: DemoUser, order: PlannedOrder): number {
  const { partner, goods, transType = PRODTRANS_T_S, curr, transDate, outcome, share, rmk } = order;
  const { store } = user;
  const isPurchase = isPurchaseTrans(transType);
  const { entId } =
    store.first(members, { fullName: partner }) ?? network(user).first({ name: partner })!;
  const parties = isPurchase ? { frId: entId } : { toId: entId };
  // The server picks the terms. They are read back because the due date needs termDays and the
  // line prices need the rate.
  const {
    prodTransId,
    termDays = 0,
    toCurrRate,
  } = user.do('trans/createDefaultProdTrans', {
    prodTrans: { transType, curr, ...parties },
  }) as ProdTrans;
  const line = isPurchase ? 'createProdTransItmForPurchase' : 'createProdTransItmForSale';
  for (const [name, count] of Object.entries(goods)) {
    // Rounded up to whole pieces, so a single delivery stays at least 1: a share of 1.5 makes it
    // 2, and 0.75 makes it 1.
    const qty = Math.ceil(count * share);
    const prodTransItm = { qty, ...proposedLine(user, name, transType, entId, toCurrRate) };
    user.do(`trans/${line}`, { prodTrans: { prodTransId }, prodTransItm });
  }
  // One that has expired can't be submitted any more.
  const dueDate = isQuotationTrans(transType)
    ? dayAfter(today(), VALIDITY)
    : dayAfter(transDate, termDays);
  // Both addresses are the buyer's: the company's own for a purchase, else the partner's.
  const receiver = isPurchase ? user.owner : entId;
  user.do(outcome === 'draft' ? 'trans/saveProdTransAllData' : 'trans/doneProdTransAllData', {
    prodTrans: { prodTransId, transDate, dueDate, rmk },
    transBillAddr: usualAddress(user.store, receiver, CONTACT_K_DEFAULT_BILL),
    transShippingAddr: usualAddress(user.store, receiver, CONTACT_K_DEFAULT_SHIPPING),
  });
  return prodTransId!;
}

/** The product with the price that the line's form proposes, in the order's currency. */
function proposedLine(user: DemoUser, name: string, transType: number, partner: number, rate = 1) {
  if (isRelPurchaseTrans(transType)) {
    const { prodId, price, distributeCost, salesTaxId } = supplierProducts(user, partner).first({
      name,
    })!;
    // The supplier's sales tax is the tax on this purchase, and a distributeCost of 0 falls back
    // to the list price.
    return { prodId, price: distributeCost || price, taxId: salesTaxId };
  }
  const { prodId, price, cost, salesTaxId, purchaseTaxId } = user.store.first(prods, { name })!;
  // The rate is the worth of one unit of the order's currency in the company's own: a price of 10
  // at a rate of 1.25 becomes 8.
  return isPurchaseTrans(transType)
    ? { prodId, price: cents(cost / rate), taxId: purchaseTaxId }
    : { prodId, price: cents(price / rate), taxId: salesTaxId };
}

/**
 * Draft, submitted and pending orders need no step here: they stay as addOrder has left them.
 */
function applyOutcome(
  boss: DemoUser,
  prodTransId: number,
  { outcome, transDate }: PlannedOrder,
): void {
  if (outcome === 'cancelled') {
    boss.do('trans/cancelProdTransList', { prodTransIdList: prodTransId });
  }
  if (outcome === 'sold') sellQuotation(boss, prodTransId, transDate);
  if (outcome === 'approved') boss.decide('approveProdTransAudit', orders, prodTransId);
  if (outcome === 'rejected') boss.decide('rejectProdTransAudit', orders, prodTransId);
}

/** Turns a quotation into a submitted sale. */
function sellQuotation(boss: DemoUser, quotation: number, transDate: string): void {
  const { prodTransId } = boss.do('trans/transferAsSalesProdTransWithLimit', {
    prodTrans: { prodTransId: quotation },
  }) as ProdTrans;
  const dueDate = dayAfter(transDate, VALIDITY);
  const prodTrans = { prodTransId, transDate, dueDate };
  // The form carries only the head, as the lines and addresses were copied from the quotation.
  boss.do('trans/doneProdTransAllData', { prodTrans });
}

/** Moves an order's notice back to the order's day after a change. Another company's order has none. */
export function backdateOrder(user: DemoUser, prodTransId: number): void {
  const order = user.store.get(orders, prodTransId);
  if (order) user.backdate(orders, prodTransId, `${order.transDate} 10:30`);
}
