import { Component, inject } from '@angular/core';
import { dataOf, replaceRefusal, Reply, success } from '@app/core/entity/result';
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

const { PICKTRANS_CREATE, PICKTRANS_PICKED } = StatusParam;

interface Picking {
  currProdTransf: ProdTransf;
  /** The lines that are still to be picked, each with its rows of the pick order. */
  currProdTransfItmList: ProdTransfItm[];
  currPickTrans?: PickTrans;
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
  protected override isStored = false;

  protected async read(): Reply<Picking> {
    const { prodTransfId } = this;
    // Read again, it may have been finished meanwhile.
    const known = this.record?.currPickTrans?.pickTransId;
    const pickOrder = known
      ? { pickTransId: known }
      : { transId: prodTransfId, stat: PICKTRANS_CREATE };
    const [currProdTransf, lines, currPickTrans] = await Promise.all([
      dataOf(this.prodTransfService.getProdTransfByAttr({ prodTransfId })),
      dataOf(this.prodTransfItmService.getProdTransfItmListWithExpireDate({ prodTransfId })),
      this.findPickTrans(pickOrder),
    ]);
    const pickTransId = currPickTrans?.pickTransId;
    const rows = pickTransId
      ? await dataOf(this.pickingService.getPickTransItmList({ pickTransId }))
      : [];
    const currProdTransfItmList = pendingLines(lines).map((line) => ({
      ...line,
      pickTransItmList: rows.filter(({ toId }) => toId === line.prodTransfItmId),
    }));
    return success({ currProdTransf, currProdTransfItmList, currPickTrans });
  }

  /** Whoever else has finished the pick order has done what was to be done. */
  protected async write({ currPickTrans }: Picking): Reply {
    const present = await this.lookAgain(currPickTrans);
    if (present?.stat === PICKTRANS_CREATE) {
      return this.pickingService.donePickTransList(present.pickTransId);
    }
    if (present?.stat === PICKTRANS_PICKED) return success(true);
    void this.dialogs.alert('This has been changed in the meantime');
    return success(true);
  }

  /**
   * Withdraws the pick order, but never what somebody else has finished. The screen stays open if the
   * server refuses.
   */
  protected override async undo(): Promise<void> {
    const present = await this.lookAgain(this.record?.currPickTrans);
    if (present?.stat !== PICKTRANS_CREATE) return;
    await dataOf(this.pickingService.disablePickTransList(present.pickTransId));
  }

  /** Back withdraws the pick order as "Cancel" does, so it asks first too. */
  protected override hasInput(): boolean {
    return !!this.record;
  }

  private async lookAgain(pickTrans?: PickTrans): Promise<PickTrans | undefined> {
    return pickTrans && this.findPickTrans({ pickTransId: pickTrans.pickTransId });
  }

  private findPickTrans(query: Partial<PickTrans>): Promise<PickTrans | undefined> {
    const reply = this.pickingService.getPickTransByAttr(query);
    return dataOf(reply.then((result) => replaceRefusal(result, undefined)));
  }
}
