/*
 * Lists the relations in which the user's company stands on the `fr` side, and shows the company
 * on the `to` side. The bars and the rows both work on this screen itself, and a tapped row opens
 * the detail of its supplier.
 */
import { Component } from '@angular/core';
import { Rel } from '@app/crm/entity/rel';
import { kit } from '@screens/shared/page/kit';
import { RelBars } from '../relation/rel-bars';
import { paidTotals, RelRows } from '../relation/rel-rows';
import { RelDistributorBase } from './rel-distributor-base';

/** The companies whose products the user's own distributes. */
@Component({
  selector: 'rel-for-distributor-supplier',
  imports: [RelBars, RelRows, kit],
  template: `
    <screen-page heading="Distributor Supplier List">
      <rel-bars toolbar [list]="this" [filters]="filters" />
      <pull-refresh [screen]="this" />
      <rel-rows [list]="this" [totals]="totals" (chosen)="gotoDistributorSupplierDetail($event)" />
    </screen-page>
  `,
})
export class RelForDistributorSupplier extends RelDistributorBase {
  readonly other = { id: 'toId', name: 'toName' } as const;
  readonly query = Object.assign(new Rel(), {
    frId: this.shareDataService.userSession.owner,
    toId: 0,
  });
  /**
   * The user's company is the buyer here, so the amounts are worded as paid in China mode too.
   */
  protected readonly totals = paidTotals;

  gotoDistributorSupplierDetail({ toId }: Rel): Promise<void> {
    return this.navigation.push('DistributorSupplierDetail', { entId: toId });
  }
}
