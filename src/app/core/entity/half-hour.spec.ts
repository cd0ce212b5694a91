/*
 * Sets the clock around the rounding limits: 10:15 goes up, while 23:50 stays within the day.
 */
import { nearestHalfHour } from './half-hour';

afterEach(() => void vi.useRealTimers());

it.each([
  ['10:14', '10:00'],
  ['10:15', '10:30'],
  ['10:44', '10:30'],
  ['08:45', '09:00'],
  ['23:50', '23:30'],
])('brings %s to %s', (time, expected) => {
  vi.setSystemTime(`2040-03-05T${time}:00`);
  expect(nearestHalfHour()).toBe(expected);
});
