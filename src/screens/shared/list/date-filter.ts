import { Component } from '@angular/core';
import { FilterPage } from '@screens/base/page/filter-page';
import { formKit } from '../form/form-kit';
import { kit } from '../page/kit';
import { FilterBar } from './filter-bar';

/** The first and the last day of a list, each "YYYY-MM-DD" or empty. */
export interface DateRange {
  frDate: string;
  toDate: string;
}

/** Confines a list to a range of days. */
@Component({
  selector: 'date-filter',
  imports: [FilterBar, formKit, kit],
  template: `
    <screen-page heading="Filter">
      <div class="card">
        <form-text type="date" label="Start Date" [(value)]="filter.frDate" />
        <form-text type="date" label="End Date" [(value)]="filter.toDate" />
      </div>
      <filter-bar footer [screen]="this" />
    </screen-page>
  `,
})
export class DateFilter extends FilterPage<DateRange> {
  protected blank(): DateRange {
    return { frDate: '', toDate: '' };
  }
}
