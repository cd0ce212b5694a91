import { Directive, inject } from '@angular/core';
import { groupBy } from '@app/core/entity/group-by';
import { cents, sumOf } from '@app/core/entity/money';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { Needed } from '@screens/base/navigation/params';
import { OwnSide, SummaryReportBase, SummaryRow } from './summary-report-base';

/** Invoices, added up for each customer or supplier. */
@Directive()
export abstract class PartnerSummary extends SummaryReportBase<Inv> {
  protected readonly invService = inject(InvService);
  title!: Needed<string>;
  side!: Needed<OwnSide>;

  /** What counts of an invoice, in its currency. */
  protected abstract amountOf(inv: Inv): number;

  /** Each invoice is converted and rounded by itself, as in the books. */
  protected processReportData(invoices: Inv[]): SummaryRow<Inv>[] {
    return [...groupBy(invoices, ({ frId, toId }) => `${frId} ${toId}`).values()].map((group) => ({
      record: group[0],
      name: this.side === 'frId' ? group[0].toName : group[0].frName,
      amount: cents(sumOf(group, (inv) => cents(this.amountOf(inv) * (inv.toCurrRate || 1)))),
    }));
  }

  /** Asks for the report's days, and for these parties. */
  protected query(parties: Pick<Inv, OwnSide> = { [this.side]: this.owner }): Inv {
    return Object.assign(new Inv(), this.range, parties);
  }
}
