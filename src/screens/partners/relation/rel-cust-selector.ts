/*
 * Lets the user pick a customer by filter or by name, and closes with that customer's member
 * rather than with the tapped relation. The rows get no totals from here, so they show the default
 * three open amounts.
 */
import { Component } from '@angular/core';
import { Rel } from '@app/crm/entity/rel';
import { RelService } from '@app/crm/service/rel-service';
import { kit } from '@screens/shared/page/kit';
import { RelBars } from './rel-bars';
import { RelCustBase } from './rel-cust-base';
import { RelRows } from './rel-rows';

/** Chooses the customer of a received payment. */
@Component({
  selector: 'rel-cust-selector',
  imports: [RelBars, RelRows, kit],
  template: `
    <screen-page heading="Customer List">
      @if (!showSearch) {
        <icon-button end [icon]="icons.search" label="Search" (click)="showSearchBar()" />
      }
      <rel-bars toolbar [list]="this" [filters]="filters" />
      <pull-refresh [screen]="this" />
      <rel-rows [list]="this" (chosen)="selectCurrCustomer($event)" />
    </screen-page>
  `,
})
export class RelCustSelector extends RelCustBase {
  /**
   * The codes are those of `salesFilters`, but three labels say paid instead of received, which
   * agrees with the wording of the default totals.
   */
  protected readonly filters = [
    { code: 0, text: 'All' },
    { code: RelService.REL_PENDING_INV, text: 'Pending Invoice' },
    { code: RelService.REL_PENDING_PAYMENT, text: 'Pending Paid' },
    { code: RelService.REL_OVERDUE, text: 'Due to Paid' },
    { code: RelService.REL_LATEST_MON_QUOTATION, text: '30 Days Quotation' },
    { code: RelService.REL_LATEST_MON_PAID, text: '30 Days Paid' },
  ];

  /**
   * The customer is on the `fr` side; `toId` would be the user's own company.
   */
  selectCurrCustomer({ frId }: Rel): Promise<void> {
    return this.closeWithMember(frId);
  }
}
