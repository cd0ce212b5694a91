import { Component, Input } from '@angular/core';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { Filter, ListFilter } from '@screens/shared/list/list-filter';
import { ListSearch } from '@screens/shared/list/list-search';
import { RelList } from './rel-list';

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
  @Input({ required: true }) list!: RelList;
  @Input({ required: true }) filters!: Filter[];
}
