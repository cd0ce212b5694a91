import { round, sumOf } from './money';

/** Quantities may have decimals; this takes the error of binary fractions off a sum of them. */
export function quantity(sum: number): number {
  return round(sum, 8);
}

export function totalQty(rows: { qty: number }[]): number {
  return quantity(sumOf(rows, ({ qty }) => qty));
}
