import { Component, Directive, inject } from '@angular/core';
import { cents, sumOf } from '@app/core/entity/money';
import { getCurrDate } from '@app/core/util/data-converter';
import { Inv, openAmount } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { summaryKit } from './summary-kit';
import { groupsOf, OwnSide, SummaryReport, SummaryRow } from './summary-report';

/** Invoices, added up for each customer or supplier. */
@Directive()
abstract class PartnerSummary extends SummaryReport<Inv> {
  protected readonly invService = inject(InvService);
  protected abstract readonly side: OwnSide;

  /** What counts of an invoice, in its currency. */
  protected abstract amountOf(inv: Inv): number;

  /** Each invoice is converted and rounded by itself, as in the books. */
  protected processReportData(invoices: Inv[]): SummaryRow<Inv>[] {
    return groupsOf(invoices, ({ frId, toId }) => `${frId} ${toId}`).map((group) => ({
      record: group[0],
      name: this.side === 'frId' ? group[0].toName : group[0].frName,
      amount: sumOf(group, (inv) => cents(this.amountOf(inv) * (inv.toCurrRate || 1))),
    }));
  }

  /** Asks for the report's days, and for these parties. */
  protected query(parties: Pick<Inv, OwnSide> = { [this.side]: this.owner }): Inv {
    return Object.assign(new Inv(), this.range, parties);
  }
}

/** What was still to be paid at the end of a day. */
@Directive()
abstract class BalanceSummary extends PartnerSummary {
  protected readonly amountOf = openAmount;

  protected override initViewData(): void {
    this.endDate = getCurrDate();
  }

  protected read() {
    return this.invService.getInvListForBalance(this.query());
  }

  changeCurrReportDate(bizDate: string): Promise<void> {
    this.endDate = bizDate;
    return this.load();
  }

  override gotoReportDetail({ frId, toId }: Inv) {
    return this.navigation.modal('ReportInvDataForPay', { currInv: this.query({ frId, toId }) });
  }
}

/** What was invoiced in a period, with its tax. */
@Directive()
abstract class InvoicedSummary extends PartnerSummary {
  protected readonly amountOf = ({ amt = 0 }: Inv) => amt;

  protected read() {
    return this.invService.getInvListForReport(this.query());
  }

  override gotoReportDetail({ frId, toId }: Inv) {
    return this.navigation.modal('ReportInvData', { currInv: this.query({ frId, toId }) });
  }
}

@Component({
  selector: 'cust-balance-summary-report',
  imports: [summaryKit],
  templateUrl: './balance-summary.html',
})
export class CustBalanceSummaryReport extends BalanceSummary {
  protected readonly title = 'Customer Balance';
  protected readonly side = 'frId';
}

@Component({
  selector: 'supplier-balance-summary-report',
  imports: [summaryKit],
  templateUrl: './balance-summary.html',
})
export class SupplierBalanceSummaryReport extends BalanceSummary {
  protected readonly title = 'Supplier Balance';
  protected readonly side = 'toId';
}

@Component({
  selector: 'sales-by-cust-summary-report',
  imports: [summaryKit],
  templateUrl: './period-summary.html',
})
export class SalesByCustSummaryReport extends InvoicedSummary {
  protected readonly title = 'Sales by Customer';
  protected readonly side = 'frId';
}

@Component({
  selector: 'purchase-by-supplier-summary-report',
  imports: [summaryKit],
  templateUrl: './period-summary.html',
})
export class PurchaseBySupplierSummaryReport extends InvoicedSummary {
  protected readonly title = 'Purchase by Supplier';
  protected readonly side = 'toId';
}
