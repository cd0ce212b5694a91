import { Component, inject } from '@angular/core';
import { quantity } from '@app/core/entity/quantity';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { getDayFromDB } from '@app/core/util/data-converter';
import { fields, Params } from '@app/core/util/fields';
import { Rmk } from '@app/erp/entity/rmk';
import { RmkService } from '@app/erp/service/rmk-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ORDER_BILL, ORDER_SHIPPING } from '@app/oms/service/trans-contact-service';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfItm } from '@app/wms/entity/prod-transf-itm';
import { ProdTransfItmService } from '@app/wms/service/prod-transf-itm-service';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { DraftPage } from '@screens/base/page/draft-page';
import { AddressBlock } from '@screens/shared/address/address-block';
import { OrderClassification } from '@screens/shared/document/order-classification';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { formKit } from '@screens/shared/form/form-kit';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { partnerName, sideOf } from '../delivery-sides';

/** An order line of which something is still to be delivered. */
interface Item {
  prodTransItm: ProdTransItm;
  pendingQty: number;
  /** The document's line for it, as the server has stored it. */
  line?: ProdTransfItm;
  /** What the field shows. */
  currDelivQty?: number;
}

interface Draft {
  currProdTransf: ProdTransf;
  prodTransfRmk: Rmk;
  currProdTrans: ProdTrans;
  items: Item[];
}

/** The form of a delivery order or a goods receipt that the server has drafted from an order. */
@Component({
  selector: 'do-with-inv',
  templateUrl: './do-with-inv.html',
  imports: [AddressBlock, DetailLine, DraftBar, OrderClassification, formKit, kit],
})
export class DOWithInv extends DraftPage<Draft> {
  private readonly prodTransfService = inject(ProdTransfService);
  private readonly prodTransfItmService = inject(ProdTransfItmService);
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly rmkService = inject(RmkService);

  prodTransfId?: number;
  protected readonly ORDER_BILL = ORDER_BILL;
  protected readonly ORDER_SHIPPING = ORDER_SHIPPING;
  protected readonly getDayFromDB = getDayFromDB;
  protected readonly partnerName = partnerName;
  /** Quantities are posted one after the other, so that the last one typed is the one stored. */
  private updates = Promise.resolve();

  protected get title(): string {
    return this.record ? sideOf(this.record.currProdTransf).title : 'Delivery Order';
  }

  protected async read(): Reply<Draft> {
    const { prodTransfId } = this;
    const stored = await dataOf(this.prodTransfService.getProdTransfByAttr({ prodTransfId }));
    const prodTransId = stored.transId;
    const memo = Object.assign(new Rmk(), { owner: prodTransfId, type: TypeParam.RMK_T_TRANSF });
    const [prodTransfRmk, currProdTrans, orderLines, lines] = await Promise.all([
      dataOf(this.rmkService.getRmkByAttr(memo)),
      dataOf(this.prodTransService.getProdTransByAttr({ prodTransId })),
      dataOf(this.prodTransItmService.getProdTransItmList({ prodTransId })),
      dataOf(this.prodTransfItmService.getProdTransfItmList({ prodTransfId })),
    ]);
    const items = orderLines
      .map((prodTransItm) => {
        const { prodTransItmId, qty, deliyQty } = prodTransItm;
        const line = lines.find((one) => one.prodTransItmId === prodTransItmId);
        return {
          prodTransItm,
          pendingQty: quantity(qty - deliyQty),
          line,
          currDelivQty: line?.qty,
        };
      })
      .filter(({ pendingQty }) => pendingQty > 0);
    const currProdTransf = { ...stored, transfDate: getDayFromDB(stored.transfDate) };
    return success({ currProdTransf, prodTransfRmk, currProdTrans, items });
  }

  changeProdTransfItmQty(item: Item, qty: number): void {
    item.currDelivQty = qty;
    this.updates = this.updates.then(() => this.postQty(item));
  }

  /** Posts what the field shows by now. It turns back if the server doesn't accept that. */
  private async postQty(item: Item): Promise<void> {
    const { line, currDelivQty: qty = 0 } = item;
    if (!line || line.qty === qty) return;
    const reply = this.prodTransfItmService.updateProdTransfItmQty({ ...line, qty });
    if (await this.ask(reply, (text) => this.alertError(text))) line.qty = qty;
    else if (item.currDelivQty === qty) item.currDelivQty = line.qty;
  }

  /** Waits for the quantities, and stays open if one of them wasn't stored as typed. */
  override async done(): Promise<void> {
    const items = this.record?.items ?? [];
    const typed = items.map(({ currDelivQty }) => currDelivQty);
    await this.dialogs.wait(this.updates);
    if (items.every(({ line }, at) => line?.qty === typed[at])) await super.done();
  }

  protected submit(): Reply {
    return this.prodTransfService.doneDOWithItms(this.head);
  }

  /** A delivery can't be saved without being submitted. */
  protected write(): Reply {
    return this.submit();
  }

  protected async delete(): Reply {
    await this.updates;
    return this.prodTransfService.cancelDOWithItms(this.head);
  }

  private get head(): Params {
    const { prodTransfId, record } = this;
    const prodTransf = { ...record?.currProdTransf, prodTransfId };
    return {
      ...fields('prodTransf', prodTransf, [
        'prodTransfId',
        'transId',
        'custRef',
        'transfDate',
        'rmk',
      ]),
      'prodTransfRmk.rmk1': record?.prodTransfRmk.rmk1,
    };
  }
}
