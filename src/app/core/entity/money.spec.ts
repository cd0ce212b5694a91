/*
 * Checks rounding where binary fractions fall just short of half a cent.
 */
import { cents } from './money';

it.each([
  [1.005, 1.01],
  [-1.005, -1.01],
  [1.1 * 1.15, 1.27],
  [1.0049, 1],
  [1e-7, 0],
  [1234567890.125, 1234567890.13],
])('rounds %d to %d', (amount, rounded) => {
  expect(cents(amount)).toBe(rounded);
});
