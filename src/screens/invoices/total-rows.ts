/*
 * Turns an order's totals into labelled rows for display; the amounts pass through without any
 * calculation.
 */
import { OrderTotals } from '@app/oms/entity/order-totals';
import { Total } from '@screens/shared/document/total-list';

export function totalRows({ subtotal, tax, total }: OrderTotals): Total[] {
  return [
    { text: 'Subtotal', amount: subtotal },
    { text: 'Tax Total', amount: tax },
    { text: 'Total', amount: total },
  ];
}
