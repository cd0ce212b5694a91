/*
 * Shows an order's PDF on the device by passing the address that PrintService builds to the file
 * opener.
 */
import { inject, Injectable } from '@angular/core';
import { FileOpener } from '@app/core/device/file-opener';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { PrintService } from './print-service';

@Injectable({ providedIn: 'root' })
export class PrinterService {
  private readonly fileOpener = inject(FileOpener);
  private readonly printService = inject(PrintService);

  /** Fetches the order's PDF and shows it. */
  printProdTrans(order: { prodTransId?: Id }): Reply {
    // The address is built anew for each call and so bears the current token; the file name is the
    // same for every order.
    return this.fileOpener.open(this.printService.getProdTransData(order), 'order_detail.pdf');
  }
}
