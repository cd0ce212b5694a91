/*
 * Creates, finds, lists and marks the transactions that top up the wallet. They are ordinary
 * `MnyTrans` records, and the list reuses the criteria of the money transactions, so a change to
 * `MNY_TRANS_QUERY` reaches this list too.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { MnyTrans } from '../entity/mny-trans';
import { MNY_TRANS_QUERY } from './mny-trans-service';

/** Top-ups of the wallet: money from the company to the provider of the system. */
@Injectable({ providedIn: 'root' })
export class TopUpService extends ActionService {
  /**
   * Only the two parties and the amount are sent; anything else that is set on `mnyTrans` is
   * dropped.
   */
  createTopUpMnyTrans = (mnyTrans: MnyTrans) =>
    this.ask(
      'mny/createTopUpMnyTrans.action',
      asRecord(MnyTrans),
      fields('mnyTrans', mnyTrans, ['frId', 'toId', 'mny']),
    );

  /**
   * Finds one record by its id, its parties or both, as far as they are set.
   */
  getTopUpMnyTransByAttr = (mnyTrans: MnyTrans) =>
    this.ask(
      'mny/getTopUpMnyTransByAttr.action',
      asRecord(MnyTrans),
      fields('mnyTrans', mnyTrans, ['mnyTransId', 'frId', 'toId']),
    );

  getTopUpMnyTransList = (mnyTrans: MnyTrans) =>
    this.ask(
      'mny/getTopUpMnyTransList.action',
      asList(MnyTrans),
      fields('mnyTrans', mnyTrans, MNY_TRANS_QUERY),
    );

  /**
   * Sends nothing but ids, so an amount cannot be corrected along with the status.
   */
  updateTopUpMnyTransListAsPaid = (mnyTransIdList: Ids) =>
    this.ask('mny/updateTopUpMnyTransListAsPaid.action', asMessage, { mnyTransIdList });
  updateTopUpMnyTransListAsNotPaid = (mnyTransIdList: Ids) =>
    this.ask('mny/updateTopUpMnyTransListAsNotPaid.action', asMessage, { mnyTransIdList });
  deleteTopUpMnyTransList = (mnyTransIdList: Ids) =>
    this.ask('mny/deleteTopUpMnyTransList.action', asMessage, { mnyTransIdList });
}
