/*
 * Creates, lists, registers and deletes `ProdCode` records through server actions. Codes are
 * created from an `Invt` or one `InvtItm`, of which only the id is sent, so the server works from
 * its own copy of the record. Registering accepts either ids or the codes as text.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage } from '@app/core/util/readers';
import { Invt } from '@app/wms/entity/invt';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { ProdCode } from '../entity/prod-code';
import { ProdCodeLog } from '../entity/prod-code-log';

/** Product IDs: codes of which each stands for one piece. */
@Injectable({ providedIn: 'root' })
export class ProdCodeService extends ActionService {
  createProdCodeListByInvtItm = (invtItm: InvtItm) =>
    this.ask(
      'prod/createProdCodeListByInvtItm.action',
      asMessage,
      fields('invtItm', invtItm, ['invtItmId']),
    );

  /**
   * Other edits made to `invt` on the client are not sent along.
   */
  createProdCodeListByInvt = (invt: Invt) =>
    this.ask('prod/createProdCodeListByInvt.action', asMessage, fields('invt', invt, ['invtId']));

  getProdCodeList = (prodCode: Partial<ProdCode>) =>
    this.ask(
      'prod/getProdCodeList.action',
      asList(ProdCode),
      fields('prodCode', prodCode, ['prodCodeId', 'code', 'owner', ...PAGING]),
    );

  /**
   * Sends no paging fields, unlike `getProdCodeList`.
   */
  getProdCodeListByInvt = (invt: Partial<Invt>) =>
    this.ask(
      'prod/getProdCodeListByInvt.action',
      asList(ProdCode),
      fields('invt', invt, ['invtId']),
    );

  registerProdCodeListById = (prodCodeIdList: Ids) =>
    this.ask('prod/registerProdCodeListById.action', asMessage, { prodCodeIdList });
  /**
   * The codes come as one string and are passed on unsplit, so the caller must already have joined
   * them in the form that the action reads.
   */
  registerProdCodeListByCode = (prodCodeCodeList: string) =>
    this.ask('prod/registerProdCodeListByCode.action', asMessage, { prodCodeCodeList });

  /**
   * Merges two kinds of key into one request: the bare `prodCodeCodeList`, and `prodCodeLog.text1`
   * and `prodCodeLog.text2` from `log`. The prefix keeps the spread from overwriting the list.
   */
  registerProdCodeListWithProdCodeLogAttr = (prodCodeCodeList: string, log: ProdCodeLog) =>
    this.ask('prod/registerProdCodeListWithProdCodeLogAttr.action', asMessage, {
      prodCodeCodeList,
      ...fields('prodCodeLog', log, ['text1', 'text2']),
    });

  deleteProdCodeList = (prodCodeIdList: Ids) =>
    this.ask('prod/deleteProdCodeListByStat.action', asMessage, { prodCodeIdList });
}
