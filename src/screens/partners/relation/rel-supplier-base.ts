/*
 * Sets up the relations whose `fr` side is the user's company, so that the other company, the
 * supplier, is on the `to` side. It mirrors `RelCustBase`, with the sides, the flag and the order
 * exchanged.
 */
import { Directive } from '@angular/core';
import { SystemParam } from '@app/core/entity/system-param';
import { Rel } from '@app/crm/entity/rel';
import { RelService } from '@app/crm/service/rel-service';
import { RelMemberList } from './rel-member-list';

/** The relations in which the user's company buys. */
@Directive()
export abstract class RelSupplierBase extends RelMemberList {
  readonly other = { id: 'toId', name: 'toName' } as const;
  readonly query = Object.assign(new Rel(), {
    frId: this.shareDataService.userSession.owner,
    supplier: SystemParam.RS_YES,
    ordering: ' rel.toName ASC ',
  });
  /**
   * Unlike the filters for customers, these offer recent purchases and no quotations or pending
   * invoices.
   */
  protected readonly filters = [
    { code: 0, text: 'All' },
    { code: RelService.REL_PENDING_PAYMENT, text: 'Pending Paid' },
    { code: RelService.REL_OVERDUE, text: 'Due to Paid' },
    { code: RelService.REL_LATEST_MON_PURCHASE, text: '30 Days Purchase' },
    { code: RelService.REL_LATEST_MON_PAID, text: '30 Days Paid' },
  ];

  gotoCreateCust(): Promise<void> {
    return this.navigation.push('CustCreate', { forSupplier: true });
  }
}
