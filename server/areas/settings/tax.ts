import { round } from '@app/core/entity/money';
import { TypeParam } from '@app/core/entity/type-param';
import { Tax } from '@app/fms/entity/tax';
import { supplierTaxes } from '@server/areas/cross-company';
import { Call } from '@server/channel/call';
import { taxes } from './tables';

/** A price without its tax, the tax, and both together. */
interface TaxSplit {
  net: number;
  tax: number;
  gross: number;
}

/**
 * The tax that a product or a line names: the company's own, or a supplier's on what is bought from
 * that supplier. Without one the rate is 0.
 */
export function taxOf(call: Call, taxId = 0): Tax {
  const tax = taxId && (call.store.get(taxes, taxId) ?? supplierTaxes(call).get(taxId));
  return tax || { name: '', rate: 0 };
}

/** A price with its tax as customers read it: with two decimals, unless the price that was entered has more. */
export function priceWithTax(price: number, tax: Tax): number {
  const [, decimals = ''] = String(price).split('.');
  return round(splitTax(price, tax).gross, Math.max(2, decimals.length));
}

/**
 * Splits the price of one unit, to which the tax is added unless the price includes it. The parts
 * keep fractions of a cent, so that they can be multiplied; amounts are then rounded by `cents`.
 */
export function splitTax(
  price: number,
  { rate = 0 }: Tax,
  amtType: number = TypeParam.AMOUNT_T_EX_TAX,
): TaxSplit {
  if (amtType === TypeParam.AMOUNT_T_IN_TAX) {
    const net = round(price / (1 + rate / 100), 6);
    return { net, tax: round(price - net, 6), gross: price };
  }
  const tax = round((price * rate) / 100, 6);
  return { net: price, tax, gross: round(price + tax, 6) };
}
