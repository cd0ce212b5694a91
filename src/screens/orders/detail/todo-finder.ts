import { inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { cents } from '@app/core/entity/money';
import { Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { Id } from '@app/core/util/fields';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';

const { TRANS_PO, TRANS_CANCEL, TRANS_FINISH, TRANS_DELETE, MNY_FINISH } = StatusParam;
const isNeverInvoiced = oneOf(TRANS_PO, TRANS_CANCEL, TRANS_FINISH, TRANS_DELETE);

/** What the server reports as still to be done with a sale or a purchase. */
export interface Todos {
  /** The deliveries to invoice, where the company invoices by delivery. */
  pendingInvProdTransfList: ProdTransf[];
  /** The invoices to pay or to collect; absent if nothing is unpaid. */
  pendingPaidInvList?: Inv[];
  /** Whether some goods are on no delivery yet. */
  pendingNewDO: boolean;
  /** The deliveries whose goods have yet to move. */
  pendingDlvyProdTransfList: ProdTransf[];
}

/** Finds the open tasks of an order. The server refuses a question to say that there is none. */
@Injectable({ providedIn: 'root' })
export class TodoFinder {
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransfService = inject(ProdTransfService);
  private readonly invService = inject(InvService);
  private readonly funcService = inject(FuncService);

  /** The amount for which the order as a whole is still to be invoiced. */
  orderPendingInvMny({ stat, statMny, mnySale, mnyInv }: ProdTrans): number {
    const isOver = isNeverInvoiced(stat) || statMny === MNY_FINISH;
    return isOver || this.f_inv_by_do ? 0 : Math.max(0, cents(mnySale - mnyInv));
  }

  async initOrderTodo(transId: Id): Reply<Todos> {
    const [pendingInvProdTransfList, pendingPaidInvList, pendingNewDO, pendingDlvyProdTransfList] =
      await Promise.all([
        this.checkPendingInv(transId),
        this.checkPendingPaid(transId),
        this.checkProdTransNeedNewsDO(transId),
        this.checkPendingDlvyDO(transId),
      ]);
    return success({
      pendingInvProdTransfList,
      pendingPaidInvList,
      pendingNewDO,
      pendingDlvyProdTransfList,
    });
  }

  private async checkPendingInv(transId: Id): Promise<ProdTransf[]> {
    if (!this.f_inv_by_do) return [];
    return (await this.prodTransfService.getProdTransfListForProdTransInv(transId)).data ?? [];
  }

  private async checkPendingPaid(transId: Id): Promise<Inv[] | undefined> {
    const query = { ...new Inv(), transId };
    if (!(await this.invService.getInvAmtPendingPaidByAttr(query)).ok) return undefined;
    return (await this.invService.getInvListForPay(query)).data ?? [];
  }

  private async checkProdTransNeedNewsDO(transId: Id): Promise<boolean> {
    return (await this.prodTransService.checkProdTransNeedNewsDO(transId)).ok;
  }

  private async checkPendingDlvyDO(transId: Id): Promise<ProdTransf[]> {
    return (await this.prodTransfService.getProdTransfListForPendingDlvy(transId)).data ?? [];
  }

  private get f_inv_by_do(): boolean {
    return this.funcService.checkCurrWebSiteFuncByVal(FuncParam.FINANCE_INV_BY_DO);
  }
}
