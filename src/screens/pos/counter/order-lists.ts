import { Component, Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FileOpener } from '@app/core/device/file-opener';
import { BaseEntity } from '@app/core/entity/base-entity';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { PrintService } from '@app/erp/service/print-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { kit } from '@screens/shared/page/kit';

@Directive()
abstract class CounterOrderList extends ListPage<ProdTrans> {
  private readonly funcService = inject(FuncService);
  protected readonly prodTransService = inject(ProdTransService);
  protected showTable = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.RESOURCEMGT);
  protected closeButton = false;
  /** What a tap on a row does. */
  protected open? = (order: ProdTrans) => this.gotoEditProdTrans(order);
  protected abstract readonly filter: Partial<ProdTrans>;

  readonly query = { ref: '', custRef: '', size: 10, ordering: ' prodTrans.transDate DESC ' };
  override readonly options: RowOption<ProdTrans>[] = [
    { text: 'Edit', run: (order) => this.gotoEditProdTrans(order) },
    { text: 'Delete', color: 'danger', run: (order) => this.deleteProdTrans(order) },
  ];

  protected fetch(query: BaseEntity) {
    const asked = { ...query, ...this.filter };
    return this.showTable
      ? this.prodTransService.getPOSSaleProdTransListWithResource(asked)
      : this.prodTransService.getPOSSaleProdTransList(asked);
  }

  private gotoEditProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.navigation.push('POSOrder', { prodTransId });
  }

  private deleteProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndRefresh(this.prodTransService.deleteProdTransListByStat(prodTransId));
  }
}

@Component({ selector: 'pos-placing-order', templateUrl: './order-list.html', imports: [kit] })
export class POSPlacingOrder extends CounterOrderList {
  protected readonly heading = 'Placing Order';
  protected readonly filter = { stat: StatusParam.TRANS_PO };
  protected override showTable = true;
  protected override open?: (order: ProdTrans) => Promise<void> = undefined;
}

@Component({ selector: 'pos-hold-order', templateUrl: './order-list.html', imports: [kit] })
export class POSHoldOrder extends CounterOrderList {
  protected readonly heading = 'Hold Order';
  protected readonly filter = { stat: StatusParam.TRANS_KEEP };
}

@Component({
  selector: 'pos-pending-payment-order',
  templateUrl: './order-list.html',
  imports: [kit],
})
export class POSPendingPaymentOrder extends CounterOrderList {
  protected readonly heading = 'Pending Payment';
  protected readonly filter = { statMny: StatusParam.MNY_WATTING_PAYMENT };
}

@Component({ selector: 'pos-today-order', templateUrl: './order-list.html', imports: [kit] })
export class POSTodayOrder extends CounterOrderList {
  private readonly printService = inject(PrintService);
  private readonly fileOpener = inject(FileOpener);
  protected readonly heading = 'Today Order';
  protected override showTable = false;
  protected override closeButton = true;
  protected override open? = ({ prodTransId }: ProdTrans) =>
    this.navigation.push('OrderDetail', { prodTransId });
  override readonly options: RowOption<ProdTrans>[] = [
    { text: 'Print', run: (order) => this.gotoPrintOrderReceipt(order) },
  ];

  protected get filter() {
    const paid = { stat: StatusParam.TRANS_DLV, statMny: StatusParam.MNY_FINISH };
    return { ...paid, frDate: today(), toDate: `${today()} 23:59:59` };
  }

  private gotoPrintOrderReceipt(order: ProdTrans) {
    return this.run(
      this.fileOpener.open(this.printService.getProdTransReceiptData(order), 'order_receipt.pdf'),
    );
  }
}
