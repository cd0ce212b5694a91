import { oneOf } from '@app/core/entity/code';
import { TypeParam } from '@app/core/entity/type-param';
import { OrderTotals } from '@app/oms/entity/order-totals';
import { Total } from './total-list';

/** Whether an order's `amtType` says that its prices include the tax. */
export const isIncTax = oneOf(TypeParam.AMOUNT_T_IN_TAX);

/** The two rows with which the totals of an order begin. */
export function subtotalRows({ subtotal, tax }: OrderTotals, amtType?: number): Total[] {
  return [
    { text: 'Subtotal', amount: subtotal },
    { text: isIncTax(amtType) ? 'Includes Tax' : 'Tax Total', amount: tax },
  ];
}
