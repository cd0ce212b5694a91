import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asOutcome, asRecord } from '@app/core/util/readers';
import { Inv } from '../entity/inv';
import { MnyTrans } from '../entity/mny-trans';
import { MnyTransDet } from '../entity/mny-trans-det';
import { MnyTransOther } from '../entity/mny-trans-other';

const QUERY_FIELDS = [
  'ref',
  'custRef',
  'frId',
  'toId',
  'type',
  'transType',
  'stat',
  'bankStat',
  'keywords',
  'frDate',
  'toDate',
] satisfies (keyof MnyTrans)[];
const LINE_CRITERIA = [
  'mnyTransId',
  'mnyTransRef',
  'mnyTransCustRef',
  'invId',
  'invRef',
] satisfies (keyof MnyTransDet)[];

/** What a list of money transactions is asked for by. */
export const MNY_TRANS_QUERY = [...QUERY_FIELDS, ...PAGING];

/** Payments and receipts, other income and other expense. */
@Injectable({ providedIn: 'root' })
export class MnyTransService {
  private readonly _requestService = inject(RequestService);

  /** A new payment to a company. */
  gotoMnyTransPayment(toId: Id): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoMnyTransPayment.action',
      params: { 'mnyTrans.toId': toId },
      read: asRecord(MnyTrans),
    });
  }

  /** A new receipt from a company. */
  gotoMnyTransReceiving(frId: Id): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoMnyTransReceiving.action',
      params: { 'mnyTrans.frId': frId },
      read: asRecord(MnyTrans),
    });
  }

  /** A new payment; whom it goes to is chosen later. */
  gotoMnyTransPaymentWithoutPayee(): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoMnyTransPaymentWithoutPayee.action',
      read: asRecord(MnyTrans),
    });
  }

  /** A new receipt; who pays is chosen later. */
  gotoMnyTransReceivingWithoutPayer(): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoMnyTransReceivingWithoutPayer.action',
      read: asRecord(MnyTrans),
    });
  }

  /** A payment or receipt, for its form. */
  getMnyTransEntToEntById(mnyTransId: Id): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getMnyTransEntToEntById.action',
      params: { mnyTransId },
      read: asRecord(MnyTrans),
    });
  }

  getMnyTransById(mnyTransId: Id): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getMnyTransById.action',
      params: { mnyTransId },
      read: asRecord(MnyTrans),
    });
  }

  searchMnyTransList(mnyTrans: MnyTrans): Reply<MnyTrans[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getMnyTransList.action',
      params: fields('mnyTrans', mnyTrans, MNY_TRANS_QUERY),
      read: asList(MnyTrans),
    });
  }

  getMnyTransList(mnyTrans: MnyTrans): Reply<MnyTrans[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getMnyTransList.action',
      params: fields('mnyTrans', mnyTrans, ['mnyTransId', ...MNY_TRANS_QUERY]),
      read: asList(MnyTrans),
    });
  }

  gotoEditMnyTransPayment(mnyTransId: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoEditMnyTransPayment.action',
      params: { 'mnyTrans.mnyTransId': mnyTransId },
      read: asOutcome,
    });
  }

  gotoEditPaymentReceiving(mnyTransId: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/gotoEditPaymentReceiving.action',
      params: { 'mnyTrans.mnyTransId': mnyTransId },
      read: asOutcome,
    });
  }

  savePaymentAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/savePaymentAllData.action',
      params,
      read: asMessage,
    });
  }

  /** Submits a payment or receipt, which settles its invoices in full. */
  donePaymentAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/donePaymentAllData.action',
      params,
      read: asMessage,
    });
  }

  cancelPaymentAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/cancelPaymentAllData.action',
      params,
      read: asMessage,
    });
  }

  cancelMnyTransList(mnyTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/cancelMnyTransList.action',
      params: { mnyTransIdList },
      read: asMessage,
    });
  }

  deleteMnyTransList(mnyTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteMnyTransListByStat.action',
      params: { mnyTransIdList },
      read: asMessage,
    });
  }

  /** Pays or receives one invoice, in full or in part. */
  payInvByMnyTrans(mnyTrans: MnyTrans, { invId }: Inv): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/payInvByMnyTrans.action',
      params: {
        ...fields('mnyTrans', mnyTrans, [
          'stmtId',
          'mny',
          'payType',
          'transDate',
          'val1',
          'val2',
          'rmk',
        ]),
        'inv.invId': invId,
      },
      read: asMessage,
    });
  }

  getMnyTransDetListWithInv(line: MnyTransDet): Reply<MnyTransDet[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getMnyTransDetListWithInv.action',
      params: fields('mnyTransDet', line, [...LINE_CRITERIA, ...PAGING]),
      read: asList(MnyTransDet),
    });
  }

  // Other income and other expense

  getMnyTransDetList(line: MnyTransDet): Reply<MnyTransDet[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getMnyTransDetList.action',
      params: fields('mnyTransDet', line, [...LINE_CRITERIA, 'type', ...PAGING]),
      read: asList(MnyTransDet),
    });
  }

  getOtherExpenseMnyTransList(mnyTrans: MnyTrans): Reply<MnyTransOther[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getOtherExpenseMnyTransList.action',
      params: fields('mnyTrans', mnyTrans, ['mnyTransId', ...MNY_TRANS_QUERY]),
      read: asList(MnyTransOther),
    });
  }

  getOtherExpenseMnyTransListCount(mnyTrans: MnyTrans): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getOtherExpenseMnyTransListCount.action',
      params: fields('mnyTrans', mnyTrans, ['mnyTransId', ...QUERY_FIELDS]),
      read: asNumber,
    });
  }

  createDefaultOtherExpenseMnyTrans(params: Params): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/createDefaultOtherExpenseMnyTrans.action',
      params,
      read: asRecord(MnyTrans),
    });
  }

  saveOtherExpenseAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/saveOtherExpenseAllData.action',
      params,
      read: asMessage,
    });
  }

  doneOtherExpenseAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/doneOtherExpenseAllData.action',
      params,
      read: asMessage,
    });
  }

  cancelOtherExpenseAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/cancelOtherExpenseAllData.action',
      params,
      read: asMessage,
    });
  }

  cancelOtherExpenseMnyTransList(mnyTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/cancelOtherExpenseMnyTransList.action',
      params: { mnyTransIdList },
      read: asMessage,
    });
  }

  deleteOtherExpenseMnyTransList(mnyTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteOtherExpenseMnyTransListByStat.action',
      params: { mnyTransIdList },
      read: asMessage,
    });
  }

  getOtherIncomeMnyTransList(mnyTrans: MnyTrans): Reply<MnyTransOther[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getOtherIncomeMnyTransList.action',
      params: fields('mnyTrans', mnyTrans, ['mnyTransId', ...MNY_TRANS_QUERY]),
      read: asList(MnyTransOther),
    });
  }

  getOtherIncomeMnyTransListCount(mnyTrans: MnyTrans): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getOtherIncomeMnyTransListCount.action',
      params: fields('mnyTrans', mnyTrans, ['mnyTransId', ...QUERY_FIELDS]),
      read: asNumber,
    });
  }

  createDefaultOtherIncomeMnyTrans(params: Params): Reply<MnyTrans> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/createDefaultOtherIncomeMnyTrans.action',
      params,
      read: asRecord(MnyTrans),
    });
  }

  saveOtherIncomeAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/saveOtherIncomeAllData.action',
      params,
      read: asMessage,
    });
  }

  doneOtherIncomeAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/doneOtherIncomeAllData.action',
      params,
      read: asMessage,
    });
  }

  cancelOtherIncomeAllData(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/cancelOtherIncomeAllData.action',
      params,
      read: asMessage,
    });
  }

  cancelOtherIncomeMnyTransList(mnyTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/cancelOtherIncomeMnyTransList.action',
      params: { mnyTransIdList },
      read: asMessage,
    });
  }

  deleteOtherIncomeMnyTransList(mnyTransIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/deleteOtherIncomeMnyTransListByStat.action',
      params: { mnyTransIdList },
      read: asMessage,
    });
  }
}
