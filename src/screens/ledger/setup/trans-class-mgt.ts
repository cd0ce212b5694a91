/*
 * Lists the classes of the session's owner and connects the shared setup list to the class
 * service. Options chosen on a row send that row's id to enable, disable or delete it, and adding
 * or editing leads to the class form.
 */
import { Component, inject } from '@angular/core';
import { TransClass } from '@app/fms/entity/trans-class';
import { TransClassService } from '@app/fms/service/trans-class-service';
import { statusOptions } from '@screens/base/list/status-options';
import { SetupList } from '@screens/shared/list/setup-list';
import { kit } from '@screens/shared/page/kit';

/** The company's classes, in every status. */
@Component({
  selector: 'trans-class-mgt',
  templateUrl: '../../shared/list/setup-list.html',
  imports: [kit],
})
export class TransClassMgt extends SetupList<TransClass> {
  private readonly service = inject(TransClassService);

  protected readonly title = 'Trans. Class List';
  /**
   * This lookup feeds the forms that offer classes, so it has to be refreshed after a change here.
   */
  protected override readonly lookups = ['S_K_TRANS_CLASS_LIST'] as const;
  override readonly options = [
    this.editOption,
    ...statusOptions<TransClass>(this, {
      enable: (row) => this.service.enableTransClassList(row.transClassId),
      disable: (row) => this.service.disableTransClassList(row.transClassId),
      delete: (row) => this.service.deleteTransClassList(row.transClassId),
    }),
  ];

  protected fetch() {
    return this.service.getCompanyTransClassList({
      owner: this.shareDataService.userSession.owner,
    });
  }

  /**
   * Adding passes no row, so the id is undefined and the form starts empty.
   */
  protected openForm(row?: TransClass) {
    return this.navigation.push('TransClassCreate', { transClassId: row?.transClassId });
  }
}
