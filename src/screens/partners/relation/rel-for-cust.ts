import { Component } from '@angular/core';
import { RelService } from '@app/crm/service/rel-service';
import { AddButton } from '@screens/shared/list/add-button';
import { kit } from '@screens/shared/page/kit';
import { RelBars } from './rel-bars';
import { RelCustBase } from './rel-cust-base';
import { openTotals, RelRows, Total } from './rel-rows';

const TOTALS: Total[] = [
  { field: 'quotationTotLatestMon', text: '30 Days Quotation' },
  { field: 'invTotPending', text: 'Pending Invoice' },
  { field: 'invTotPendingPaid', text: 'Pending Received' },
  { field: 'invTotDue', text: 'Due to Received' },
  { field: 'mnyTransTotLatestMon', text: '30 Days Received' },
];
const CHINA_TOTALS: Total[] = [
  { field: 'quotationTotLatestMon', text: '30 Days Quotation' },
  ...openTotals,
  { field: 'mnyTransTotLatestMon', text: '30 Days Paid' },
];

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
  override readonly options = [this.editOption];
  private readonly transForChina = this.shareDataService.checkTransForChina();
  protected readonly totals = this.transForChina ? CHINA_TOTALS : TOTALS;
  protected readonly filters = [
    { code: 0, text: 'All' },
    { code: RelService.REL_PENDING_INV, text: 'Pending Invoice' },
    { code: RelService.REL_PENDING_PAYMENT, text: 'Pending Received' },
    { code: RelService.REL_OVERDUE, text: 'Due to Received' },
    { code: RelService.REL_LATEST_MON_QUOTATION, text: '30 Days Quotation' },
    { code: RelService.REL_LATEST_MON_PAID, text: '30 Days Received' },
  ];
}
