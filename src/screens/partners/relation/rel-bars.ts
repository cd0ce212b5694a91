/*
 * Places the filter select above a list of relations and, on demand, a search bar below it. The
 * component keeps no state of its own: the chosen code and the open search are read from the list,
 * and each event calls a method of the list.
 */
import { Component, Input } from '@angular/core';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { RelService } from '@app/crm/service/rel-service';
import { ListSearch } from '@screens/shared/list/list-search';
import { Filter, ListFilter } from './list-filter';
import { RelList } from './rel-list';

/** The filters of a list of those to whom the company sells. */
export const salesFilters: Filter[] = [
  { code: 0, text: 'All' },
  { code: RelService.REL_PENDING_INV, text: 'Pending Invoice' },
  { code: RelService.REL_PENDING_PAYMENT, text: 'Pending Received' },
  { code: RelService.REL_OVERDUE, text: 'Due to Received' },
  { code: RelService.REL_LATEST_MON_QUOTATION, text: '30 Days Quotation' },
  { code: RelService.REL_LATEST_MON_PAID, text: '30 Days Received' },
];

/** The filter of a list of relations, and its search bar while that is open. */
@Component({
  selector: 'rel-bars',
  imports: [IonToolbar, ListFilter, ListSearch],
  template: `
    <ion-toolbar>
      <list-filter
        [filters]="filters"
        [value]="list.currAction"
        (valueChange)="list.changeCurrActionData($event)"
      />
    </ion-toolbar>
    @if (list.showSearch) {
      <list-search
        placeholder="Search"
        (textChange)="list.searchCurrData($event)"
        (cancelled)="list.cancalSearchCurrData()"
      />
    }
  `,
  styles: `
    ion-toolbar {
      --min-height: var(--target);
      --padding-start: 16px;
    }
  `,
})
export class RelBars {
  /**
   * The screen passes itself, so the bars and the rows share one `currAction`, query and loader.
   */
  @Input({ required: true }) list!: RelList;
  /**
   * Needs an entry with code 0, because `currAction` starts at 0 and the select would otherwise
   * show no choice.
   */
  @Input({ required: true }) filters!: Filter[];
}
