/*
 * Sets up the relations whose `to` side is the user's company, so that the other company, the
 * customer, is on the `fr` side. Subclasses supply the filters and say what a tap does.
 */
import { Directive } from '@angular/core';
import { SystemParam } from '@app/core/entity/system-param';
import { Rel } from '@app/crm/entity/rel';
import { RelService } from '@app/crm/service/rel-service';
import { RelMemberList } from './rel-member-list';

/** The relations in which the user's company sells. */
@Directive()
export abstract class RelCustBase extends RelMemberList {
  readonly other = { id: 'frId', name: 'frName' } as const;
  /**
   * A search writes `frName` into this same object, so the owner, the flag and the order stay in
   * force.
   */
  readonly query = Object.assign(new Rel(), {
    toId: this.shareDataService.userSession.owner,
    cust: SystemParam.RS_YES,
    ordering: ' rel.frName ASC ',
  });

  gotoCreateCust(): Promise<void> {
    return this.navigation.push('CustCreate', { forCust: true });
  }

  /**
   * Lifts the filter only; a name that was searched stays in the query.
   */
  searchAllData(): Promise<void> {
    return this.changeCurrActionData(0);
  }

  searchPendingInvData(): Promise<void> {
    return this.changeCurrActionData(RelService.REL_PENDING_INV);
  }

  searchPendingPaidData(): Promise<void> {
    return this.changeCurrActionData(RelService.REL_PENDING_PAYMENT);
  }

  searchDuePaidData(): Promise<void> {
    return this.changeCurrActionData(RelService.REL_OVERDUE);
  }
}
