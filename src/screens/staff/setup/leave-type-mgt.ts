/*
 * Lists the company's leave types through the generic setup list template, with the valid months
 * and default days beside each name. The query and the Delete option come from HRConfigList. A
 * chosen row opens LeaveTypeCreate with its id.
 */
import { Component, inject } from '@angular/core';
import { LanguageService } from '@app/core/service/language-service';
import { LeaveTypeSlot as Slot } from '@app/crm/entity/hr-slots';
import { SystemInfo } from '@app/erp/entity/system-info';
import { SetupRow } from '@screens/shared/list/setup-list';
import { kit } from '@screens/shared/page/kit';
import { HRConfigList } from './hr-config-list';

@Component({
  selector: 'leave-type-mgt',
  templateUrl: '../../shared/list/setup-list.html',
  imports: [kit],
})
export class LeaveTypeMgt extends HRConfigList {
  private readonly language = inject(LanguageService);

  protected readonly title = 'Leave Type List';
  protected override readonly lookups = ['S_K_HR_LEAVATYPE_LIST'] as const;
  protected override readonly pullsToRefresh = false;

  protected fetch() {
    return this.service.getCompanyLeveTypeList(this.query);
  }

  /**
   * An empty slot counts as 0. With 6 valid months and 2.5 default days, the detail reads "Valid
   * Months: 6" and the figure "2.5 Days". The words are translated here because the row is built
   * as plain text.
   */
  protected override describe(type: SystemInfo): SetupRow {
    return {
      name: type[Slot.name],
      detail: `${this.language.text('Valid Months')}: ${type[Slot.validMonths] || 0}`,
      figure: `${type[Slot.defaultDays] || 0} ${this.language.text('Days')}`,
    };
  }

  protected openForm(row?: SystemInfo) {
    return this.navigation.push('LeaveTypeCreate', { systemInfoId: row?.systemInfoId });
  }
}
