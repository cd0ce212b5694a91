import { Injectable } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asMessage, asOptional, asOutcome, asText } from '@app/core/util/readers';
import { ProdTransf } from '../entity/prod-transf';
import { ProdTransfItm } from '../entity/prod-transf-itm';

/** The receiving order of a goods receipt, on which what has arrived is gathered. */
@Injectable({ providedIn: 'root' })
export class ReceivingService extends ActionService {
  /** The next free batch number. */
  getAutoBatchNumber = () =>
    this.ask('system/getCustSeqValByName.action', asText, {
      'custSeq.name': TypeParam.CUSTSEQ_BATCH_NUMBER,
    });

  /** The first line makes the receiving order. */
  createReceivingItm = ({ prodTransfId, owner }: ProdTransf, prodTransfItm: ProdTransfItm) =>
    this.ask('transf/createReceivingItm.action', asOutcome, {
      'prodTransf.prodTransfId': prodTransfId,
      ...fields('prodTransfItm', prodTransfItm, ['prodTransfItmId', 'qty', 'batchRef', 'date1']),
      'receivingTransf.owner': owner,
    });

  /** While there is none, the server may also answer a record without an id. */
  getReceivingTransfByTransf = ({ prodTransfId, owner }: ProdTransf) =>
    this.ask('transf/getReceivingTransfByTransf.action', asOptional(ProdTransf), {
      'prodTransf.prodTransfId': prodTransfId,
      'receivingTransf.owner': owner,
    });

  deleteROItmList = (prodTransfItmIdList: Ids) =>
    this.ask('transf/deleteReceivingProdTransfItmList.action', asMessage, { prodTransfItmIdList });

  /** Finishes a receiving order, which puts its goods in stock. */
  receivingProdTransf = (prodTransfId: Id) =>
    this.ask('transf/receivingProdTransf.action', asOutcome, {
      'receivingTransf.prodTransfId': prodTransfId,
    });

  cancelReceivingTransfList = (prodTransfIdList: Ids) =>
    this.ask('transf/cancelProdTransfList.action', asMessage, { prodTransfIdList });
  deleteReceivingTransfList = (prodTransfIdList: Ids) =>
    this.ask('transf/deleteProdTransfListByStat.action', asMessage, { prodTransfIdList });
}
