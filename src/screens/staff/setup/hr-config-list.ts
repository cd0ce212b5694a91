/*
 * Holds the service, the query and the Delete option for lists whose rows are SystemInfo records.
 * Subclasses pass the query to their own request.
 */
import { Directive, inject } from '@angular/core';
import { HRConfigService } from '@app/crm/service/hr-config-service';
import { SystemInfo } from '@app/erp/entity/system-info';
import { RowOption } from '@screens/base/list/row-option';
import { SetupList } from '@screens/shared/list/setup-list';

/** What the lists of leave types, claim types and work schedules have in common. */
@Directive()
export abstract class HRConfigList extends SetupList<SystemInfo> {
  protected readonly service = inject(HRConfigService);

  /**
   * The session's owner goes into ext1 as a text, so a numeric id must be converted first.
   */
  protected readonly query: SystemInfo = { ext1: String(this.shareDataService.userSession.owner) };
  override readonly options: RowOption<SystemInfo>[] = [
    {
      text: 'Delete',
      color: 'danger',
      run: (row) => this.remove(this.service.deleteSystemInfoList(row.systemInfoId)),
    },
  ];
}
