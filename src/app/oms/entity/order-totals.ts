import { Code } from '@app/core/entity/code';
import { TypeParam } from '@app/core/entity/type-param';
import { cents } from '@app/core/entity/money';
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
  const sum = (amount: (line: Line) => number) =>
    cents(lines.reduce((total, line) => total + amount(line), 0));
  const subtotal = sum(({ price, qty }) => price * qty);
  const tax = sum(({ tax = 0, qty }) => tax * qty);
  const isIncluded = amtType === TypeParam.AMOUNT_T_IN_TAX;
  return { subtotal, tax, total: isIncluded ? subtotal : cents(subtotal + tax) };
}
