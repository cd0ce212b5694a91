/*
 * Loads the item lines of the transfer handed in as delivery. The owner getter supplies that
 * transfer's id and read turns such an id into the list request, while the head data is taken
 * straight from the input without another fetch.
 */
import { Component, inject, Input } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfItm } from '@app/wms/entity/prod-transf-itm';
import { ProdTransfItmService } from '@app/wms/service/prod-transf-itm-service';
import { Piece } from '@screens/base/loading/piece';
import { OrderAddresses } from '@screens/shared/address/order-addresses';
import { DocumentRemarks } from '@screens/shared/document/document-remarks';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';

/** The "Detail" tab of a delivery order or a goods receipt. */
@Component({
  selector: 'do-facts',
  templateUrl: './do-facts.html',
  imports: [DetailLine, DocumentRemarks, OrderAddresses, kit],
})
export class DOFacts extends Piece<ProdTransfItm[]> {
  private readonly prodTransfItmService = inject(ProdTransfItmService);
  @Input({ required: true }) delivery!: ProdTransf;
  protected readonly RMK_T_TRANSF = TypeParam.RMK_T_TRANSF;

  /**
   * Computed on each access, so it follows when the parent passes another record. It must not be
   * read before Angular has set delivery, which has no initial value.
   */
  get owner(): Id {
    return this.delivery.prodTransfId;
  }

  protected read(prodTransfId: number) {
    return this.prodTransfItmService.getProdTransfItmList({ prodTransfId });
  }
}
