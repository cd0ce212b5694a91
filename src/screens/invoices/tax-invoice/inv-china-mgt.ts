import { Directive, inject } from '@angular/core';
import { Inv } from '@app/fms/entity/inv';
import { InvChinaService } from '@app/fms/service/inv-china-service';
import { InvList } from '../inv-list';

/** The base of the two lists of tax invoices. */
@Directive()
export abstract class InvChinaMgt extends InvList {
  private readonly invChinaService = inject(InvChinaService);

  protected readonly status = 'taxInvoice';

  protected search(query: Inv) {
    return this.invChinaService.searchChinaInvList(query);
  }

  protected gotoInvDetail({ invId }: Inv): Promise<void> {
    return this.navigation.push('InvChinaDetail', { invId });
  }
}
