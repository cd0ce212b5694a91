import { inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isInvDeleteable, isInvEditable } from '@app/core/entity/status-rules';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { RowOption } from '@screens/base/list/row-option';
import { Requester } from '@screens/base/page/requester';

const { COMMON_CREATE, COMMON_UNACTIVE } = StatusParam;

/** "Edit" and "Delete" of an invoice, wherever it is shown. */
export class InvoiceOptions extends Requester {
  private readonly invService = inject(InvService);
  private readonly invEdit_f = inject(FuncService).checkCurrUserFuncByVal(FuncParam.INVEDIT);

  readonly options: RowOption<Inv>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: (inv) => this.mayChange(inv) && isInvEditable(inv),
      run: (inv) => this.gotoEditInv(inv),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: (inv) => this.mayChange(inv) && isInvDeleteable(inv),
      run: (inv) => this.deleteInv(inv),
    },
  ];

  constructor(private readonly onDeleted: () => unknown) {
    super();
  }

  /** A bookmark shows a tax invoice as an invoice, but it is changed only on its own screen. */
  private mayChange({ parId }: Inv): boolean {
    return this.invEdit_f && !parId;
  }

  private async gotoEditInv({ invId, stat, statAudit }: Inv): Promise<void> {
    if (await this.run(this.invService.gotoEditInvWithDO(invId))) {
      const wasInForce = stat === COMMON_CREATE && statAudit !== COMMON_UNACTIVE;
      await this.navigation.push('InvWithDO', { invId, wasInForce });
    }
  }

  private async deleteInv({ invId }: Inv): Promise<void> {
    if (await this.run(this.invService.deleteInvList(invId))) await this.onDeleted();
  }
}
