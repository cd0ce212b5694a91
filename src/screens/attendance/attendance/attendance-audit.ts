/*
 * Puts one attendance before its approver: prepare() fetches the record that fills the popup, and
 * approve() or reject() sends that record on with the audit id, which is inherited. The template
 * is the shared one of the popup, so only the figures and the three requests are particular to
 * attendances.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Attendance } from '@app/crm/entity/attendance';
import { AttendanceService } from '@app/crm/service/attendance-service';
import { Needed } from '@screens/base/navigation/params';
import { AuditPopup, Figure } from '@screens/shared/approval/audit-popup';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** Approves or rejects an attendance, with the figures that the server has worked out for it. */
@Component({
  selector: 'attendance-audit',
  imports: [formKit, kit],
  templateUrl: '../../shared/approval/audit-popup.html',
})
export class AttendanceAudit extends AuditPopup<Attendance> {
  private readonly attendanceService = inject(AttendanceService);

  attendanceId: Needed<Id>;
  protected override readonly figures: Figure<Attendance>[] = [
    { label: 'Work Day', name: 'workDay' },
    { label: 'Work Hours', name: 'workHours' },
    { label: 'Overtime', name: 'overtime' },
    { label: 'Multiple(s)', name: 'paidType' },
  ];

  protected prepare(): Reply<Attendance> {
    // Needs nothing but the id, so whoever opens the popup hands over no record.
    return this.attendanceService.getAutoCalculateAttendance(this.attendanceId);
  }

  protected approve(attendance: Attendance): Reply {
    // Sends the record as it stands in the form, including figures that the approver has changed.
    return this.attendanceService.approveAttendance(attendance, this.auditId);
  }

  protected reject(attendance: Attendance): Reply {
    return this.attendanceService.rejectAttendance(attendance, this.auditId);
  }
}
