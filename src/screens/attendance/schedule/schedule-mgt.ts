/*
 * Lists planned working times and lets those with the right approve or reject them. The options of
 * a row depend on its status and, for approval, on the user's rights as well. Approving and
 * rejecting update the row in place, while deleting reloads the list. Other changes are left to
 * the form, which opens on top.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import {
  isScheduleDeleteable,
  isScheduleDisable,
  isScheduleEditable,
  isScheduleEnable,
} from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { Schedule } from '@app/crm/entity/schedule';
import { ScheduleService } from '@app/crm/service/schedule-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { HoursPipe } from '../hours-pipe';

/** The planned working times, the latest day first. They are approved here. */
@Component({
  selector: 'schedule-mgt',
  templateUrl: './schedule-mgt.html',
  imports: [AddButton, FilterButton, HoursPipe, kit],
})
export class ScheduleMgt extends ListPage<Schedule, void, Schedule> {
  private readonly scheduleService = inject(ScheduleService);
  private readonly funcService = inject(FuncService);

  /**
   * Works on a copy of the entity's fields, to which the sort order is added.
   */
  readonly query = { ...new Schedule(), ordering: ' schedule.bizDate DESC ' };
  protected readonly editSchedule = this.funcService.checkCurrUserFuncByVal(FuncParam.SCHEDULEEDIT);
  /**
   * Read once, when the screen is created. `funcService` has to be declared above, because fields
   * are initialised in order.
   */
  private readonly auditSchedule = this.funcService.checkCurrUserFuncByVal(FuncParam.SCHEDULEAUDIT);
  /**
   * The `show` functions look at the row each time they are called, so the choice follows its
   * status. For a manager, a pending row offers all four options, and an approved one only
   * "Reject".
   */
  override readonly options: RowOption<Schedule>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: isScheduleEditable,
      run: (row) => this.gotoSchedule(row.scheduleId),
    },
    {
      text: 'Approve',
      // The right is tested first; without it the row's status does not matter.
      show: (row) => this.auditSchedule && isScheduleEnable(row),
      run: (row) => this.enableSchedule(row),
    },
    {
      text: 'Reject',
      color: 'danger',
      // Rejecting remains possible after approval, so an approval can be taken back.
      show: (row) => this.auditSchedule && isScheduleDisable(row),
      run: (row) => this.disableSchedule(row),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: isScheduleDeleteable,
      run: (row) => this.deleteSchedule(row),
    },
  ];
  protected readonly day = ({ bizDate }: Schedule) => getDisplayDayFromDB(bizDate);

  protected fetch(query: Schedule): Reply<Schedule[]> {
    return this.scheduleService.getScheduleList(query);
  }

  protected gotoSchedule(scheduleId: Id): Promise<void> {
    // Takes the bare id instead of a row, so it does not need a listed schedule.
    return this.navigation.push('ScheduleCreate', { scheduleId });
  }

  protected gotoScheduleDetail({ scheduleId }: Schedule): Promise<void> {
    return this.navigation.push('ScheduleDetail', { scheduleId });
  }

  private enableSchedule(row: Schedule): Promise<void> {
    const reply = this.scheduleService.enableScheduleList(row.scheduleId);
    // The request is already under way here. `change` gets its reply together with the new status,
    // so the row can show it without another fetch and keep its place in the list.
    return this.change(row, reply, { stat: StatusParam.SCHEDULE_APPROVED });
  }

  private disableSchedule(row: Schedule): Promise<void> {
    const reply = this.scheduleService.disableScheduleList(row.scheduleId);
    // Works like approval, but with the rejected status, from which the row's options are then
    // worked out anew.
    return this.change(row, reply, { stat: StatusParam.SCHEDULE_REJECTED });
  }

  private deleteSchedule({ scheduleId }: Schedule): Promise<void> {
    // A deleted row has to leave the list, so a new status would not be enough and the rows are
    // fetched again.
    return this.changeAndRefresh(this.scheduleService.deleteScheduleListByStat(scheduleId));
  }
}
