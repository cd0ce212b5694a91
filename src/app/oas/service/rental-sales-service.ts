/*
 * Lists, looks up, confirms and cancels rental sales, which are read as the general `ProdTrans`
 * entity. The field lists come from the general sales service, so a change to them there also
 * changes what is sent here. Decisions come in two forms: on a list of ids, or on one sale with
 * its head fields.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ORDER_HEAD_FIELDS, SALE_QUERY_FIELDS } from '@app/oms/service/prod-trans-service';

/** The sales that the server makes of closed service orders. */
@Injectable({ providedIn: 'root' })
export class RentalSalesService extends ActionService {
  getRentalServiceSalesList = (prodTrans: ProdTrans) =>
    this.ask(
      'rental/getRentalServiceSalesList.action',
      asList(ProdTrans),
      fields('prodTrans', prodTrans, [...SALE_QUERY_FIELDS, ...PERIOD_AND_PAGING]),
    );

  /**
   * Uses the list's query fields without period and paging, since one record is expected.
   */
  getRentalSalesByAttr = (prodTrans: ProdTrans) =>
    this.ask(
      'rental/getRentalSalesByAttr.action',
      asRecord(ProdTrans),
      fields('prodTrans', prodTrans, SALE_QUERY_FIELDS),
    );

  confirmRentalSalesList = (prodTransIdList: Ids) =>
    this.ask('rental/confirmRentalSalesList.action', asMessage, { prodTransIdList });
  cancelRentalSalesList = (prodTransIdList: Ids) =>
    this.ask('rental/cancelRentalSalesList.action', asMessage, { prodTransIdList });

  /**
   * Only the fields in `ORDER_HEAD_FIELDS` are sent; other values on `prodTrans`, such as lines,
   * go out only if that list names them.
   */
  doneRentalSalesAllData = (prodTrans: ProdTrans) =>
    this.ask(
      'rental/doneRentalSalesAllData.action',
      asMessage,
      fields('prodTrans', prodTrans, ORDER_HEAD_FIELDS),
    );

  cancelRentalSalesAllData = (prodTrans: ProdTrans) =>
    this.ask(
      'rental/cancelRentalSalesAllData.action',
      asMessage,
      fields('prodTrans', prodTrans, ORDER_HEAD_FIELDS),
    );
}
