import { inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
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
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { OrderSide, sideOf } from './order-sides';

const isDraft = oneOf(StatusParam.TRANS_PO);
const isApproved = oneOf(StatusParam.COMMON_ACTIVE);

/** The actions on an order and their conditions, for the list and the detail. */
@Injectable({ providedIn: 'root' })
export class OrderActions {
  private readonly prodTransService = inject(ProdTransService);
  private readonly orderTransferService = inject(OrderTransferService);
  private readonly funcService = inject(FuncService);
  private readonly shareDataService = inject(ShareDataService);

  /** A distributor's purchase from this company counts as a sale. */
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

  /** Submitted, and approved where that is needed. */
  isSent({ stat, statAudit }: ProdTrans): boolean {
    return !isDraft(stat) && (!statAudit || isApproved(statAudit));
  }

  isEditable(order: ProdTrans): boolean {
    return this.isOwn(order) && isProdTransEditable(order);
  }

  isCancelable(order: ProdTrans): boolean {
    return this.isOwn(order) && isProdTransCancelable(order);
  }

  isDeleteable(order: ProdTrans): boolean {
    return this.isOwn(order) && isProdTransDeleteable(order);
  }

  /** Whether the user can have the company's own supplier fulfil what was ordered from it. */
  isTransferable(order: ProdTrans): boolean {
    if (order.frId !== this.company || !isProdTransTransferable(order)) return false;
    const { ORD_REL_PURCHASE_TRANSFER, ORD_SALES_TRANSFER_AS_REL_PURCHASE } = FuncParam;
    const isSale = isSalesTrans(order.transType);
    if (!isSale && !isRelPurchaseTrans(order.transType)) return false;
    return this.funcService.checkCurrUserFuncByVal(
      isSale ? ORD_SALES_TRANSFER_AS_REL_PURCHASE : ORD_REL_PURCHASE_TRANSFER,
    );
  }

  /** Whether the user can make a sale of a quotation. */
  isSaleable(order: ProdTrans): boolean {
    const isQuotation = this.sideOf(order).kind === 'quotation';
    const maySell = this.funcService.checkCurrUserFuncByVal(FuncParam.SALE);
    return isQuotation && maySell && this.isOwn(order) && isProdTransTransferable(order);
  }

  cancel({ prodTransId }: ProdTrans): Reply {
    return this.prodTransService.cancelProdTransList(prodTransId);
  }

  delete({ prodTransId }: ProdTrans): Reply {
    return this.prodTransService.deleteProdTransListByStat(prodTransId);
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
