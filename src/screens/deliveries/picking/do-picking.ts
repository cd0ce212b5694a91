import { Component, inject } from '@angular/core';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { Id } from '@app/core/util/fields';
import { PickTrans } from '@app/wms/entity/pick-trans';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfItm } from '@app/wms/entity/prod-transf-itm';
import { PickingService } from '@app/wms/service/picking-service';
import { ProdTransfItmService } from '@app/wms/service/prod-transf-itm-service';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { SaveBar } from '@screens/shared/form/save-bar';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { pendingLines } from '../pending-lines';

interface Picking {
  currProdTransf: ProdTransf;
  /** The lines that are still to be picked, each with its rows of the pick order. */
  currProdTransfItmList: ProdTransfItm[];
  currPickTrans: PickTrans;
}

/** The pending pick order of a delivery order. It is left by finishing or by withdrawing it. */
@Component({
  selector: 'do-picking',
  templateUrl: './do-picking.html',
  imports: [DetailLine, SaveBar, kit],
})
export class DOPicking extends FormPage<Picking> {
  private readonly prodTransfService = inject(ProdTransfService);
  private readonly prodTransfItmService = inject(ProdTransfItmService);
  private readonly pickingService = inject(PickingService);

  prodTransfId: Needed<Id>;
  warehouseId?: number;

  protected async read(): Reply<Picking> {
    const { prodTransfId } = this;
    const pending = { transId: prodTransfId, stat: StatusParam.PICKTRANS_CREATE };
    const [currProdTransf, lines, currPickTrans] = await Promise.all([
      dataOf(this.prodTransfService.getProdTransfByAttr({ prodTransfId })),
      dataOf(this.prodTransfItmService.getProdTransfItmListWithExpireDate({ prodTransfId })),
      dataOf(this.pickingService.getPickTransByAttr(pending)),
    ]);
    const { pickTransId } = currPickTrans;
    const rows = await dataOf(this.pickingService.getPickTransItmList({ pickTransId }));
    const currProdTransfItmList = pendingLines(lines).map((line) => ({
      ...line,
      pickTransItmList: rows.filter(({ toId }) => toId === line.prodTransfItmId),
    }));
    return success({ currProdTransf, currProdTransfItmList, currPickTrans });
  }

  protected write({ currPickTrans }: Picking): Reply {
    return this.pickingService.donePickTransList(currPickTrans.pickTransId);
  }

  /** Back withdraws the pick order as "Cancel" does, so it asks first too. */
  protected override hasInput(): boolean {
    return !!this.record;
  }

  protected override async discard(): Promise<void> {
    const pickTransId = this.record?.currPickTrans.pickTransId;
    if (pickTransId && !(await this.run(this.pickingService.disablePickTransList(pickTransId))))
      return;
    await this.close();
  }
}
