import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Audit } from '@app/crm/entity/audit';
import { isPurchaseTrans, isQuotationTrans, isRelPurchaseTrans } from '@app/erp/entity/type-labels';
import { cents } from '@app/fms/entity/money';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { dayAfter } from '../areas/days';
import { Store } from '../store/store';
import { addrs, contacts, ents, members } from '../store/tables/crm';
import { activities } from '../store/tables/erp';
import { prods } from '../store/tables/pms';
import { DemoUser } from './demo-user';

/** What somebody orders, or is ordered from, again and again. */
export interface Habit {
  partner: string;
  /** How many of each product. */
  goods: Record<string, number>;
  /** Days since the last order, and from one order to the next. */
  last: number;
  every: number;
  transType?: number;
  curr?: string;
  /** What became of the last order, of the one before it, and so on; the others are submitted. */
  fates?: Fate[];
  rmk?: string;
}

/** Those that are asked for, approved or rejected were written by the staff. */
type Fate = 'draft' | 'submitted' | 'sold' | 'cancelled' | 'asked' | 'approved' | 'rejected';

interface Planned extends Habit {
  transDate: string;
  fate: Fate;
  /** The amounts vary from one order to the next. */
  share: number;
}

const { PRODTRANS_T_S, ACTIVITY_T_PURCHASE, ACTIVITY_T_SALES, ACTIVITY_T_QUOTATION } = TypeParam;
const { CONTACT_K_COMMON, CONTACT_K_DEFAULT_BILL, CONTACT_K_DEFAULT_SHIPPING } = TypeParam;
const PERIOD = 90;
/** How long a quotation stands. */
const VALIDITY = 30;
const SHARES = [1, 1.5, 0.75];

/** Enters the orders of the last three months, as the boss and the staff would. */
export function writeOrders(habits: Habit[], boss: DemoUser, staff = boss): void {
  const planned = habits
    .flatMap(plan)
    .sort((one, other) => one.transDate.localeCompare(other.transDate));
  for (const order of planned) {
    const isAsked = ['asked', 'approved', 'rejected'].includes(order.fate);
    const prodTransId = write(isAsked ? staff : boss, order);
    decide(boss, prodTransId, order);
    // They would all be today's news.
    const crtDate = `${order.transDate} 10:30`;
    const type = [ACTIVITY_T_PURCHASE, ACTIVITY_T_SALES, ACTIVITY_T_QUOTATION];
    boss.store.update(activities, { type, custId: prodTransId }, { crtDate });
  }
}

function plan(habit: Habit): Planned[] {
  const { last, every, fates = [] } = habit;
  const count = Math.floor((PERIOD - last) / every) + 1;
  return Array.from({ length: count }, (_, at) => ({
    ...habit,
    transDate: dayAfter(today(), -last - at * every),
    fate: fates[at] ?? 'submitted',
    share: SHARES[at % SHARES.length],
  }));
}

function write(user: DemoUser, order: Planned): number {
  const { partner, goods, transType = PRODTRANS_T_S, curr, transDate, fate, share, rmk } = order;
  const { store } = user;
  const isPurchase = isPurchaseTrans(transType);
  const { entId = 0 } =
    store.first(members, { fullName: partner }) ?? store.everywhere.first(ents, { name: partner })!;
  const parties = isPurchase ? { frId: entId } : { toId: entId };
  const {
    prodTransId,
    termDays = 0,
    toCurrRate,
  } = user.do('trans/createDefaultProdTrans', {
    prodTrans: { transType, curr, ...parties },
  }) as ProdTrans;
  const line = isPurchase ? 'createProdTransItmForPurchase' : 'createProdTransItmForSale';
  for (const [name, count] of Object.entries(goods)) {
    const qty = Math.ceil(count * share);
    const prodTransItm = { qty, ...offer(store, name, transType, entId, toCurrRate) };
    user.do(`trans/${line}`, { prodTrans: { prodTransId }, prodTransItm });
  }
  const days = isQuotationTrans(transType) ? VALIDITY : termDays;
  const dueDate = dayAfter(transDate, days);
  const receiver = isPurchase ? user.owner : entId;
  user.do(fate === 'draft' ? 'trans/saveProdTransAllData' : 'trans/doneProdTransAllData', {
    prodTrans: { prodTransId, transDate, dueDate, rmk },
    transBillAddr: usualAddress(user, receiver, CONTACT_K_DEFAULT_BILL),
    transShippingAddr: usualAddress(user, receiver, CONTACT_K_DEFAULT_SHIPPING),
  });
  return prodTransId!;
}

/** The product with the price that the line's form proposes, in the order's currency. */
function offer(store: Store, name: string, transType: number, partner: number, rate = 1) {
  if (isRelPurchaseTrans(transType)) {
    const { prodId, price, distributeCost, salesTaxId } = store.of(partner).first(prods, { name })!;
    return { prodId, price: distributeCost || price, taxId: salesTaxId };
  }
  const { prodId, price, cost, salesTaxId, purchaseTaxId } = store.first(prods, { name })!;
  return isPurchaseTrans(transType)
    ? { prodId, price: cents(cost / rate), taxId: purchaseTaxId }
    : { prodId, price: cents(price / rate), taxId: salesTaxId };
}

/** What the form of a new order offers. */
function usualAddress({ store }: DemoUser, owner: number, kind: number): Partial<TransfAddr> {
  const contact =
    store.first(contacts, { owner, kind }) ??
    store.first(contacts, { owner, kind: CONTACT_K_COMMON });
  const addr = contact ? store.get(addrs, contact.addrId ?? 0) : store.first(addrs, { owner });
  const { name, tel, mobile, email } = contact ?? {};
  return { ...addr, contact: name, tel, mobile, email };
}

function decide(boss: DemoUser, prodTransId: number, { fate, transDate }: Planned): void {
  if (fate === 'cancelled') boss.do('trans/cancelProdTransList', { prodTransIdList: prodTransId });
  if (fate === 'sold') sell(boss, prodTransId, transDate);
  if (fate !== 'approved' && fate !== 'rejected') return;
  const { auditId } = boss.do('audit/getTransAuditByAttr', {
    audit: { custId: prodTransId, auditor: boss.user },
  }) as Audit;
  const decision = fate === 'approved' ? 'approveProdTransAudit' : 'rejectProdTransAudit';
  boss.do(`audit/${decision}`, { audit: { auditId } });
}

/** The customer takes what a quotation offers. */
function sell(boss: DemoUser, quotation: number, transDate: string): void {
  const { prodTransId } = boss.do('trans/transferAsSalesProdTransWithLimit', {
    prodTrans: { prodTransId: quotation },
  }) as ProdTrans;
  const dueDate = dayAfter(transDate, VALIDITY);
  const prodTrans = { prodTransId, transDate, dueDate };
  boss.do('trans/doneProdTransAllData', { prodTrans });
}
