/*
 * Shows one transfer order, found by the id that the opener passes. The order is read first and
 * its lines follow in a second request, kept in a loader of their own so that the template can
 * show them separately. Nothing here changes the order.
 */
import { Component, inject } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DocumentHead } from '@screens/shared/document/document-head';
import { DocumentRemarks } from '@screens/shared/document/document-remarks';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { OrderStates } from '../order-states';

/** A transfer order, to read. Its list has the actions. */
@Component({
  selector: 'transfer-order-detail',
  templateUrl: './transfer-order-detail.html',
  imports: [DocumentAlbum, DocumentHead, DocumentRemarks, kit, OrderStates],
})
export class TransferOrderDetail extends DetailPage<ProdTrans> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransItmService = inject(ProdTransItmService);
  protected readonly Type = TypeParam;

  prodTransId: Needed<Id>;
  /**
   * The id is read when the loader runs. While the fields are being initialised it is still
   * undefined, so it must stay inside the function.
   */
  protected readonly currProdTransItmList = new Loader(() =>
    this.prodTransItmService.getProdTransItmList({ prodTransId: this.prodTransId }),
  );

  protected read() {
    const { prodTransId } = this;
    // The id is spread last so that it wins over the blank order's own value.
    return this.prodTransService.getProdTransByAttr({ ...new ProdTrans(), prodTransId });
  }

  protected override onLoaded(): Promise<void> {
    // Returning the promise lets the caller wait for the lines too.
    return this.currProdTransItmList.load();
  }
}
