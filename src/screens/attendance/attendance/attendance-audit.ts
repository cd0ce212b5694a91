import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Attendance } from '@app/crm/entity/attendance';
import { AttendanceService } from '@app/crm/service/attendance-service';
import { AuditPopup } from '@screens/shared/approval/audit-popup';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** Approves or rejects an attendance, with the figures that the server has worked out for it. */
@Component({
  selector: 'attendance-audit',
  imports: [formKit, kit],
  template: `
    <screen-page heading="Audit">
      @if (record; as attendance) {
        <div class="card">
          <form-number required label="Work Day" [(value)]="attendance.workDay" />
          <form-number required label="Work Hours" [(value)]="attendance.workHours" />
          <form-number required label="Overtime" [(value)]="attendance.overtime" />
          <form-number required label="Multiple(s)" [(value)]="attendance.paidType" />
          <form-note label="Remark" [(value)]="attendance.rmk" />
        </div>
      }
      <save-bar
        footer
        [screen]="this"
        [text]="isApproval ? 'Approve' : 'Reject'"
        [color]="isApproval ? 'primary' : 'danger'"
      />
    </screen-page>
  `,
})
export class AttendanceAudit extends AuditPopup<Attendance> {
  private readonly attendanceService = inject(AttendanceService);

  attendanceId: Id;

  protected prepare(): Reply<Attendance> {
    return this.attendanceService.getAutoCalculateAttendance(this.attendanceId);
  }

  protected approve(attendance: Attendance): Reply {
    return this.attendanceService.approveAttendance(attendance);
  }

  protected reject(attendance: Attendance): Reply {
    return this.attendanceService.rejectAttendance(attendance);
  }
}
