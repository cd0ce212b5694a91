/*
 * Lists the relations in which the user's company stands on the `to` side, and shows the company
 * on the `fr` side. The session decides three things when the screen is created: whose relations
 * are asked for, how the totals are worded and whether distributors can be added.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Rel } from '@app/crm/entity/rel';
import { AddButton } from '@screens/shared/list/add-button';
import { kit } from '@screens/shared/page/kit';
import { RelBars } from '../relation/rel-bars';
import { paidTotals, receivedTotals, RelRows } from '../relation/rel-rows';
import { RelDistributorBase } from './rel-distributor-base';

/** The companies that distribute the products of the user's own. */
@Component({
  selector: 'rel-for-distributor',
  imports: [AddButton, RelBars, RelRows, kit],
  template: `
    <screen-page heading="Distributor List">
      <rel-bars toolbar [list]="this" [filters]="filters" />
      <pull-refresh [screen]="this" />
      <rel-rows [list]="this" [totals]="totals" (chosen)="gotoDistributorDetail($event)" />
      @if (rel_com_distributor) {
        <add-button (click)="gotoCreateDistributor()" />
      }
    </screen-page>
  `,
})
export class RelForDistributor extends RelDistributorBase {
  readonly other = { id: 'frId', name: 'frName' } as const;
  readonly query = Object.assign(new Rel(), {
    frId: 0,
    toId: this.shareDataService.userSession.owner,
  });
  /**
   * Has to stay above `totals`, because fields are initialised in order and `totals` reads it.
   */
  private readonly transForChina = this.shareDataService.checkTransForChina();
  /**
   * Both sets hold the same five fields, so only the labels differ: `invTotDue` reads "Due Paid"
   * in China mode and "Due to Received" otherwise.
   */
  protected readonly totals = this.transForChina ? paidTotals : receivedTotals;
  protected readonly rel_com_distributor = inject(FuncService).checkCurrWebSiteFuncByVal(
    FuncParam.MODULE_FUNC_REL_COM_DISTRIBUTOR,
  );

  gotoDistributorDetail({ frId }: Rel): Promise<void> {
    return this.navigation.push('DistributorDetail', { entId: frId });
  }

  gotoCreateDistributor(): Promise<void> {
    return this.navigation.push('RelDistributorCreate');
  }
}
