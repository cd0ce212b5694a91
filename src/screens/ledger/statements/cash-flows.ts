/*
 * Fetches the cash flow rows of the chosen period, arranges them in sections and offers them for
 * printing. The period itself is handled by the PeriodReport base class together with the period
 * selector.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { LanguageService } from '@app/core/service/language-service';
import { MessageText } from '@app/erp/entity/message-text';
import { cashFlowStatement, StatementSection } from '@app/fms/entity/statement';
import { ActionMenu } from '@screens/shared/page/action-menu';
import { kit } from '@screens/shared/page/kit';
import { PeriodReport } from './period-report';
import { PeriodSelect } from './period-select';
import { StatementList } from './statement-list';

/** Where the money of a period came from, and where it went. */
@Component({
  selector: 'cash-flows',
  imports: [kit, ActionMenu, PeriodSelect, StatementList],
  template: `
    <screen-page heading="Cash Flows">
      <action-menu end [screen]="this" />
      <period-select toolbar [screen]="this" />
      <statement-list [sections]="record" />
    </screen-page>
  `,
})
export class CashFlows extends PeriodReport<StatementSection[]> {
  private readonly language = inject(LanguageService);

  override readonly options = [
    { text: MessageText.l_print_email, run: () => this.gotoPrintReport() },
  ];

  protected read(): Reply<StatementSection[]> {
    // The callback lets cashFlowStatement run its wording through the language service without
    // depending on it.
    return mapReply(this.reportService.generateCashFlowsReport(this.currStmt), (rows) =>
      cashFlowStatement(rows, (text) => this.language.text(text)),
    );
  }

  /** Unlike for the profit and loss, the server keeps no totals that it could calculate anew. */
  calculateCurrReport(): Promise<void> {
    // Recalculating therefore comes down to generating the report again.
    return this.generateReportData();
  }

  gotoPrintReport(): Promise<void> {
    // Printing takes its period from reportDateList while read sends currStmt, so both must stand
    // for the same period if paper and screen are to agree.
    const address = this.printService.getCashFlowsData(this.reportDateList);
    return this.print(address, `cashflows_${this.reportDateList}`);
  }
}
