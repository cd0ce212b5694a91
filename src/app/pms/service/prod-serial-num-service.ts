/*
 * Creates, lists, registers and deletes serial numbers through server actions. Creation starts
 * from an `Invt` or `InvtItm` and sends just its id. Registration comes in several forms: by ids,
 * by codes in one string, by codes with log texts, or with parameters that the caller has fully
 * built. Apart from the lists, the replies are read as messages.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, Params } from '@app/core/util/fields';
import { asMessage, asRawText } from '@app/core/util/readers';
import { Invt } from '@app/wms/entity/invt';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { ProdSerialNumLog } from '../entity/prod-serial-num-log';

/** The client has no record for a serial number, so their lists are answered as the server's JSON. */
@Injectable({ providedIn: 'root' })
export class ProdSerialNumService extends ActionService {
  createProdSerialNumListByInvtItm = (invtItm: InvtItm) =>
    this.ask(
      'prod/createProdSerialNumListByInvtItm.action',
      asMessage,
      fields('invtItm', invtItm, ['invtItmId']),
    );

  createProdSerialNumListByInvt = (invt: Invt) =>
    this.ask(
      'prod/createProdSerialNumListByInvt.action',
      asMessage,
      fields('invt', invt, ['invtId']),
    );

  /**
   * The keys are written out because `serialNum` has to travel as `prodSerialNum.code`, while
   * `fields` names a key after its property. For example, `{ serialNum: 'A1' }` gives
   * `prodSerialNum.code` the value `A1` and leaves the id undefined.
   */
  getProdSerialNumList = (query: { prodSerialNumId?: number; serialNum?: string }) =>
    this.ask('prod/getProdSerialNumList.action', asRawText, {
      'prodSerialNum.prodSerialNumId': query.prodSerialNumId,
      'prodSerialNum.code': query.serialNum,
    });

  getProdSerialNumListByInvt = (invt: Invt) =>
    this.ask('prod/getProdSerialNumListByInvt.action', asRawText, fields('invt', invt, ['invtId']));
  registerProdSerialNumListById = (prodSerialNumIdList: Ids) =>
    this.ask('prod/registerProdSerialNumListById.action', asMessage, { prodSerialNumIdList });
  registerProdSerialNumListByCode = (prodSerialNumCodeList: string) =>
    this.ask('prod/registerProdSerialNumListByCode.action', asMessage, { prodSerialNumCodeList });
  /**
   * This and the next two methods add no prefix and check no names: a misspelt key in `params`
   * compiles and goes out as it is.
   */
  registerProdSerialNumForReceivingItm = (params: Params) =>
    this.ask('prod/registerProdSerialNumForReceivingItm.action', asMessage, params);
  registerProdSerialNumForInvtItm = (params: Params) =>
    this.ask('prod/registerProdSerialNumForInvtItm.action', asMessage, params);
  registerProdSerialNumForDeliveryOrder = (params: Params) =>
    this.ask('prod/registerProdSerialNumForDeliveryOrder.action', asMessage, params);

  /**
   * `log` only carries `text1` and `text2` here; its ids are dropped. The spread puts them beside
   * the code list as `prodSerialNumLog.text1` and `prodSerialNumLog.text2`.
   */
  registerProdSerialNumListWithProdSerialNumLogAttr = (
    prodSerialNumCodeList: string,
    log: ProdSerialNumLog,
  ) =>
    this.ask('prod/registerProdSerialNumListWithProdSerialNumLogAttr.action', asMessage, {
      prodSerialNumCodeList,
      ...fields('prodSerialNumLog', log, ['text1', 'text2']),
    });

  deleteProdSerialNumList = (prodSerialNumIdList: Ids) =>
    this.ask('prod/deleteProdSerialNumListByStat.action', asMessage, { prodSerialNumIdList });
}
