/*
 * Edits a filter of staff member and dates in place. The date fields write straight into the
 * filter, whereas the staff field only opens a selector. FilterPage and the filter bar do the
 * rest, with blank as the empty state.
 */
import { Component } from '@angular/core';
import { FilterPage } from '@screens/base/page/filter-page';
import { formKit } from '@screens/shared/form/form-kit';
import { DateRange } from '@screens/shared/list/date-filter';
import { FilterBar } from '@screens/shared/list/filter-bar';
import { kit } from '@screens/shared/page/kit';

interface StaffAndDates extends DateRange {
  staffId: number;
  staffName: string;
}

/** Confines a list of leave to one staff member and a range of days. */
@Component({
  selector: 'leave-filter',
  imports: [FilterBar, formKit, kit],
  template: `
    <screen-page heading="Filter">
      <div class="card">
        <form-pick label="Staff" [value]="filter.staffName" (click)="gotoSelectStaff()" />
        <form-text type="date" label="Start Date" [(value)]="filter.frDate" />
        <form-text type="date" label="End Date" [(value)]="filter.toDate" />
      </div>
      <filter-bar footer [screen]="this" />
    </screen-page>
  `,
})
export class LeaveFilter extends FilterPage<StaffAndDates> {
  protected blank(): StaffAndDates {
    return { staffId: 0, staffName: '', frDate: '', toDate: '' };
  }

  async gotoSelectStaff(): Promise<void> {
    const staff = await this.navigation.modal('StaffSelector');
    // Closing the selector without a choice leaves the filter as it was. The id and the name
    // change together, because the form shows only the name; the dates are left alone.
    if (staff) Object.assign(this.filter, { staffId: staff.userId, staffName: staff.fullName });
  }
}
