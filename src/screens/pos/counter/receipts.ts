import { inject, Injectable } from '@angular/core';
import { FileOpener } from '@app/core/device/file-opener';
import { PrintService } from '@app/erp/service/print-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Requester } from '@screens/base/page/requester';

/** Prints the receipts of counter orders. A screen that uses it lists it in its `providers`. */
@Injectable()
export class Receipts extends Requester {
  private readonly printService = inject(PrintService);
  private readonly fileOpener = inject(FileOpener);

  async printOrderReceipt(order: ProdTrans): Promise<void> {
    const address = this.printService.getProdTransReceiptData(order);
    const opened = this.fileOpener.open(address, 'order_receipt.pdf');
    await this.run(opened, undefined, 'Print order receipt....');
  }
}
