import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Leve } from '@app/crm/entity/leve';
import { LeveService } from '@app/crm/service/leve-service';
import { AuditPopup } from '@screens/shared/approval/audit-popup';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** Approves or rejects a leave request, with the days that the server has counted for it. */
@Component({
  selector: 'leave-audit',
  imports: [formKit, kit],
  template: `
    <screen-page heading="Audit">
      @if (record; as leave) {
        <div class="card">
          <form-number required label="Leave Days" [(value)]="leave.days" />
          <form-number required label="Paid Days" [(value)]="leave.paidDays" />
          <form-number required label="Unpaid Days" [(value)]="leave.notPaidDays" />
          <form-note label="Remark" [(value)]="leave.rmk" />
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
export class LeaveAudit extends AuditPopup<Leve> {
  private readonly leveService = inject(LeveService);

  leveId: Id;

  protected prepare(): Reply<Leve> {
    const counted = this.leveService.getLeveWithLeveDaysById(this.leveId);
    return mapReply(counted, (leve) => ({ ...leve, rmk: '' }));
  }

  protected approve(leve: Leve): Reply {
    return this.leveService.approveLeve(leve);
  }

  protected reject(leve: Leve): Reply {
    return this.leveService.rejectLeve(leve);
  }
}
