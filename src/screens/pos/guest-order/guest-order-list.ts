import { Directive, inject } from '@angular/core';
import { scanOutline } from 'ionicons/icons';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ListPage } from '@screens/base/list/list-page';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { NEWEST_FIRST } from '../queries';

/** A list of the orders that guests have placed themselves: bookings or takeaway orders. */
@Directive()
export abstract class GuestOrderList extends ListPage<ProdTrans> {
  protected readonly prodTransService = inject(ProdTransService);
  protected readonly scanner = inject(BarcodeScanner);
  protected readonly icons = { scanOutline };

  readonly query = { ...NEWEST_FIRST };

  /** The rows are read again afterwards, since the order may have been changed there. */
  protected async openDetail(
    screen: 'BookingSalesDetail' | 'TakeawaySalesDetail',
    currProdTrans: ProdTrans,
  ): Promise<void> {
    await this.navigation.modal(screen, { currProdTrans });
    await this.refresh();
  }
}
