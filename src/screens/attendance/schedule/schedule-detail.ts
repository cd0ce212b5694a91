/*
 * Shows one schedule and loads the attendance of the same staff member and day separately. Each
 * time the schedule is loaded, `onLoaded` decides by its status whether the attendance is fetched
 * or cleared. If there is none, it can be made from the planned hours, after which the attendance
 * is loaded again.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, replaceRefusal, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { getDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { Attendance } from '@app/crm/entity/attendance';
import { Schedule } from '@app/crm/entity/schedule';
import { AttendanceService } from '@app/crm/service/attendance-service';
import { ScheduleService } from '@app/crm/service/schedule-service';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DocumentHead } from '@screens/shared/document/document-head';
import { DetailNote } from '@screens/shared/page/detail-note';
import { EmptyRow } from '@screens/shared/page/empty-row';
import { kit } from '@screens/shared/page/kit';
import { HoursPipe } from '../hours-pipe';

/**
 * A schedule that is done was approved before, so both statuses may have an attendance.
 */
const isInForce = oneOf(StatusParam.SCHEDULE_APPROVED, StatusParam.SCHEDULE_DONE);

/** A schedule and, once it is approved, the attendance of its day. */
@Component({
  selector: 'schedule-detail',
  templateUrl: './schedule-detail.html',
  imports: [DetailNote, DocumentHead, EmptyRow, HoursPipe, kit],
})
export class ScheduleDetail extends DetailPage<Schedule> {
  private readonly scheduleService = inject(ScheduleService);
  private readonly attendanceService = inject(AttendanceService);

  scheduleId: Needed<Id>;
  /** Its value is null if the day has no attendance. */
  protected readonly currAttendance = new Loader(() => this.loadingCurrAttendanceData());
  protected readonly editAttendance = inject(FuncService).checkCurrUserFuncByVal(
    FuncParam.ATTENDANCEEDIT,
  );

  protected get showAddAttendance(): boolean {
    // The strict comparison matters: an undefined value does not count as a day without
    // attendance.
    return this.currAttendance.value === null;
  }

  protected read(): Reply<Schedule> {
    return this.scheduleService.getScheduleById(this.scheduleId);
  }

  protected override onLoaded({ stat }: Schedule): void {
    // Not awaited, so the schedule can appear while its attendance is still on the way.
    if (isInForce(stat)) void this.currAttendance.load();
    else this.currAttendance.clear();
  }

  private async loadingCurrAttendanceData(): Reply<Attendance | null> {
    // Needs a loaded schedule, since `record` is read without a check. `onLoaded` sees to this for
    // the first load.
    const { staffId, bizDate } = this.record!;
    const day = { staffId, bizDate: getDayFromDB(bizDate) };
    // Turns the server's refusal into a successful null, so that a day without attendance is a
    // normal result and not an error.
    return replaceRefusal(await this.attendanceService.getAttendanceByAttr(day), null);
  }

  protected async addAttendanceBySchedule(): Promise<void> {
    // Loads again even if nothing was made, so that hours recorded by somebody else appear.
    if (await this.run(this.createAttendance())) await this.currAttendance.load();
  }

  /** Unless somebody has recorded the day meanwhile, whose hours the planned ones would replace. */
  private async createAttendance(): Reply {
    // Asks the server again, because the loader's value may date from before the hours were
    // recorded. With 10:00 to 14:00 planned and 08:00 to 15:00 recorded meanwhile, the recorded
    // hours stay.
    const recorded = await dataOf(this.loadingCurrAttendanceData());
    // The value true lets `run` yield something truthy, on which the caller's reload depends.
    return recorded
      ? success(true)
      : this.attendanceService.createOrUpdateAttendanceBySchedule(this.scheduleId);
  }
}
