import { Directive, inject } from '@angular/core';
import { scanOutline } from 'ionicons/icons';
import { today } from '@app/core/entity/today';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ListPage } from '@screens/base/list/list-page';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';

/** A list of the orders that guests have placed themselves: bookings or takeaway orders. */
@Directive()
export abstract class GuestOrderList extends ListPage<ProdTrans> {
  protected readonly prodTransService = inject(ProdTransService);
  protected readonly scanner = inject(BarcodeScanner);
  protected readonly icons = { scanOutline };

  readonly query = { ref: '', custRef: '', ordering: ' prodTrans.transDate DESC ' };

  protected get wholeToday() {
    return { frDate: today(), toDate: `${today()} 23:59:59` };
  }

  /** The rows are read again afterwards, since the order may have been changed there. */
  protected async openDetail(
    screen: 'BookingSalesDetail' | 'TakeawaySalesDetail',
    currProdTrans: ProdTrans,
  ): Promise<void> {
    await this.navigation.modal(screen, { currProdTrans });
    await this.refresh();
  }
}
