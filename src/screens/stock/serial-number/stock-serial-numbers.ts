/*
 * Gives lists of serial numbers in stock their row options and the requests behind them. An option
 * appears according to the row's stat, and running it sends the id of that one log. Transferring,
 * enabling and disabling hand the new stat to change along with the reply, while deleting goes
 * through changeAndRefresh, as there is no new stat to give the row. Subclasses supply the fetch.
 */
import { Directive } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import {
  isProdSerialNumLogDeleteable,
  isProdSerialNumLogEditable,
  isProdSerialNumLogTransferOutable,
} from '@app/core/entity/status-rules';
import { ProdSerialNumLog } from '@app/pms/entity/prod-serial-num-log';
import { RowOption } from '@screens/base/list/row-option';
import { SerialNumberList } from '@screens/shared/stock/serial-number-list';

/** Serial numbers in stock, whose state a user with the right may change. */
@Directive()
export abstract class StockSerialNumbers extends SerialNumberList {
  /**
   * Decided once, as the instance is built, so editProdSerialNum must have its value by then.
   * Without that right the list is empty and no row offers a choice. The show functions run later,
   * against the row they are given.
   */
  override readonly options: RowOption<ProdSerialNumLog>[] = this.editProdSerialNum
    ? [
        {
          text: 'Transfer Out',
          show: ({ stat }) => isProdSerialNumLogTransferOutable(stat),
          run: (log) => this.transferOutProdSerialNumLog(log),
        },
        {
          text: 'Enable',
          // Enable and Disable share one rule, so a row offers both or neither.
          show: ({ stat }) => isProdSerialNumLogEditable(stat),
          run: (log) => this.enableProdSerialNumLog(log),
        },
        {
          text: 'Disable',
          color: 'medium',
          show: ({ stat }) => isProdSerialNumLogEditable(stat),
          run: (log) => this.disableProdSerialNumLog(log),
        },
        {
          text: 'Delete',
          color: 'danger',
          show: ({ stat }) => isProdSerialNumLogDeleteable(stat),
          run: (log) => this.deleteProdSerialNumLog(log),
        },
      ]
    : [];

  transferOutProdSerialNumLog(log: ProdSerialNumLog): Promise<void> {
    // A number that was transferred out gets the assigned stat, for which no option is shown, so
    // this list offers no way back.
    const reply = this.prodSerialNumLogService.assignedProdSerialNumLogList(log.prodSerialNumLogId);
    return this.change(log, reply, { stat: StatusParam.COMMON_ASSIGNED });
  }

  enableProdSerialNumLog(log: ProdSerialNumLog): Promise<void> {
    const reply = this.prodSerialNumLogService.enableProdSerialNumLogList(log.prodSerialNumLogId);
    // The stat given here must agree with what the request does on the server, so the two are to
    // be changed together.
    return this.change(log, reply, { stat: StatusParam.COMMON_ACTIVE });
  }

  disableProdSerialNumLog(log: ProdSerialNumLog): Promise<void> {
    const reply = this.prodSerialNumLogService.disableProdSerialNumLogList(log.prodSerialNumLogId);
    return this.change(log, reply, { stat: StatusParam.COMMON_UNACTIVE });
  }

  deleteProdSerialNumLog({ prodSerialNumLogId }: ProdSerialNumLog): Promise<void> {
    return this.changeAndRefresh(
      this.prodSerialNumLogService.deleteProdSerialNumLogList(prodSerialNumLogId),
    );
  }
}
