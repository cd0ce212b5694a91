/*
 * Computes what a counter order still costs after its reductions, each worked out on what the one
 * before has left. It only reads the store.
 */
import { cents, sumOf } from '@app/core/entity/money';
import { SystemParam } from '@app/core/entity/system-param';
import { orderTotals } from '@app/oms/entity/order-totals';
import { Order, orderLines } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { systemInfos } from '@server/areas/settings/tables';
import { ReadonlyStore } from '@server/store/store';
import { vouchers } from './tables';

/** What is due for a counter order: its total less the member's discount, then the vouchers, then the points. */
export function amountsDue(store: ReadonlyStore, order: Order) {
  const { prodTransId, toId, amtType, redm } = order;
  const { disc = 0, pointTot = 0 } = store.first(members, { entId: toId }) ?? {};
  const { total } = orderTotals(store.find(orderLines, { prodTransId }), amtType);
  const mnyAfDisc = cents(total * (1 - disc / 100));
  const worth = sumOf(store.find(vouchers, { num1: prodTransId }), ({ mny }) => mny);
  // A voucher never pays out: one of 500 on 97.01 counts as 97.01.
  const vouch = Math.min(mnyAfDisc, cents(worth));
  const rate = pointRate(store);
  // Points buy whole units only: at 100 a unit, 2,050 give 20. A rate of 0 would divide by zero,
  // so it redeems nothing.
  const redeemable = redm === SystemParam.RS_YES && rate > 0 ? Math.trunc(pointTot / rate) : 0;
  const mnyVal2 = Math.min(cents(mnyAfDisc - vouch), redeemable);
  return { mnyAfDisc, vouch, mnyVal2, mnySale: cents(mnyAfDisc - vouch - mnyVal2) };
}

/** How many points make one unit of money. */
export function pointRate(store: ReadonlyStore): number {
  // A missing or unreadable setting becomes NaN, which turns into 0.
  return Math.trunc(Number(store.first(systemInfos, { list: 'point' })?.val1)) || 0;
}
