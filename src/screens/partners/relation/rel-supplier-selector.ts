/*
 * Lets the user pick a supplier by filter or by name, and closes with that supplier's member. The
 * rows show the default open amounts, and offer neither editing nor adding.
 */
import { Component } from '@angular/core';
import { Rel } from '@app/crm/entity/rel';
import { kit } from '@screens/shared/page/kit';
import { RelBars } from './rel-bars';
import { RelRows } from './rel-rows';
import { RelSupplierBase } from './rel-supplier-base';

/** Chooses the supplier of a payment. */
@Component({
  selector: 'rel-supplier-selector',
  imports: [RelBars, RelRows, kit],
  template: `
    <screen-page heading="Supplier List">
      @if (!showSearch) {
        <icon-button end [icon]="icons.search" label="Search" (click)="showSearchBar()" />
      }
      <rel-bars toolbar [list]="this" [filters]="filters" />
      <pull-refresh [screen]="this" />
      <rel-rows [list]="this" (chosen)="selectCurrSupplier($event)" />
    </screen-page>
  `,
})
export class RelSupplierSelector extends RelSupplierBase {
  /**
   * The supplier is on the `to` side; `frId` is the user's own company.
   */
  selectCurrSupplier({ toId }: Rel): Promise<void> {
    return this.closeWithMember(toId);
  }
}
