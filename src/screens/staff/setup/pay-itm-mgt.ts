/*
 * Lists the pay items in the generic setup list, with options to edit, enable, disable and delete.
 * Each status option sends the row's payItmId to the service, while editing and adding go through
 * openForm to PayItmCreate.
 */
import { Component, inject } from '@angular/core';
import { PayItm } from '@app/crm/entity/pay-itm';
import { PayItmService } from '@app/crm/service/pay-itm-service';
import { statusOptions } from '@screens/base/list/status-options';
import { SetupList } from '@screens/shared/list/setup-list';
import { kit } from '@screens/shared/page/kit';

/** The company's pay items, in every status. */
@Component({
  selector: 'pay-itm-mgt',
  templateUrl: '../../shared/list/setup-list.html',
  imports: [kit],
})
export class PayItmMgt extends SetupList<PayItm> {
  private readonly service = inject(PayItmService);

  protected readonly title = 'Pay Item List';
  /**
   * Pay items appear in two cached lookups, one for expenses and one for income, so a change here
   * concerns both.
   */
  protected override readonly lookups = [
    'S_K_MNY_EXPENSE_PAYITM_LIST',
    'S_K_MNY_INCOME_PAYITM_LIST',
  ] as const;
  protected override readonly pullsToRefresh = false;
  override readonly options = [
    this.editOption,
    ...statusOptions<PayItm>(this, {
      enable: (row) => this.service.enableComPayItmList(row.payItmId),
      disable: (row) => this.service.disableComPayItmList(row.payItmId),
      delete: (row) => this.service.deleteComPayItmList(row.payItmId),
    }),
  ];

  /**
   * The empty filter leaves out the status, so disabled items are listed too and can be enabled
   * again.
   */
  protected fetch() {
    return this.service.getComPayItmList({});
  }

  protected openForm(row?: PayItm) {
    return this.navigation.push('PayItmCreate', { payItmId: row?.payItmId });
  }
}
