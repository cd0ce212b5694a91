import { Injectable } from '@angular/core';

/** The arithmetic of member points. */
@Injectable({ providedIn: 'root' })
export class CalculateService {
  /** The whole units of money that the points are worth. `rate` points, above 0, make one. */
  calculatePointVal(points: number, rate: number): number {
    return Math.trunc(points / rate);
  }

  /** A percentage of an amount in whole units, or the cap where it exceeds that. */
  calculationRedm(percent: number, amount: number, cap: number): number {
    const share = (amount * percent) / 100;
    return share > cap ? cap : Math.trunc(share);
  }
}
