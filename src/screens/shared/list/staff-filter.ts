/*
 * Edits one `filter` object in place: `staff-pick` gets the whole record, and the two date fields
 * write to `frDate` and `toDate`. The object comes from the base class FilterPage, typed by the
 * interface below. The bar in the footer gets the screen itself.
 */
import { Component } from '@angular/core';
import { FilterPage } from '@screens/base/page/filter-page';
import { formKit } from '../form/form-kit';
import { StaffPick } from '../form/staff-pick';
import { kit } from '../page/kit';
import { DateRange } from './date-filter';
import { FilterBar } from './filter-bar';

/**
 * The id and the name belong together and must change together, since the name is what the screen
 * shows for the id.
 */
export interface StaffAndDates extends DateRange {
  staffId: number;
  staffName: string;
}

/** Confines a list to a staff member and a range of days. */
@Component({
  selector: 'staff-filter',
  imports: [FilterBar, formKit, kit, StaffPick],
  template: `
    <screen-page heading="Filter">
      <div class="card">
        <staff-pick [record]="filter" [picker]="picker" />
        <form-text
          type="date"
          label="Start Date"
          [min]="min"
          [max]="max"
          [(value)]="filter.frDate"
        />
        <form-text type="date" label="End Date" [min]="min" [max]="max" [(value)]="filter.toDate" />
      </div>
      <filter-bar footer [screen]="this" />
    </screen-page>
  `,
})
export class StaffFilter extends FilterPage<StaffAndDates> {
  /**
   * Typed after the input of StaffPick, so a picker it doesn't know fails to compile.
   */
  picker: StaffPick['picker'] = 'StaffSelector';
  /** The earliest and the latest day on offer. */
  min?: string;
  max?: string;

  /**
   * Makes a new object at each call, with 0 for no staff member and an empty string for no date. A
   * required field added to StaffAndDates must be added here too.
   */
  protected blank(): StaffAndDates {
    return { staffId: 0, staffName: '', frDate: '', toDate: '' };
  }
}
