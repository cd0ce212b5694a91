import { booleanAttribute, Component, inject, Input } from '@angular/core';
import { UserSession } from '@app/core/entity/user-session';
import { Navigation } from '@screens/base/navigation/navigation';
import { DetailLine } from '../page/detail-line';
import { FormPick } from './form-pick';

/** The line of a form on which the staff member of a record or a filter is chosen. */
@Component({
  selector: 'staff-pick',
  imports: [DetailLine, FormPick],
  template: `
    @if (readonly) {
      <detail-line label="Staff" [text]="record.staffName" />
    } @else {
      <form-pick
        label="Staff"
        [required]="required"
        [value]="record.staffName"
        (click)="gotoSelectStaff()"
      />
    }
  `,
})
export class StaffPick {
  private readonly navigation = inject(Navigation);
  @Input({ required: true }) record!: { staffId?: number; staffName?: string };
  @Input({ transform: booleanAttribute }) required = false;
  /** For a user who may write only their own records. */
  @Input() readonly = false;
  @Input() picker: 'StaffSelector' | 'StaffSelectorForPayroll' = 'StaffSelector';

  protected async gotoSelectStaff(): Promise<void> {
    const staff = await this.navigation.modal(this.picker);
    if (staff) Object.assign(this.record, { staffId: staff.userId, staffName: staff.fullName });
  }
}

/** The signed-in user as the staff member of a new record. */
export function ownStaff({ user, userName }: UserSession) {
  return { staffId: user, staffName: userName };
}
