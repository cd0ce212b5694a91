/*
 * Checks `splitTax` with the tax added and included. The last row shows the rounding to six
 * decimals: 10 / 1.09 gives 9.174312, and the tax is the remainder, so both still add up to 10.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { splitTax } from './tax';

const { AMOUNT_T_EX_TAX: added, AMOUNT_T_IN_TAX: included } = TypeParam;

it.each([
  [100, 9, added, { net: 100, tax: 9, gross: 109 }],
  [12.5, 7, added, { net: 12.5, tax: 0.875, gross: 13.375 }],
  [0.07, 13, added, { net: 0.07, tax: 0.0091, gross: 0.0791 }],
  [19.9, 0, added, { net: 19.9, tax: 0, gross: 19.9 }],
  [10.9, 9, included, { net: 10, tax: 0.9, gross: 10.9 }],
  [10, 9, included, { net: 9.174312, tax: 0.825688, gross: 10 }],
])('splits a price of %d with %d %% tax, type %d', (price, rate, amtType, parts) => {
  expect(splitTax(price, { rate }, amtType)).toEqual(parts);
});
