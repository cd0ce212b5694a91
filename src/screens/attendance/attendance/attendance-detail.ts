/*
 * Shows one attendance in two steps. read() fetches the record, and onLoaded() then starts two
 * loaders, one for the project and one for the pay items, which fill their parts of the page on
 * their own. The approval bar gets its rule and its type from fields of this class, as a template
 * reaches only members of its component.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { isAttendanceAuditable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { Attendance } from '@app/crm/entity/attendance';
import { AttendanceService } from '@app/crm/service/attendance-service';
import { PayItmRelService } from '@app/crm/service/pay-itm-rel-service';
import { PrjService } from '@app/pms/service/prj-service';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { ApprovalBar } from '@screens/shared/approval/approval-bar';
import { DocumentHead } from '@screens/shared/document/document-head';
import { DetailLine } from '@screens/shared/page/detail-line';
import { DetailNote } from '@screens/shared/page/detail-note';
import { kit } from '@screens/shared/page/kit';
import { HoursPipe } from '../hours-pipe';
import { AttendancePhoto } from './attendance-photo';

/** A recorded working day, to read and to approve. */
@Component({
  selector: 'attendance-detail',
  templateUrl: './attendance-detail.html',
  imports: [ApprovalBar, AttendancePhoto, DetailLine, DetailNote, DocumentHead, HoursPipe, kit],
})
export class AttendanceDetail extends DetailPage<Attendance> {
  private readonly attendanceService = inject(AttendanceService);
  private readonly payItmRelService = inject(PayItmRelService);
  private readonly prjService = inject(PrjService);

  attendanceId: Needed<Id>;
  /**
   * The function runs at load(), not when the field is set up, so it finds the project id of the
   * record that has been read by then. Calling load() before that would ask for an undefined id.
   */
  protected readonly atttendancePrj = new Loader(() =>
    this.prjService.getPrjByAttr({ prjId: this.record?.projectId }),
  );
  /**
   * Depends on the attendance's id alone, not on the record.
   */
  protected readonly atttendancePayItmList = new Loader(() =>
    this.payItmRelService.getAttendancePayItmRelList(this.attendanceId),
  );
  protected readonly isAttendanceAuditable = isAttendanceAuditable;
  protected readonly AUDITREL_T_ATTENDANCE = TypeParam.AUDITREL_T_ATTENDANCE;

  protected read(): Reply<Attendance> {
    return this.attendanceService.getAttendanceByAttr({ attendanceId: this.attendanceId });
  }

  protected override onLoaded({ projectId }: Attendance): void {
    // A day without a project makes no request for one. Neither loader is awaited, so a slow reply
    // holds back only its own part.
    if (projectId) void this.atttendancePrj.load();
    void this.atttendancePayItmList.load();
  }
}
