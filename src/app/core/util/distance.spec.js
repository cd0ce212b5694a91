import { getDistance } from './distance';
it('measures the way between two positions in metres', () => {
  expect(getDistance(1.3, 103.8, 1.3, 103.8)).toBe(0);
  expect(getDistance(1, 103.8, 2, 103.8)).toBe(111319);
  expect(getDistance(60, 0, 60, 1)).toBe(55659);
});
