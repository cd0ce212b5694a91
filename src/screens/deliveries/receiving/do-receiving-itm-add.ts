import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { getDayFromDB } from '@app/core/util/data-converter';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfItm } from '@app/wms/entity/prod-transf-itm';
import { ReceivingService } from '@app/wms/service/receiving-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** Notes that so much of a line has arrived, with its batch number and expiry date. */
@Component({
  selector: 'do-receiving-itm-add',
  templateUrl: './do-receiving-itm-add.html',
  imports: [formKit, kit],
})
export class DOReceivingItmAdd extends FormPage<ProdTransfItm> {
  private readonly receivingService = inject(ReceivingService);

  /** The goods receipt and its line. */
  prodTransf!: Needed<ProdTransf>;
  prodTransfItm!: Needed<ProdTransfItm>;
  pendingRcvdQty!: Needed<number>;

  protected async read(): Reply<ProdTransfItm> {
    return this.begin({
      ...this.prodTransfItm,
      qty: this.pendingRcvdQty,
      date1: getDayFromDB(this.prodTransfItm.date1),
      batchRef: this.prodTransfItm.batchRef || (await this.autoInitBatchNumber()),
    });
  }

  /** Where the server proposes none, the user types one. */
  private async autoInitBatchNumber(): Promise<string> {
    return (await this.receivingService.getAutoBatchNumber()).data ?? '';
  }

  protected write(receivingTransfItm: ProdTransfItm): Reply {
    return this.receivingService.createReceivingItm(this.prodTransf, receivingTransfItm);
  }
}
