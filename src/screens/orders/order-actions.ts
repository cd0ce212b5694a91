/*
 * Decides how an order is worded and which actions the user gets, from its kind, its companies,
 * its status and the user's rights. The sideOf method adjusts the imported sideOf to the current
 * company's point of view, and isPurchase and partnerName build on it. The changing actions pass
 * through mayChange before their status rule, while a transfer has conditions of its own. Company
 * and rights are looked up at each call, so no result is kept here.
 */
import { inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { byCode } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import {
  isProdTransCancelable,
  isProdTransDeleteable,
  isProdTransEditable,
  isProdTransTransferable,
} from '@app/core/entity/status-rules';
import { ShareDataService } from '@app/core/service/share-data-service';
import { isCounterTrans, isRelPurchaseTrans, isSalesTrans } from '@app/erp/entity/type-labels';
import { ORDER_RIGHTS } from '@app/oms/entity/order-rights';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { OrderTransferService } from '@app/oms/service/order-transfer-service';
import { OrderSide, sideOf } from './order-sides';

/** What the user can do with an order, for the lists and the detail. */
@Injectable({ providedIn: 'root' })
export class OrderActions {
  private readonly orderTransferService = inject(OrderTransferService);
  private readonly funcService = inject(FuncService);
  private readonly shareDataService = inject(ShareDataService);

  /** A distributor's purchase from this company is worded as a sale. */
  sideOf(order: ProdTrans): OrderSide {
    const side = sideOf(order);
    const isSold = side.kind === 'purchase' && order.frId === this.company;
    // The spread leaves the shared entry of the sides table untouched. Title and editor stay those
    // of the purchase; only kind and money change.
    return isSold ? { ...side, kind: 'sales', money: 'receipt' } : side;
  }

  isPurchase(order: ProdTrans): boolean {
    return this.sideOf(order).kind === 'purchase';
  }

  /** The other company's name. */
  partnerName(order: ProdTrans): string {
    // The defaults replace only undefined; a null name would be returned as null.
    const { frName = '', toName = '' } = order;
    return this.isPurchase(order) ? frName : toName;
  }

  isEditable(order: ProdTrans): boolean {
    return this.mayChange(order) && !!sideOf(order).editor && isProdTransEditable(order);
  }

  isCancelable(order: ProdTrans): boolean {
    return this.mayChange(order) && isProdTransCancelable(order);
  }

  isDeleteable(order: ProdTrans): boolean {
    return this.mayChange(order) && isProdTransDeleteable(order);
  }

  /** Whether the user can have the company's own supplier fulfil what was ordered from it. */
  isTransferable(order: ProdTrans): boolean {
    // A distributor purchase and a sale need different rights. Counter sales and other kinds end
    // up false.
    const hasRight = isRelPurchaseTrans(order.transType)
      ? this.f_purchase_transfer
      : isSalesTrans(order.transType) &&
        !isCounterTrans(order.transType) &&
        this.f_sales_transfer_rel_purchase;
    const mayBuy = this.userHas(FuncParam.ORD_REL_PURCHASE);
    // The company must be the supplier, but need not be the owner as in mayChange, so an order
    // owned by another company can qualify.
    return hasRight && mayBuy && order.frId === this.company && isProdTransTransferable(order);
  }

  transfer({ prodTransId, transType }: ProdTrans): Reply {
    // Whatever is not a distributor purchase is sent as a sale, so isTransferable has to be
    // checked first.
    return isRelPurchaseTrans(transType)
      ? this.orderTransferService.transferRelPurchaseListToRelPurchase(prodTransId)
      : this.orderTransferService.transferSalesListToRelPurchase(prodTransId);
  }

  /** Orders of related companies can be read, but not changed. */
  private mayChange({ owner, transType }: ProdTrans): boolean {
    // A kind without a right in ORDER_RIGHTS is refused by userHas.
    return owner === this.company && this.userHas(byCode(ORDER_RIGHTS, transType));
  }

  private get f_sales_transfer_rel_purchase(): boolean {
    return this.userHas(FuncParam.ORD_SALES_TRANSFER_AS_REL_PURCHASE);
  }

  private get f_purchase_transfer(): boolean {
    return this.userHas(FuncParam.ORD_REL_PURCHASE_TRANSFER);
  }

  private userHas(right?: number): boolean {
    // A missing right counts as not granted, and the service is not asked.
    return !!right && this.funcService.checkCurrUserFuncByVal(right);
  }

  private get company(): number {
    return this.shareDataService.userSession.owner;
  }
}
