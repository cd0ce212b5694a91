import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { isAttendanceEditable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Attendance } from '@app/crm/entity/attendance';
import { AttendanceService } from '@app/crm/service/attendance-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { HoursPipe } from '../hours';

/** The recorded working days, the newest first. */
@Component({
  selector: 'attendance-mgt',
  templateUrl: './attendance-mgt.html',
  imports: [AddButton, FilterButton, HoursPipe, kit],
})
export class AttendanceMgt extends ListPage<Attendance, void, Attendance> {
  private readonly attendanceService = inject(AttendanceService);

  readonly query = { ...new Attendance(), ordering: ' attendance.bizDate DESC ' };
  protected readonly editAttendance = inject(FuncService).checkCurrUserFuncByVal(
    FuncParam.ATTENDANCEEDIT,
  );
  override readonly options: RowOption<Attendance>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: ({ stat }) => this.editAttendance && isAttendanceEditable(stat),
      run: (row) => this.gotoEditAttendance(row),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: () => this.editAttendance,
      run: (row) => this.deleteAttendance(row),
    },
  ];
  protected readonly dispayDate = ({ bizDate }: Attendance) => getDisplayDayFromDB(bizDate);

  protected fetch(query: Attendance): Reply<Attendance[]> {
    return this.attendanceService.getAttendanceList(query);
  }

  protected gotoCreateAttendance(): Promise<void> {
    return this.navigation.push('AttendanceCreate', { attendanceId: 0 });
  }

  protected gotoAttendanceDetail({ attendanceId }: Attendance): Promise<void> {
    return this.navigation.push('AttendanceDetail', { attendanceId });
  }

  private gotoEditAttendance({ attendanceId }: Attendance): Promise<void> {
    return this.navigation.push('AttendanceCreate', { attendanceId });
  }

  private deleteAttendance({ attendanceId }: Attendance): Promise<void> {
    return this.changeAndRefresh(this.attendanceService.deleteAttendanceListByStat(attendanceId));
  }
}
