import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { isInvDeleteable, isInvEditable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { RelatedRows } from '@screens/base/list/related-rows';
import { RowOption } from '@screens/base/list/row-option';
import { isScreen } from '@screens/registry';
import { isOpenable, openDocument, openScreen } from '@screens/shared/document/open-document';
import { kit } from '@screens/shared/page/kit';

/** The invoices that an order was billed with. */
@Component({
  selector: 'order-invoices',
  imports: [kit],
  template: `
    <record-list [loader]="loader" [options]="options" [groupBy]="day">
      <ion-item
        *row="loader; let inv"
        [button]="isOpenable('InvDetail')"
        [detail]="false"
        (click)="open(inv)"
      >
        <ion-label>{{ inv.custRef }}</ion-label>
        <div slot="end">
          <strong class="amount">{{ inv.amt | money }}</strong>
          <status-badge
            [kind]="isIssued(inv) ? 'salesInvoice' : 'purchaseInvoice'"
            [code]="inv.stat"
          />
        </div>
      </ion-item>
    </record-list>
  `,
})
export class OrderInvoices extends RelatedRows<Inv> {
  private readonly invService = inject(InvService);
  private readonly mayEdit =
    isScreen('InvWithDO') && inject(FuncService).checkCurrUserFuncByVal(FuncParam.INVEDIT);

  readonly options: RowOption<Inv>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: (inv) => this.mayEdit && isInvEditable(inv),
      run: (inv) => this.edit(inv),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: (inv) => this.mayEdit && isInvDeleteable(inv),
      run: ({ invId }) => this.change(this.invService.deleteInvList(invId)),
    },
  ];
  protected readonly day = ({ crtDate }: Inv) => getDisplayDayFromDB(crtDate);
  protected readonly isOpenable = isOpenable;

  protected isIssued({ frId, owner }: Inv): boolean {
    return frId === owner;
  }

  protected read(transId: number) {
    return this.invService.getInvListByAttr({ transId });
  }

  protected open(inv: Inv): void {
    openDocument(this.navigation, 'InvDetail', inv.invId);
  }

  private async edit({ invId }: Inv): Promise<void> {
    const isOpen = await this.run(this.invService.gotoEditInvWithDO(invId));
    if (isOpen) openScreen(this.navigation, 'InvWithDO', { invId });
  }
}
