import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ORDER_HEAD_FIELDS, SALE_QUERY_FIELDS } from '@app/oms/service/prod-trans-service';

/** The sales that the server makes of closed service orders. */
@Injectable({ providedIn: 'root' })
export class RentalSalesService {
  private readonly _requestService = inject(RequestService);

  getRentalServiceSalesList(prodTrans: ProdTrans): Reply<ProdTrans[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalServiceSalesList.action',
      params: fields('prodTrans', prodTrans, [...SALE_QUERY_FIELDS, ...PERIOD_AND_PAGING]),
      read: asList(ProdTrans),
    });
  }

  getRentalSalesByAttr(prodTrans: ProdTrans): Reply<ProdTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalSalesByAttr.action',
      params: fields('prodTrans', prodTrans, SALE_QUERY_FIELDS),
      read: asRecord(ProdTrans),
    });
  }

  confirmRentalSalesList(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/confirmRentalSalesList.action',
      params: { prodTransIdList },
      read: asMessage,
    });
  }

  cancelRentalSalesList(prodTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/cancelRentalSalesList.action',
      params: { prodTransIdList },
      read: asMessage,
    });
  }

  doneRentalSalesAllData(prodTrans: ProdTrans): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/doneRentalSalesAllData.action',
      params: fields('prodTrans', prodTrans, ORDER_HEAD_FIELDS),
      read: asMessage,
    });
  }

  cancelRentalSalesAllData(prodTrans: ProdTrans): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/cancelRentalSalesAllData.action',
      params: fields('prodTrans', prodTrans, ORDER_HEAD_FIELDS),
      read: asMessage,
    });
  }
}
