/*
 * Filters by staff member with the form and template that staff lists share, changing only the
 * selector screen.
 */
import { Component } from '@angular/core';
import { formKit } from '@screens/shared/form/form-kit';
import { StaffPick } from '@screens/shared/form/staff-pick';
import { FilterBar } from '@screens/shared/list/filter-bar';
import { StaffFilter } from '@screens/shared/list/staff-filter';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'payroll-filter',
  templateUrl: '../../shared/list/staff-filter.html',
  imports: [FilterBar, formKit, kit, StaffPick],
})
export class PayrollFilter extends StaffFilter {
  /**
   * A screen name for the navigation; the payroll form picks its staff member from the same
   * selector.
   */
  protected override readonly picker = 'StaffSelectorForPayroll';
}
