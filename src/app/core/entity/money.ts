/** An amount of money as it is written and paid, with half a cent rounded up. */
export function cents(amount: number): number {
  return round(amount, 2);
}

export function round(value: number, digits: number): number {
  const scale = 10 ** digits;
  // 1.005 * 100 is 100.49999999999999; its first fifteen digits say what was meant.
  const units = Math.round(Number((Math.abs(value) * scale).toPrecision(15)));
  return (Math.sign(value) * units) / scale;
}
