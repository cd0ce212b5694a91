import { Directive, inject } from '@angular/core';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { InvoiceOptions } from '@screens/shared/document/invoice-options';
import { InvList } from '../inv-list';

/** The base of the income list and the expense list. */
@Directive()
export abstract class InvMgt extends InvList {
  private readonly invService = inject(InvService);

  override readonly options = new InvoiceOptions(() => this.load()).options;

  protected search(query: Inv) {
    return this.invService.searchInvList(query);
  }

  protected gotoInvDetail({ invId }: Inv): Promise<void> {
    return this.navigation.push('InvDetail', { invId });
  }
}
