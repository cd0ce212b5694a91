/*
 * Passes orders on to a supplier as purchases. The methods come in pairs, one for a sales order
 * and one for a distribute purchase that was received, and the pair must match the kind of the
 * order. A supplier can be named for a single order, but not for a list.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { Id, Ids } from '@app/core/util/fields';
import { asMessage, asText } from '@app/core/util/readers';
import { ProdTrans } from '../entity/prod-trans';

type Order = Partial<ProdTrans>;

/** Turns an order that the company received into a distribute purchase from its own supplier. */
@Injectable({ providedIn: 'root' })
export class OrderTransferService extends ActionService {
  transferSalesListToRelPurchase = (prodTransIdList: Ids) =>
    this.ask('trans/transferSalesListToRelPurchase.action', asMessage, { prodTransIdList });
  transferRelPurchaseListToRelPurchase = (prodTransIdList: Ids) =>
    this.ask('trans/transferRelPurchaseListToRelPurchase.action', asMessage, { prodTransIdList });

  /**
   * The supplier becomes frId of the new purchase, because an order runs from seller to buyer:
   * order 12 and supplier 7 post prodTrans.prodTransId 12 and relPurchase.frId 7.
   */
  transferSalesToRelPurchase = ({ prodTransId }: Order, supplier: Id) =>
    this.ask('trans/transferSalesToRelPurchase.action', asMessage, {
      'prodTrans.prodTransId': prodTransId,
      'relPurchase.frId': supplier,
    });

  transferRelPurchaseToRelPurchase = ({ prodTransId }: Order, supplier: Id) =>
    this.ask('trans/transferRelPurchaseToRelPurchase.action', asMessage, {
      'prodTrans.prodTransId': prodTransId,
      'relPurchase.frId': supplier,
    });

  /**
   * The reply is read as text, not as an order or a company.
   */
  checkAndGetSalesSameRelSupplier = ({ prodTransId }: Order) =>
    this.ask('trans/checkAndGetSalesSameRelSupplier.action', asText, {
      'prodTrans.prodTransId': prodTransId,
    });

  checkAndGetRelPurchaseSameRelSupplier = ({ prodTransId }: Order) =>
    this.ask('trans/checkAndGetRelPurchaseSameRelSupplier.action', asText, {
      'prodTrans.prodTransId': prodTransId,
    });
}
