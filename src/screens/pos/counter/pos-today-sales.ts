/*
 * Adds up today's delivered and paid counter orders, and splits the sum by pay mode for a pie
 * chart. A read fetches the pay modes once, fetches the orders afresh, and derives the total, the
 * slices and their labels from those two lists. The Calculate button simply runs the same load
 * again.
 */
import { Component, inject } from '@angular/core';
import { cents, sumOf } from '@app/core/entity/money';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { floatToMoneyText } from '@app/core/util/data-converter';
import { SystemInfo } from '@app/erp/entity/system-info';
import { TransDataService } from '@app/erp/service/trans-data-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { DetailPage } from '@screens/base/page/detail-page';
import { kit } from '@screens/shared/page/kit';
import { AmountRow } from '@screens/shared/report/amount-row';
import { PieChart } from './pie-chart';
import { NEWEST_FIRST, soldToday } from '../queries';

interface Takings {
  /**
   * Covers all the orders read, even one whose pay type matches no listed mode, so it can be more
   * than the slices add up to.
   */
  salesTotal: number;
  /** The sum of each pay mode. */
  pieChartData: number[];
  pieChartLabels: string[];
}

/** What the counter has taken today, in all and by pay mode. */
@Component({
  selector: 'pos-today-sales',
  imports: [kit, AmountRow, PieChart],
  template: `
    <screen-page heading="Today Sales" closeButton>
      <ion-button end fill="clear" (click)="calculateTodaySales()">
        {{ 'Calculate' | translate }}
      </ion-button>
      @if (record; as takings) {
        <div class="card">
          <amount-row heading [amount]="takings.salesTotal">{{ 'Total' | translate }}</amount-row>
          <pie-chart [labels]="takings.pieChartLabels" [data]="takings.pieChartData" />
        </div>
      }
    </screen-page>
  `,
})
export class POSTodaySales extends DetailPage<Takings> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly transDataService = inject(TransDataService);
  private payModeList?: SystemInfo[];

  protected async read(): Reply<Takings> {
    // The modes are kept for later reads. If the request throws, nothing is assigned and the next
    // read asks again.
    this.payModeList ??= await this.loadingPayModeData();
    const currProdTransList = await this.loadingProdTransData();
    // `val2` is converted because `===` between a text and a numeric `payType` is never true. With
    // orders of 5.00 and 7.50 in one mode and 4.00 in another, the slices are 12.50 and 4.00, and
    // the total is 16.50.
    const pieChartData = this.payModeList.map(({ val2 }) =>
      totalOf(currProdTransList.filter(({ payType }) => payType === Number(val2))),
    );
    // Labels and sums are paired by index, so both must be mapped from the same list in the same
    // order.
    const pieChartLabels = this.payModeList.map(
      ({ text1 }, index) => `${text1}(${floatToMoneyText(pieChartData[index])})`,
    );
    return success({ salesTotal: totalOf(currProdTransList), pieChartData, pieChartLabels });
  }

  protected calculateTodaySales(): Promise<void> {
    return this.load();
  }

  private loadingPayModeData(): Promise<SystemInfo[]> {
    const { owner } = this.shareDataService.userSession;
    return dataOf(
      this.transDataService.getCompanyPaymentListByType(owner, TypeParam.SI_T_PAYMENT_T_SALE_POS),
    );
  }

  private loadingProdTransData(): Promise<ProdTrans[]> {
    const query = { ...NEWEST_FIRST, ...soldToday() };
    return dataOf(this.prodTransService.getPOSSaleProdTransList(query));
  }
}

function totalOf(orders: ProdTrans[]): number {
  return cents(sumOf(orders, ({ mnySale }) => mnySale));
}
