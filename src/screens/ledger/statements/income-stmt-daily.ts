/*
 * Draws revenue, expense and profit as three lines over the days of a period. The base class keeps
 * the chosen dates, and `read` supplies the record that the template shows. It fetches five kinds
 * of daily totals, lays them on one shared list of days and adds them up there. The template draws
 * a chart only if at least one day came back.
 */
import { Component, inject } from '@angular/core';
import { cents, sumOf } from '@app/core/entity/money';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { LanguageService } from '@app/core/service/language-service';
import { getDayFromDB } from '@app/core/util/data-converter';
import { MessageText } from '@app/erp/entity/message-text';
import { kit } from '@screens/shared/page/kit';
import { LineChart, Series } from './line-chart';
import { PeriodReport } from './period-report';
import { PeriodSelect } from './period-select';

/**
 * Matched by index: the amount at n in each series belongs to the label at n.
 */
interface DailyChart {
  lineChartLabels: string[];
  lineChartData: Series[];
}

/** Revenue, expense and profit on each day of a period. */
@Component({
  selector: 'income-stmt-daily',
  imports: [kit, LineChart, PeriodSelect],
  template: `
    <screen-page heading="Daily Profit & Loss">
      <period-select toolbar [screen]="this" />
      @if (record; as chart) {
        @if (chart.lineChartLabels.length) {
          <div class="card">
            <line-chart
              label="Daily Profit & Loss"
              [labels]="chart.lineChartLabels"
              [series]="chart.lineChartData"
            />
          </div>
        } @else {
          <p class="empty">{{ 'No Data' | translate }}</p>
        }
      }
    </screen-page>
  `,
})
export class IncomeStmtDaily extends PeriodReport<DailyChart> {
  private readonly language = inject(LanguageService);

  protected async read(): Reply<DailyChart> {
    // The five reads run side by side. If one rejects, the whole does, so no chart is built from a
    // part of the figures. The order must match the names taken apart below.
    const all = await Promise.all([
      this.readTotals(TypeParam.REPORT_TOTAL_D_MAIN_REVENUE),
      this.readTotals(TypeParam.REPORT_TOTAL_D_MAIN_COST_OF_SALES),
      this.readTotals(TypeParam.REPORT_TOTAL_D_MAIN_EXPENSES),
      this.readTotals(TypeParam.REPORT_TOTAL_D_NON_MAIN_REVENUE),
      this.readTotals(TypeParam.REPORT_TOTAL_D_NON_MAIN_EXPENSES),
    ]);
    const [mainRevenueList, mainCOSList, mainExpenseList, nonMainRevenueList, nonMainExpenseList] =
      all;
    // The days that at least one kind has, once each: {1st, 3rd} and {2nd} give three labels.
    // `sort` compares text, so the days need a form whose text order is their date order.
    const days = [...new Set(all.flatMap((totals) => [...totals.keys()]))].sort();
    // Adds the given kinds day by day in the order of `days`, so that all results line up. A day
    // that a kind lacks counts as 0 there.
    const add = (...parts: Map<string, number>[]) =>
      days.map((day) => cents(sumOf(parts, (totals) => totals.get(day) ?? 0)));
    const revenue = add(mainRevenueList, nonMainRevenueList);
    const expense = add(mainCOSList, mainExpenseList, nonMainExpenseList);
    // Works by index because both lists follow `days`. Revenue of 1200 and expense of 1500 give
    // -300.
    const profit = revenue.map((amount, at) => cents(amount - expense[at]));
    return success({
      lineChartLabels: days,
      lineChartData: [
        this.series(MessageText.l_revenue, 'rgba(48, 173, 234, 1)', revenue),
        this.series(MessageText.l_expense, 'rgba(27, 186, 77, 1)', expense),
        this.series(MessageText.l_profit, 'rgba(250, 5, 16, 1)', profit),
      ],
    });
  }

  /** The totals of one kind, by their day. */
  private async readTotals(type: number): Promise<Map<string, number>> {
    // A copy of the period's dates with the kind added, so the five requests don't alter the
    // shared `currStmt`.
    const currReportTotal = { ...this.currStmt, type };
    const rows = await dataOf(this.reportService.getReportTotalListByAttr(currReportTotal));
    // A later row of the same day would replace the earlier one, not add to it.
    return new Map(rows.map(({ startDate, mny }) => [getDayFromDB(startDate), mny]));
  }

  private series(text: string, color: string, data: number[]): Series {
    return { label: this.language.text(text), color, data };
  }
}
