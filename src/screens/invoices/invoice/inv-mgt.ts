import { Directive, inject } from '@angular/core';
import { isInvDeleteable, isInvEditable } from '@app/core/entity/status-rules';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { RowOption } from '@screens/base/list/row-option';
import { InvList } from '../inv-list';

/** The base of the income list and the expense list. */
@Directive()
export abstract class InvMgt extends InvList {
  private readonly invService = inject(InvService);

  override readonly options: RowOption<Inv>[] = [
    { text: 'Edit', color: 'medium', show: isInvEditable, run: (inv) => this.gotoEditInv(inv) },
    { text: 'Delete', color: 'danger', show: isInvDeleteable, run: (inv) => this.deleteInv(inv) },
  ];

  protected search(query: Inv) {
    return this.invService.searchInvList(query);
  }

  protected gotoInvDetail({ invId }: Inv): Promise<void> {
    return this.navigation.push('InvDetail', { invId });
  }

  private async gotoEditInv(former: Inv): Promise<void> {
    const { invId } = former;
    if (await this.run(this.invService.gotoEditInvWithDO(invId))) {
      await this.navigation.push('InvWithDO', { invId, former });
    }
  }

  private async deleteInv({ invId }: Inv): Promise<void> {
    if (await this.run(this.invService.deleteInvList(invId))) await this.load();
  }
}
