/*
 * Lists the session owner's top-ups in groups by day, where a tap opens one and a row option
 * deletes it. The query sets the filter, the order and the page size, fetch hands a query to the
 * service, and the template draws the rows through the inherited loader. Opening and deleting both
 * end in a reload, so the rows follow what the server has.
 */
import { Component, inject } from '@angular/core';
import { isTopUpMnyTransDeleteable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { TopUpService } from '@app/fms/service/top-up-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';

/** The company's top-ups, the newest first. */
@Component({
  selector: 'top-up-mgt',
  imports: [FilterButton, kit],
  template: `
    <screen-page heading="Top Up List">
      <filter-button end popup="PaymentFilter" [screen]="this" />
      <pull-refresh [screen]="this" />
      <record-list [loader]="loader" [options]="options" [groupBy]="day">
        <ion-item *row="loader; let row" button [detail]="false" (click)="gotoTopUpDetail(row)">
          <ion-label>
            <h3 class="ref">{{ row.ref }}</h3>
            <p>{{ row.toName }}</p>
          </ion-label>
          <div slot="end">
            <strong class="amount">{{ row.curr }} {{ row.mny | money }}</strong>
            <status-badge kind="topUp" [code]="row.stat" />
          </div>
        </ion-item>
      </record-list>
    </screen-page>
  `,
})
export class TopUpMgt extends ListPage<MnyTrans, void, MnyTrans> {
  private readonly topUpService = inject(TopUpService);

  /**
   * frId limits the list to what this owner pays. Ordering by transDate keeps top-ups of the same
   * day next to each other, as the headings made by day need.
   */
  readonly query = Object.assign(new MnyTrans(), {
    frId: this.shareDataService.userSession.owner,
    type: TypeParam.MNYTRANS_T_EE,
    ordering: ' mnyTrans.transDate DESC ',
    size: 10,
  });

  override readonly options: RowOption<MnyTrans>[] = [
    {
      text: 'Delete',
      color: 'danger',
      show: isTopUpMnyTransDeleteable,
      // Runs only for rows that pass show: an unpaid top-up offers the option, a fully paid one
      // doesn't.
      run: ({ mnyTransId }) => this.deleteMnyTrans(mnyTransId),
    },
  ];
  protected readonly day = ({ transDate }: MnyTrans) => getDisplayDayFromDB(transDate);

  protected fetch(query: MnyTrans) {
    return this.topUpService.getTopUpMnyTransList(query);
  }

  async gotoTopUpDetail(currMnyTrans: MnyTrans): Promise<void> {
    // The modal's answer is ignored. Even if the user backs out, a top-up may have been stored in
    // there, so the list is loaded again in any case.
    await this.navigation.modal('TopUp', { currMnyTrans });
    await this.refresh();
  }

  deleteMnyTrans(mnyTransId: Id): Promise<void> {
    return this.changeAndLoad(this.topUpService.deleteTopUpMnyTransList(mnyTransId));
  }
}
