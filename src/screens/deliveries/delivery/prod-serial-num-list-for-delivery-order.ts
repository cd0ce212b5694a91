/*
 * Lists, registers and deletes the serial number logs of one delivery order on top of the shared
 * serial number list. The prodTransfId of currProdTransf ties the work to that order: it filters
 * the list and goes with each registration. Deletion needs only the id of the log, and its reply
 * goes through changeAndRefresh.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { isProdSerialNumLogDeleteable } from '@app/core/entity/status-rules';
import { ProdSerialNumLog } from '@app/pms/entity/prod-serial-num-log';
import { ProdSerialNumService } from '@app/pms/service/prod-serial-num-service';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { RowOption } from '@screens/base/list/row-option';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';
import { SerialNumberList } from '@screens/shared/stock/serial-number-list';

/** The serial numbers of the pieces that leave with a delivery order. */
@Component({
  selector: 'prod-serial-num-list-for-delivery-order',
  templateUrl: '../../shared/stock/serial-number-list.html',
  imports: [kit],
})
export class ProdSerialNumListForDeliveryOrder extends SerialNumberList {
  private readonly serialNumService = inject(ProdSerialNumService);
  private readonly funcService = inject(FuncService);

  currProdTransf!: Needed<ProdTransf>;
  /**
   * Looked up once, when the page is created; funcService must stay declared above, since field
   * initialisers run in order.
   */
  private readonly registerProdSerialNum = this.funcService.checkCurrUserFuncByVal(
    FuncParam.PRODSERIALNUM_REGISTER,
  );

  override readonly options: RowOption<ProdSerialNumLog>[] = [
    {
      text: 'Delete',
      color: 'danger',
      // The right to register also governs deletion, and the log's status must allow it as well.
      show: ({ stat }) => this.registerProdSerialNum && isProdSerialNumLogDeleteable(stat),
      run: (log) => this.deleteProdSerialNumLog(log),
    },
  ];

  /**
   * Starts from an empty log as the filter; toIdOwner follows the spread so that the order's id
   * replaces the initial value.
   */
  protected fetch() {
    const toIdOwner = this.currProdTransf.prodTransfId;
    return this.prodSerialNumLogService.getProdSerialNumLogListForDeliveryOrder({
      ...new ProdSerialNumLog(),
      toIdOwner,
    });
  }

  protected override register(serialNum: string) {
    return this.serialNumService.registerProdSerialNumForDeliveryOrder({
      'prodTransf.prodTransfId': this.currProdTransf.prodTransfId,
      'prodSerialNum.serialNum': serialNum,
    });
  }

  /**
   * Removes the log entry by its own id, not by the serial number it records.
   */
  private deleteProdSerialNumLog({ prodSerialNumLogId }: ProdSerialNumLog): Promise<void> {
    return this.changeAndRefresh(
      this.prodSerialNumLogService.deleteProdSerialNumLogListForDeliveryOrder(prodSerialNumLogId),
    );
  }
}
