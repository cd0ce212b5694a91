/*
 * Takes its form and behaviour from the shared staff filter and adds only the bounds of the dates.
 */
import { Component } from '@angular/core';
import { formKit } from '@screens/shared/form/form-kit';
import { StaffPick } from '@screens/shared/form/staff-pick';
import { FilterBar } from '@screens/shared/list/filter-bar';
import { StaffFilter } from '@screens/shared/list/staff-filter';
import { kit } from '@screens/shared/page/kit';

/** Offers the days of this year and the next. */
@Component({
  selector: 'schedule-filter',
  templateUrl: '../../shared/list/staff-filter.html',
  imports: [FilterBar, formKit, kit, StaffPick],
})
export class ScheduleFilter extends StaffFilter {
  /**
   * Must stand above the bounds, since fields are initialised in order. In 2040 they become
   * 2040-01-01 and 2041-12-31.
   */
  private readonly minYear = new Date().getFullYear();
  protected override readonly min = `${this.minYear}-01-01`;
  protected override readonly max = `${this.minYear + 1}-12-31`;
}
