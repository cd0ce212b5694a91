/*
 * Searches the invoices of one side and opens the detail of a row. The query reaches search from
 * fetch in InvList, which has already put the company into the field that companyKey names. The
 * options get load as their callback, so a deleted invoice leaves the rows.
 */
import { Component, inject } from '@angular/core';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { Needed } from '@screens/base/navigation/params';
import { InvoiceOptions } from '@screens/shared/document/invoice-options';
import { InvList, invListKit } from '../inv-list';

/** The income or the expense list. */
@Component({ selector: 'inv-mgt', templateUrl: '../inv-list.html', imports: [invListKit] })
export class InvMgt extends InvList {
  private readonly invService = inject(InvService);

  status!: Needed<'salesInvoice' | 'purchaseInvoice'>;
  override readonly options = new InvoiceOptions(() => this.load()).options;

  protected search(query: Inv) {
    return this.invService.searchInvList(query);
  }

  protected gotoInvDetail({ invId }: Inv): Promise<void> {
    return this.navigation.push('InvDetail', { invId });
  }
}
