/*
 * Ties the general invoice list to the China invoice service. The purchase and sales lists extend
 * it with a title and a company key, and inherit its search and its way to the detail screen.
 */
import { Component, inject } from '@angular/core';
import { Inv } from '@app/fms/entity/inv';
import { InvChinaService } from '@app/fms/service/inv-china-service';
import { InvList, invListKit } from '../inv-list';

/** The tax invoices that the company has issued or received. */
@Component({ selector: 'inv-china-mgt', templateUrl: '../inv-list.html', imports: [invListKit] })
export class InvChinaMgt extends InvList {
  private readonly invChinaService = inject(InvChinaService);

  readonly status = 'taxInvoice';

  protected search(query: Inv) {
    return this.invChinaService.searchChinaInvList(query);
  }

  protected gotoInvDetail({ invId }: Inv): Promise<void> {
    return this.navigation.push('InvChinaDetail', { invId });
  }
}
