import { round } from '@app/core/entity/money';
import { TypeParam } from '@app/core/entity/type-param';
import { homeCurr } from '@server/areas/company/profile';
import { priceWithTax, splitTax, taxOf } from '@server/areas/settings/tax';
import { Call } from '@server/channel/call';
import { Store } from '@server/store/store';
import { formerPrices, Order, OrderLine } from './tables';

const { AMOUNT_T_IN_TAX, PRODTRANS_T_S_POS } = TypeParam;

/** The currency and the tax mode in which an order's prices stand. */
export function pricingOf(store: Store, { curr, amtType }: Order) {
  return { curr: curr || homeCurr(store), amtType };
}

/**
 * A line's prices in another currency or tax mode, with fractions of a cent, since these add up in
 * large quantities. Converting back could still change what was agreed: the prices are kept instead,
 * and return with their pricing.
 */
export function convertPrices(
  call: Call,
  { prodTransItmId, price, price1, taxId }: OrderLine,
  before: Order,
  after: Order,
): { price: number; price1: number } {
  const { store } = call;
  const [from, to] = [pricingOf(store, before), pricingOf(store, after)];
  const left = { prodTransItmId, ...from };
  if (!store.first(formerPrices, left)) store.insert(formerPrices, { ...left, price, price1 });
  const former = store.first(formerPrices, { prodTransItmId, ...to });
  if (former) return { price: former.price, price1: former.price1 };

  // Prices in the same currency need no rate, which would round them once more.
  const source = store.first(formerPrices, { prodTransItmId, curr: to.curr }) ?? {
    ...from,
    price,
    price1,
  };
  const factor = source.curr === to.curr ? 1 : (before.toCurrRate || 1) / (after.toCurrRate || 1);
  // A guest pays what the price tag says.
  const addsTax = source.amtType !== to.amtType && to.amtType === AMOUNT_T_IN_TAX;
  const isCounterPrice = after.transType === PRODTRANS_T_S_POS && addsTax && factor === 1;
  const convert = (amount: number) => {
    const tax = taxOf(call, taxId);
    if (isCounterPrice) return priceWithTax(amount, tax);
    const { net, gross } = splitTax(amount * factor, tax, source.amtType);
    return round(to.amtType === AMOUNT_T_IN_TAX ? gross : net, 6);
  };
  return { price: convert(source.price), price1: convert(source.price1) };
}

/** For a line that is deleted, or whose prices or tax have changed. */
export function forgetFormerPrices(store: Store, prodTransItmId: number): void {
  store.delete(formerPrices, { prodTransItmId });
}
