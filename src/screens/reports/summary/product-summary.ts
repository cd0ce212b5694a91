import { Directive } from '@angular/core';
import { groupBy } from '@app/core/entity/group-by';
import { cents, sumOf } from '@app/core/entity/money';
import { quantity } from '@app/core/entity/quantity';
import { TransItmInv } from '@app/fms/entity/trans-itm-inv';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { SummaryReportBase, SummaryRow } from './summary-report-base';

/** Quantities and their values, added up for each product. */
@Directive()
export abstract class ProductSummary<T extends TransItmInv | InvtItm> extends SummaryReportBase<T> {
  protected abstract qtyOf(record: T): number;
  /** In the company's currency. */
  protected abstract amountOf(record: T): number;

  /** What one row loses or gains by rounding goes to the next, so that the total is as booked. */
  protected processReportData(records: T[]): SummaryRow<T>[] {
    let rest = 0;
    return [...groupBy(records, ({ prodId }) => prodId).values()].map((group) => {
      rest += sumOf(group, (record) => this.amountOf(record));
      const amount = cents(rest);
      rest -= amount;
      return {
        record: group[0],
        name: group[0].prodName,
        detail: String(quantity(sumOf(group, (record) => this.qtyOf(record)))),
        amount,
      };
    });
  }
}
