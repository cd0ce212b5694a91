/** Rounds an amount to cents; half a cent is rounded away from zero. */
export function cents(amount: number): number {
  return round(amount, 2);
}

/** What one piece or page costs, on screen and paper: it may be less than a cent, or end within one. */
export function priceText(price = 0): string {
  return price.toLocaleString('en', { minimumFractionDigits: 2, maximumFractionDigits: 6 });
}

export function round(value: number, digits: number): number {
  const scale = 10 ** digits;
  // 1.005 * 100 is 100.49999999999999; cutting it to fifteen digits removes that error.
  const units = Math.round(Number((Math.abs(value) * scale).toPrecision(15)));
  return (Math.sign(value) * units) / scale;
}

export function sumOf<T>(rows: readonly T[], figure: (row: T) => number): number {
  return rows.reduce((sum, row) => sum + figure(row), 0);
}
