/*
 * Lists the company's work schedules, each with its name and its hours. A row and the button for a
 * new schedule lead to the same form, which tells them apart by the id.
 */
import { Component } from '@angular/core';
import { WorkScheduleSlot as Slot } from '@app/crm/entity/hr-slots';
import { SystemInfo } from '@app/erp/entity/system-info';
import { SetupRow } from '@screens/shared/list/setup-list';
import { kit } from '@screens/shared/page/kit';
import { HRConfigList } from './hr-config-list';

@Component({
  selector: 'work-schedule-mgt',
  templateUrl: '../../shared/list/setup-list.html',
  imports: [kit],
})
export class WorkScheduleMgt extends HRConfigList {
  protected readonly title = 'Work Schedule List';

  protected fetch() {
    return this.service.getCompanyWorkScheduleList(this.query);
  }

  /**
   * A missing time leaves its side blank, as in "09:00 ~ ".
   */
  protected override describe(schedule: SystemInfo): SetupRow {
    return {
      name: schedule[Slot.name],
      detail: [schedule[Slot.startTime], schedule[Slot.endTime]].join(' ~ '),
    };
  }

  /**
   * Without a row the id is undefined, and the form starts a new schedule.
   */
  protected openForm(row?: SystemInfo) {
    return this.navigation.push('WorkScheduleCreate', { systemInfoId: row?.systemInfoId });
  }
}
