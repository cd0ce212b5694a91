/*
 * Supplies the shared list of staff requests with what is particular to attendances: the query to
 * start from, the rules for editing and deleting, and the requests themselves. fetch() passes on
 * the query it is given, and the rows that come back are the arguments of the methods that open,
 * edit or delete a day. Both ways to the form go through gotoForm(), with or without a row.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { isAttendanceDeleteable, isAttendanceEditable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Attendance } from '@app/crm/entity/attendance';
import { AttendanceService } from '@app/crm/service/attendance-service';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { StaffRequestList } from '@screens/shared/staff-request/staff-request-list';
import { HoursPipe } from '../hours-pipe';

/** The recorded working days, the newest first. */
@Component({
  selector: 'attendance-mgt',
  templateUrl: './attendance-mgt.html',
  imports: [AddButton, FilterButton, HoursPipe, kit],
})
export class AttendanceMgt extends StaffRequestList<Attendance> {
  private readonly attendanceService = inject(AttendanceService);

  /**
   * The ordering is sent as text that names the column and the direction, so it has to match what
   * the server calls them.
   */
  readonly query = { ...new Attendance(), ordering: ' attendance.bizDate DESC ' };
  protected readonly mayEdit = inject(FuncService).checkCurrUserFuncByVal(FuncParam.ATTENDANCEEDIT);
  protected readonly approverRights = [FuncParam.ATTENDANCEAUDIT];
  protected override readonly isEditable = isAttendanceEditable;
  protected readonly isDeleteable = isAttendanceDeleteable;
  /**
   * Takes the whole row, not the date, and reads the day from it.
   */
  protected readonly dispayDate = ({ bizDate }: Attendance) => getDisplayDayFromDB(bizDate);

  protected fetch(query: Attendance): Reply<Attendance[]> {
    return this.attendanceService.getAttendanceList(query);
  }

  protected gotoAttendanceDetail({ attendanceId }: Attendance): Promise<void> {
    return this.navigation.push('AttendanceDetail', { attendanceId });
  }

  protected gotoForm(row?: Attendance): Promise<void> {
    // Without a row the id is 0, which the form takes for a new day, since it tests only whether
    // the id is truthy. A row with id 12 opens that day for editing.
    return this.navigation.push('AttendanceCreate', { attendanceId: row?.attendanceId ?? 0 });
  }

  protected delete({ attendanceId }: Attendance): Reply {
    return this.attendanceService.deleteAttendanceListByStat(attendanceId);
  }
}
