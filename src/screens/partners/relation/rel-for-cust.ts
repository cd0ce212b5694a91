/*
 * Shows the customers with their totals, and leads to their details, to editing and to a new
 * customer. The query, the loading and the navigation are inherited; only the row option, the
 * totals and the filters are chosen here.
 */
import { Component } from '@angular/core';
import { AddButton } from '@screens/shared/list/add-button';
import { kit } from '@screens/shared/page/kit';
import { RelBars, salesFilters } from './rel-bars';
import { RelCustBase } from './rel-cust-base';
import { paidTotals, receivedTotals, RelRows } from './rel-rows';

/** The company's customers. */
@Component({
  selector: 'rel-for-cust',
  imports: [AddButton, RelBars, RelRows, kit],
  template: `
    <screen-page heading="Customer List">
      @if (!showSearch) {
        <icon-button end [icon]="icons.search" label="Search" (click)="showSearchBar()" />
      }
      <rel-bars toolbar [list]="this" [filters]="filters" />
      <pull-refresh [screen]="this" />
      <rel-rows [list]="this" [totals]="totals" (chosen)="gotoCustomerDetail($event)" />
      <add-button (click)="gotoCreateCust()" />
    </screen-page>
  `,
})
export class RelForCust extends RelCustBase {
  /**
   * The base class has already initialised `editOption` when this line runs.
   */
  override readonly options = [this.editOption];
  /**
   * Read before `totals`, which depends on it.
   */
  private readonly transForChina = this.shareDataService.checkTransForChina();
  protected readonly totals = this.transForChina ? paidTotals : receivedTotals;
  protected readonly filters = salesFilters;
}
