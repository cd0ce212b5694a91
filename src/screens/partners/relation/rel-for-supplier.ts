/*
 * Shows the suppliers with what was bought from them, what is open and what was paid, and leads to
 * their details, to editing and to a new supplier. The rest is inherited.
 */
import { Component } from '@angular/core';
import { AddButton } from '@screens/shared/list/add-button';
import { kit } from '@screens/shared/page/kit';
import { RelBars } from './rel-bars';
import { openTotals, RelRows, RelTotal } from './rel-rows';
import { RelSupplierBase } from './rel-supplier-base';

/** The company's suppliers. */
@Component({
  selector: 'rel-for-supplier',
  imports: [AddButton, RelBars, RelRows, kit],
  template: `
    <screen-page heading="Supplier List">
      <rel-bars toolbar [list]="this" [filters]="filters" />
      <pull-refresh [screen]="this" />
      <rel-rows [list]="this" [totals]="totals" (chosen)="gotoCustomerDetail($event)" />
      <add-button (click)="gotoCreateCust()" />
    </screen-page>
  `,
})
export class RelForSupplier extends RelSupplierBase {
  override readonly options = [this.editOption];
  /**
   * Starts with purchases where `paidTotals` has quotations; the three open amounts stand in
   * between.
   */
  protected readonly totals: RelTotal[] = [
    { field: 'prodTransTotLatestMon', text: '30 Days Purchase' },
    ...openTotals,
    { field: 'mnyTransTotLatestMon', text: '30 Days Paid' },
  ];
}
