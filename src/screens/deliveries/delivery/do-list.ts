/*
 * Holds what the transfer lists share: the starting query, the row options and the cancel and
 * delete actions. Subclasses supply the title, the status and the fetch. A row option calls a
 * private method, which gets the reply from the protected cancel or delete, where a subclass can
 * step in, and hands it to the base class.
 */
import { Directive, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { ListPage } from '@screens/base/list/list-page';
import { deliveryOptions } from '@screens/shared/document/delivery-options';

/** The company's delivery orders or goods receipts, the newest first. */
@Directive()
export abstract class DOList extends ListPage<ProdTransf, void, ProdTransf> {
  protected readonly prodTransfService = inject(ProdTransfService);

  protected abstract readonly title: string;
  protected abstract readonly status: 'delivery' | 'goodsReceipt';

  readonly query = Object.assign(new ProdTransf(), {
    ordering: ' prodTransf.transfDate DESC ',
    size: 10,
  });

  override readonly options = deliveryOptions({
    cancel: (row) => this.cancelProdTransf(row),
    delete: (row) => this.deleteProdTransf(row),
  });
  protected readonly day = ({ transfDate }: ProdTransf) => getDisplayDayFromDB(transfDate);

  /**
   * Decided by the status of the list, not by the row, so a list shows the same end of the
   * transfer throughout.
   */
  protected partnerName({ frName, toName }: ProdTransf): string {
    return this.status === 'delivery' ? toName : frName;
  }

  protected cancel(prodTransfId: Id): Reply {
    return this.prodTransfService.cancelProdTransfList(prodTransfId);
  }

  protected delete(prodTransfId: Id): Reply {
    return this.prodTransfService.deleteProdTransfList(prodTransfId);
  }

  protected gotoDODetail({ prodTransfId }: ProdTransf): Promise<void> {
    return this.navigation.push('DODetail', { prodTransfId });
  }

  /**
   * The row and its new stat go along with the reply, because a cancelled transfer remains a
   * record; a deletion passes on the reply alone.
   */
  private cancelProdTransf(row: ProdTransf): Promise<void> {
    return this.change(row, this.cancel(row.prodTransfId), { stat: StatusParam.PRODTRANSF_CANCEL });
  }

  private deleteProdTransf({ prodTransfId }: ProdTransf): Promise<void> {
    return this.changeAndLoad(this.delete(prodTransfId));
  }
}
