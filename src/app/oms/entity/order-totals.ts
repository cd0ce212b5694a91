import { Code } from '@app/core/entity/code';
import { TypeParam } from '@app/core/entity/type-param';
import { cents, round, sumOf } from '@app/core/entity/money';
import { ProdTrans } from './prod-trans';
import { ProdTransItm } from './prod-trans-itm';

type Line = Pick<ProdTransItm, 'price' | 'qty' | 'tax'>;

/** The sums of an order's lines. `subtotal` includes the tax only if the prices do. */
export interface OrderTotals {
  subtotal: number;
  tax: number;
  total: number;
}

/** The screens add an order up as the server does, so that both show the same cents. */
export function orderTotals(lines: readonly Line[], amtType: Code): OrderTotals {
  const sum = (amount: (line: Line) => number) => cents(sumOf(lines, amount));
  const subtotal = sum(({ price, qty }) => price * qty);
  const tax = sum(({ tax = 0, qty }) => tax * qty);
  const isIncluded = amtType === TypeParam.AMOUNT_T_IN_TAX;
  return { subtotal, tax, total: isIncluded ? subtotal : cents(subtotal + tax) };
}

/** The price of one unit without its tax. */
export function netPrice({ price, tax = 0 }: Line, amtType: Code): number {
  return amtType === TypeParam.AMOUNT_T_IN_TAX ? round(price - tax, 6) : price;
}

/**
 * What discount, vouchers and points leave of a sale: its tax, which they lower in proportion, and for
 * the rest the share of the lines' net prices.
 */
export function reducedSale(
  { mnySale, amtType }: Pick<ProdTrans, 'mnySale' | 'amtType'>,
  lines: readonly Line[],
): { share: number; tax: number } {
  const whole = orderTotals(lines, amtType);
  const tax = whole.total && cents((whole.tax * mnySale) / whole.total);
  const net = sumOf(lines, (line) => netPrice(line, amtType) * line.qty);
  return { share: net && (mnySale - tax) / net, tax };
}

/**
 * The amount of an invoice that takes `qty` of the `pendingQty` of each order line, rounded as its
 * order is. The one that bills the last of an order takes what is left of the order's amount, so
 * that they all add up to it.
 */
export function invoiceAmount(
  { mnySale, mnyInv, amtType }: Pick<ProdTrans, 'mnySale' | 'mnyInv' | 'amtType'>,
  lines: readonly (Line & { pendingQty: number })[],
): number {
  const isLast = lines.every(({ qty, pendingQty }) => qty >= pendingQty);
  return isLast ? Math.max(0, cents(mnySale - mnyInv)) : orderTotals(lines, amtType).total;
}

/**
 * Splits an invoice's amount into the tax of its lines and the rest. The amount may differ by a
 * cent from the sum of the lines, since the invoices of an order add up to that order.
 */
export function invoiceTotals(lines: readonly Line[], amt: number): OrderTotals {
  const { tax } = orderTotals(lines, TypeParam.AMOUNT_T_EX_TAX);
  return { subtotal: cents(amt - tax), tax, total: amt };
}
