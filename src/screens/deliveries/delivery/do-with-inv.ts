import { Component, inject } from '@angular/core';
import { quantity } from '@app/core/entity/quantity';
import { dataOf, Reply, success } from '@app/core/entity/result';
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
import { DraftPage } from '@screens/base/page/draft-page';
import { SharedRecord } from '@screens/base/page/shared-record';
import { OrderInformation } from '@screens/shared/document/order-information';
import { TypedQuantities } from '@screens/shared/document/typed-quantities';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { partnerName, sideOf } from '../delivery-sides';

interface Draft {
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
export class DOWithInv extends DraftPage<Draft> {
  private readonly prodTransfService = inject(ProdTransfService);
  private readonly prodTransfItmService = inject(ProdTransfItmService);
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly rmkService = inject(RmkService);

  prodTransfId: Needed<Id>;
  readonly quantities = new TypedQuantities<ProdTransfItm>((line) =>
    this.ask(this.prodTransfItmService.updateProdTransfItmQty(line), (text) =>
      this.alertError(text),
    ),
  );
  private readonly delivery = new SharedRecord(() => this.readDelivery());
  private readonly memo = new SharedRecord(() => {
    const query = { owner: this.prodTransfId, type: TypeParam.RMK_T_TRANSF };
    return dataOf(this.rmkService.getRmkByAttr(query));
  });
  protected readonly partnerName = partnerName;

  protected get title(): string {
    return this.record ? sideOf(this.record.currProdTransf).title : 'Delivery Order';
  }

  protected async read(): Reply<Draft> {
    const { prodTransfId } = this;
    const currProdTransf = await this.delivery.open();
    const prodTransId = currProdTransf.transId;
    const [prodTransfRmk, currProdTrans, orderLines, lines] = await Promise.all([
      this.memo.open(),
      dataOf(this.prodTransService.getProdTransByAttr({ prodTransId })),
      dataOf(this.prodTransItmService.getProdTransItmList({ prodTransId })),
      dataOf(this.prodTransfItmService.getProdTransfItmList({ prodTransfId })),
    ]);
    this.quantities.load(orderLines, lines, ({ qty, deliyQty }) => quantity(qty - deliyQty));
    return success({ currProdTransf, prodTransfRmk, currProdTrans });
  }

  private async readDelivery(): Promise<ProdTransf> {
    const { prodTransfId } = this;
    const stored = await dataOf(this.prodTransfService.getProdTransfByAttr({ prodTransfId }));
    return { ...stored, transfDate: getDayFromDB(stored.transfDate) };
  }

  /** Stays open if a quantity wasn't stored as typed. */
  override async submitAndClose(): Promise<void> {
    if (await this.dialogs.wait(this.quantities.settle())) await super.submitAndClose();
  }

  protected async submit({ currProdTransf, prodTransfRmk }: Draft): Reply {
    const [delivery, memo] = await Promise.all([
      this.delivery.merge(currProdTransf),
      this.memo.merge(prodTransfRmk),
    ]);
    return this.prodTransfService.doneDOWithItms(this.headOf(delivery, memo));
  }

  protected override mayHaveChanged(): boolean {
    return false;
  }

  protected isDraft({ currProdTransf }: Draft): boolean {
    return currProdTransf.stat === StatusParam.PRODTRANSF_CREATE;
  }

  protected async delete(): Reply {
    const { quantities, record } = this;
    await quantities.settle();
    const head = this.headOf(record?.currProdTransf, record?.prodTransfRmk);
    return this.prodTransfService.cancelDOWithItms(head);
  }

  protected override async discard(): Promise<void> {
    if (!this.isNew) await this.dialogs.wait(this.quantities.restore());
    await super.discard();
  }

  private headOf(delivery?: ProdTransf, memo?: Rmk): Params {
    const prodTransf = { ...delivery, prodTransfId: this.prodTransfId };
    return {
      ...fields('prodTransf', prodTransf, [
        'prodTransfId',
        'transId',
        'custRef',
        'transfDate',
        'rmk',
      ]),
      'prodTransfRmk.rmk1': memo?.rmk1,
    };
  }
}
