/*
 * Pins down how CalculateService rounds and caps, including the exact boundaries and a negative
 * amount.
 */
import { CalculateService } from './calculate-service';

/**
 * Created directly, without Angular's injector, since the class has no dependencies.
 */
const service = new CalculateService();

it('values points in whole units', () => {
  // 250 / 100 is 2.5 and gives 2, while 99 points fall short of one unit and give 0.
  expect([250, 100, 99].map((points) => service.calculatePointVal(points, 100))).toEqual([2, 1, 0]);
});

// 55 gives 5.5, above the cap of 5, so 5. 49 gives 4.9 and returns the cap 4.5 unrounded, whereas
// 45 gives exactly 4.5, which does not exceed that cap and is cut to 4. -45 gives -4.5 and is cut
// towards zero to -4; rounding down would make it -5.
it.each([
  [55, 5, 5],
  [45, 5, 4],
  [49, 4.5, 4.5],
  [45, 4.5, 4],
  [-45, 5, -4],
])('takes a tenth of %d, capped at %d, as %d', (amount, cap, share) => {
  expect(service.calculationRedm(10, amount, cap)).toBe(share);
});
