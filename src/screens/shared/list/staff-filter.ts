import { Component } from '@angular/core';
import { FilterPage } from '@screens/base/page/filter-page';
import { formKit } from '../form/form-kit';
import { StaffPick } from '../form/staff-pick';
import { kit } from '../page/kit';
import { DateRange } from './date-filter';
import { FilterBar } from './filter-bar';

export interface StaffAndDates extends DateRange {
  staffId: number;
  staffName: string;
}

/** Confines a list to a staff member and a range of days. A domain registers it by its own name. */
@Component({
  selector: 'staff-filter',
  imports: [FilterBar, formKit, kit, StaffPick],
  templateUrl: './staff-filter.html',
})
export class StaffFilter extends FilterPage<StaffAndDates> {
  protected readonly picker: StaffPick['picker'] = 'StaffSelector';
  /** The earliest and the latest day on offer. */
  protected readonly min?: string;
  protected readonly max?: string;

  protected blank(): StaffAndDates {
    return { staffId: 0, staffName: '', frDate: '', toDate: '' };
  }
}
