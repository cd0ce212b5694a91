/*
 * Lets the user adjust and submit a transfer that the server already stores. Loading gathers the
 * transfer, its remark, the source order and the lines of both into one Draft. Quantities are
 * saved line by line, so submit and delete send only head fields, which headOf builds.
 * PRODTRANSF_CREATE marks a transfer as still open: isSubmitted tests it on the loaded copy,
 * delete on a freshly read one.
 */
import { Component, inject } from '@angular/core';
import { quantity } from '@app/core/entity/quantity';
import { dataOf, refusal, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getDayFromDB } from '@app/core/util/data-converter';
import { fields, Id, Params } from '@app/core/util/fields';
import { Rmk } from '@app/erp/entity/rmk';
import { RmkService } from '@app/erp/service/rmk-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfItm } from '@app/wms/entity/prod-transf-itm';
import { ProdTransfItmService } from '@app/wms/service/prod-transf-itm-service';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { Needed } from '@screens/base/navigation/params';
import { SUBMITTED } from '@screens/base/page/draft-page';
import { OrderInformation } from '@screens/shared/document/order-information';
import {
  OpenItems,
  openItems,
  QuantityDraftPage,
} from '@screens/shared/document/quantity-draft-page';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { partnerName, sideOf } from '../delivery-sides';

interface Draft extends OpenItems<ProdTransfItm> {
  currProdTransf: ProdTransf;
  prodTransfRmk: Rmk;
  currProdTrans: ProdTrans;
}

/** The form of a delivery order or a goods receipt that the server has drafted from an order. */
@Component({
  selector: 'do-with-inv',
  templateUrl: './do-with-inv.html',
  imports: [DraftBar, OrderInformation, formKit, kit],
})
export class DOWithInv extends QuantityDraftPage<ProdTransfItm, Draft> {
  private readonly prodTransfService = inject(ProdTransfService);
  private readonly prodTransfItmService = inject(ProdTransfItmService);
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly rmkService = inject(RmkService);

  prodTransfId: Needed<Id>;
  protected readonly partnerName = partnerName;

  /**
   * Falls back to the delivery wording while no record is loaded, since the direction isn't known
   * until then.
   */
  protected get title(): string {
    return this.record ? sideOf(this.record.currProdTransf).title : 'Delivery Order';
  }

  protected async read(): Reply<Draft> {
    const { prodTransfId } = this;
    // Has to finish first, because its transId names the order that two of the following requests
    // ask for.
    const stored = await dataOf(this.prodTransfService.getProdTransfByAttr({ prodTransfId }));
    const prodTransId = stored.transId;
    const memo = { owner: prodTransfId, type: TypeParam.RMK_T_TRANSF };
    // These four don't depend on each other and run side by side. If one rejects, the whole read
    // rejects, so no partly filled Draft is returned.
    const [prodTransfRmk, currProdTrans, orderLines, lines] = await Promise.all([
      dataOf(this.rmkService.getRmkByAttr(memo)),
      dataOf(this.prodTransService.getProdTransByAttr({ prodTransId })),
      dataOf(this.prodTransItmService.getProdTransItmList({ prodTransId })),
      dataOf(this.prodTransfItmService.getProdTransfItmList({ prodTransfId })),
    ]);
    // The stored date is converted on a copy of the transfer. The callback gives openItems what is
    // still to be delivered: with qty 10 and deliyQty 4, the difference of 6 goes through
    // quantity.
    return success({
      currProdTransf: { ...stored, transfDate: getDayFromDB(stored.transfDate) },
      prodTransfRmk,
      currProdTrans,
      ...openItems(orderLines, lines, ({ qty, deliyQty }) => quantity(qty - deliyQty)),
    });
  }

  /**
   * Sends this one line on its own; submit relies on that, as its parameters contain no lines.
   */
  protected updateQty(line: ProdTransfItm): Reply {
    return this.prodTransfItmService.updateProdTransfItmQty(line);
  }

  protected submit(draft: Draft): Reply {
    return this.prodTransfService.doneDOWithItms(this.headOf(draft));
  }

  /**
   * Every status but the created one counts as submitted, a cancelled transfer included.
   */
  protected isSubmitted({ currProdTransf }: Draft): boolean {
    return currProdTransf.stat !== StatusParam.PRODTRANSF_CREATE;
  }

  /**
   * The status is read again because the transfer may have been submitted elsewhere since the page
   * loaded. In that case the SUBMITTED refusal is returned and the cancel call isn't made.
   */
  protected async delete(): Reply {
    const { prodTransfId } = this;
    const { stat } = await dataOf(this.prodTransfService.getProdTransfByAttr({ prodTransfId }));
    if (stat !== StatusParam.PRODTRANSF_CREATE) return refusal(SUBMITTED);
    return this.prodTransfService.cancelDOWithItms(this.headOf(this.record));
  }

  /**
   * The draft is optional because delete passes this.record, which may not be set. The id then
   * still comes from the page, and the other values are undefined. Placed after the spread, the
   * page's id also wins over the one in the draft.
   */
  private headOf(draft?: Draft): Params {
    const prodTransf = { ...draft?.currProdTransf, prodTransfId: this.prodTransfId };
    return {
      ...fields('prodTransf', prodTransf, [
        'prodTransfId',
        'transId',
        'custRef',
        'transfDate',
        'rmk',
      ]),
      'prodTransfRmk.rmk1': draft?.prodTransfRmk.rmk1,
    };
  }
}
