/*
 * Turns invoices into one row for each pair of parties, for four reports. PartnerSummary groups,
 * converts and builds the queries; the balance and the invoiced variant choose the days, the
 * server call and the amount that counts; the four components at the end add a title and a side.
 * The side drives both the query and the name shown, so it must be set before either is made.
 */
import { Component, Directive, inject } from '@angular/core';
import { groupBy } from '@app/core/entity/group-by';
import { cents, sumOf } from '@app/core/entity/money';
import { Inv, openAmount } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { DateRange } from '@screens/shared/list/date-filter';
import { reportRange } from '../report-base';
import { reportKit } from '../report-kit';
import { SummaryList } from './summary-list';
import { OwnSide, SummaryReportBase, SummaryRow } from './summary-report-base';

/** Invoices, added up for each customer or supplier. */
@Directive()
abstract class PartnerSummary extends SummaryReportBase<Inv> {
  protected readonly invService = inject(InvService);
  protected abstract readonly side: OwnSide;

  /** What counts of an invoice, in its currency. */
  protected abstract amountOf(inv: Inv): number;

  /** Each invoice is converted and rounded by itself, as in the books. */
  protected processReportData(invoices: Inv[]): SummaryRow<Inv>[] {
    // The space in the key keeps parties 1 and 23 apart from 12 and 3. A group has at least one
    // invoice, so group[0] exists, and it names the party opposite to the own side. Two invoices
    // of 1.01 at a rate of 1.33 become 1.34 each and 2.68 together, where rounding once would give
    // 2.69.
    return [...groupBy(invoices, ({ frId, toId }) => `${frId} ${toId}`).values()].map((group) => ({
      record: group[0],
      name: this.side === 'frId' ? group[0].toName : group[0].frName,
      amount: cents(sumOf(group, (inv) => cents(this.amountOf(inv) * (inv.toCurrRate || 1)))),
    }));
  }

  /** Asks for the report's days, and for these parties. */
  protected query(parties: Pick<Inv, OwnSide> = { [this.side]: this.owner }): Inv {
    // Reads range at the time of the call, so it follows the dates chosen last. Parties passed in
    // replace the default entirely.
    return Object.assign(new Inv(), this.range, parties);
  }
}

/** What was still to be paid at the end of a day. */
@Directive()
abstract class BalanceSummary extends PartnerSummary {
  protected readonly amountOf = openAmount;

  protected override get range(): DateRange {
    // Replaces the period by bizDate, so startDate and endDate have no effect on a balance.
    return reportRange('', this.bizDate);
  }

  protected getCurrReportDateList() {
    return this.invService.getInvListForBalance(this.query());
  }

  changeCurrReportDate(): Promise<void> {
    return this.load();
  }

  override gotoReportDetail({ frId, toId }: Inv) {
    // Passes both parties, which narrows the details to the invoices behind this one row.
    return this.navigation.modal('ReportInvDataForPay', { currInv: this.query({ frId, toId }) });
  }
}

/** What was invoiced in a period, with its tax. */
@Directive()
abstract class InvoicedSummary extends PartnerSummary {
  /**
   * Unlike openAmount, takes the whole amount; an undefined one counts as 0.
   */
  protected readonly amountOf = ({ amt = 0 }: Inv) => amt;

  protected getCurrReportDateList() {
    return this.invService.getInvListForReport(this.query());
  }

  override gotoReportDetail({ frId, toId }: Inv) {
    return this.navigation.modal('ReportInvData', { currInv: this.query({ frId, toId }) });
  }
}

@Component({
  selector: 'cust-balance-summary-report',
  imports: [reportKit, SummaryList],
  templateUrl: './balance-summary.html',
})
export class CustBalanceSummaryReport extends BalanceSummary {
  protected readonly title = 'Customer Balance';
  /**
   * The own company is frId, so rows are named after toName, the customer.
   */
  protected readonly side = 'frId';
}

@Component({
  selector: 'supplier-balance-summary-report',
  imports: [reportKit, SummaryList],
  templateUrl: './balance-summary.html',
})
export class SupplierBalanceSummaryReport extends BalanceSummary {
  protected readonly title = 'Supplier Balance';
  /**
   * The own company is toId, so rows are named after frName, the supplier.
   */
  protected readonly side = 'toId';
}

@Component({
  selector: 'sales-by-cust-summary-report',
  imports: [reportKit, SummaryList],
  templateUrl: './period-summary.html',
})
export class SalesByCustSummaryReport extends InvoicedSummary {
  protected readonly title = 'Sales by Customer';
  protected readonly side = 'frId';
}

@Component({
  selector: 'purchase-by-supplier-summary-report',
  imports: [reportKit, SummaryList],
  templateUrl: './period-summary.html',
})
export class PurchaseBySupplierSummaryReport extends InvoicedSummary {
  protected readonly title = 'Purchase by Supplier';
  protected readonly side = 'toId';
}
