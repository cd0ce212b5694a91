import { inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import {
  isProdTransCancelable,
  isProdTransDeleteable,
  isProdTransEditable,
  isProdTransTransferable,
} from '@app/core/entity/status-rules';
import { ShareDataService } from '@app/core/service/share-data-service';
import { isRelPurchaseTrans, isSalesTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { OrderTransferService } from '@app/oms/service/order-transfer-service';
import { OrderSide, sideOf } from './order-sides';

/** What the user's company can do with an order, for the lists and the detail. */
@Injectable({ providedIn: 'root' })
export class OrderActions {
  private readonly orderTransferService = inject(OrderTransferService);
  private readonly funcService = inject(FuncService);
  private readonly shareDataService = inject(ShareDataService);

  /** A distributor's purchase from this company is worded as a sale. */
  sideOf(order: ProdTrans): OrderSide {
    const side = sideOf(order);
    const isSold = side.kind === 'purchase' && order.frId === this.company;
    return isSold ? { ...side, kind: 'sales', money: 'receipt' } : side;
  }

  isPurchase(order: ProdTrans): boolean {
    return this.sideOf(order).kind === 'purchase';
  }

  /** The other company's name. */
  partnerName(order: ProdTrans): string {
    const { frName = '', toName = '' } = order;
    return this.isPurchase(order) ? frName : toName;
  }

  isEditable(order: ProdTrans): boolean {
    return this.isOwn(order) && !!sideOf(order).editor && isProdTransEditable(order);
  }

  isCancelable(order: ProdTrans): boolean {
    return this.isOwn(order) && isProdTransCancelable(order);
  }

  isDeleteable(order: ProdTrans): boolean {
    return this.isOwn(order) && isProdTransDeleteable(order);
  }

  /** Whether the company can have its own supplier fulfil what was ordered from it. */
  isTransferable(order: ProdTrans): boolean {
    if (order.frId !== this.company || !isProdTransTransferable(order)) return false;
    const { ORD_REL_PURCHASE_TRANSFER, ORD_SALES_TRANSFER_AS_REL_PURCHASE } = FuncParam;
    const isSale = isSalesTrans(order.transType);
    if (!isSale && !isRelPurchaseTrans(order.transType)) return false;
    return this.funcService.checkCurrWebSiteFuncByVal(
      isSale ? ORD_SALES_TRANSFER_AS_REL_PURCHASE : ORD_REL_PURCHASE_TRANSFER,
    );
  }

  transfer({ prodTransId, transType }: ProdTrans): Reply {
    return isRelPurchaseTrans(transType)
      ? this.orderTransferService.transferRelPurchaseListToRelPurchase(prodTransId)
      : this.orderTransferService.transferSalesListToRelPurchase(prodTransId);
  }

  /** Orders of related companies can be read, but not changed. */
  private isOwn({ owner }: ProdTrans): boolean {
    return owner === this.company;
  }

  private get company(): number {
    return this.shareDataService.userSession.owner;
  }
}
