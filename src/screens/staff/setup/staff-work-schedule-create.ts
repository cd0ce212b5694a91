/*
 * Plans work schedules for a group of staff over a period. The record holds only the two dates;
 * the chosen staff and the ticked schedules live in fields beside it, and write joins all three
 * into one request. Because they are fields of the page, the choices outlast a refused save.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { today } from '@app/core/entity/today';
import { getCurrYear } from '@app/core/util/data-converter';
import { commaList } from '@app/core/util/fields';
import { WorkScheduleSlot } from '@app/crm/entity/hr-slots';
import { Schedule } from '@app/crm/entity/schedule';
import { UserInfo } from '@app/crm/entity/user-info';
import { HRConfigService } from '@app/crm/service/hr-config-service';
import { ScheduleService } from '@app/crm/service/schedule-service';
import { RowOption } from '@screens/base/list/row-option';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { tickedCodes, Ticks } from '@screens/shared/form/ticks';
import { RowOptions } from '@screens/shared/list/row-options';
import { kit } from '@screens/shared/page/kit';
import { FormMultiChoice } from '../form-multi-choice';

/** Gives several staff members the company's work schedules for a period. */
@Component({
  selector: 'staff-work-schedule-create',
  templateUrl: './staff-work-schedule-create.html',
  imports: [kit, formKit, FormMultiChoice, RowOptions],
})
export class StaffWorkScheduleCreate extends FormPage<Schedule> {
  private readonly hrConfigService = inject(HRConfigService);
  private readonly scheduleService = inject(ScheduleService);

  /**
   * Starts loading with the page; its codes are the keys of currWorkScheduleList.
   */
  readonly workScheduleList = preload(() => this.initWorkScheduleListData());
  /** By their ids. */
  readonly currWorkScheduleList: Ticks = {};
  currStaffList: UserInfo[] = [];
  protected readonly minYear = getCurrYear();
  protected readonly staffOptions: RowOption<UserInfo>[] = [
    { text: 'Remove', color: 'danger', run: (staff) => this.removeStaff(staff) },
  ];

  /**
   * Waits for the selector and adds the person to the end of the list. Closing it without a choice
   * changes nothing.
   */
  async gotoAddStaff(): Promise<void> {
    const staff = await this.navigation.modal('StaffSelector');
    if (!staff) return;
    this.currStaffList = [...this.currStaffList, staff];
    // The staff are not part of the record, so the edit is noted here by hand.
    this.isEdited = true;
  }

  /**
   * Drops every entry with this id, not just the given one. From the ids 7, 3, 9, 3, removing 3
   * leaves 7 and 9.
   */
  removeStaff({ userId }: UserInfo): void {
    this.currStaffList = this.currStaffList.filter((staff) => staff.userId !== userId);
  }

  /**
   * There is nothing to load: the form begins with a period of one day, today.
   */
  protected read(): Reply<Schedule> {
    const period = { startDate: today(), endDate: today() };
    return this.begin(Object.assign(new Schedule(), period));
  }

  /**
   * Both lists go out as texts with the last element first and a comma after each, so staff chosen
   * as 7 and then 9 are sent as "9,7,". The map makes a new array, so reverse leaves the list on
   * the screen in its order.
   */
  protected write({ startDate, endDate }: Schedule) {
    return this.scheduleService.createStaffWorkSchedule({
      'schedule.startDate': startDate,
      'schedule.endDate': endDate,
      userIdList: commaList(this.currStaffList.map(({ userId }) => userId).reverse()),
      systemInfoIdList: commaList(tickedCodes(this.currWorkScheduleList).reverse()),
    });
  }

  /**
   * Asks for the schedules of the session's owner and turns each into a choice. The id becomes a
   * text because ticks are kept under text keys.
   */
  private initWorkScheduleListData() {
    const ext1 = String(this.shareDataService.userSession.owner);
    return mapReply(this.hrConfigService.getCompanyWorkScheduleList({ ext1 }), (rows) =>
      rows.map((row) => ({ code: String(row.systemInfoId), text: row[WorkScheduleSlot.name] })),
    );
  }
}
