import { inject, Injectable } from '@angular/core';
import { byCode, Code } from '@app/core/entity/code';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, PAGING } from '@app/core/util/fields';
import { asList, asOptional, asOutcome, asRecord } from '@app/core/util/readers';
import { Rel } from '../entity/rel';

const QUERY_FIELDS = ['relId', 'frId', 'toId', 'cust', 'supplier', 'stat'] satisfies (keyof Rel)[];

/**
 * The company's totals with its customers and suppliers. The "RelCom" operations cover its
 * distributors and the provider of its site.
 */
@Injectable({ providedIn: 'root' })
export class RelService {
  // The filters of a list of relations
  static readonly REL_PENDING_INV = 1;
  static readonly REL_PENDING_PAYMENT = 2;
  static readonly REL_OVERDUE = 3;
  static readonly REL_LATEST_MON_PURCHASE = 4;
  static readonly REL_LATEST_MON_QUOTATION = 5;
  static readonly REL_LATEST_MON_PAID = 6;

  private readonly _requestService = inject(RequestService);

  getRelByAttr(rel: Partial<Rel>): Reply<Rel | null> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getRelByAttr.action',
      params: fields('rel', rel, QUERY_FIELDS),
      read: asOptional(Rel),
    });
  }

  getRelList(rel: Partial<Rel>): Reply<Rel[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getRelList.action',
      params: fields('rel', rel, [...QUERY_FIELDS, ...PAGING]),
      read: asList(Rel),
    });
  }

  /** All relations, or those that a `REL_` code names. */
  getRelListByActionType(rel: Partial<Rel>, action: Code): Reply<Rel[]> {
    return this.search(byCode(REL_LISTS, action) ?? 'mny/getRelList.action', rel);
  }

  getRelListTotal(rel: Partial<Rel>): Reply<Rel> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getRelListTotal.action',
      params: fields('rel', rel, QUERY_FIELDS),
      read: asRecord(Rel),
    });
  }

  checkRelDataListByAttr(rel: Partial<Rel>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rel/checkRelDataListByAttr.action',
      params: fields('rel', rel, ['frId', 'toId', 'cust', 'supplier']),
      read: asOutcome,
    });
  }

  getRelComByAttr(rel: Partial<Rel>): Reply<Rel> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getRelComByAttr.action',
      params: fields('rel', rel, QUERY_FIELDS),
      read: asRecord(Rel),
    });
  }

  /** Makes the server recompute the totals between two companies. */
  saveAndUpdateRelComData(rel: Partial<Rel>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'mny/saveAndUpdateRelComData.action',
      params: fields('rel', rel, ['frId', 'toId']),
      read: asOutcome,
    });
  }

  getRelComList(rel: Partial<Rel>): Reply<Rel[]> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getRelComList.action',
      params: fields('rel', rel, [...QUERY_FIELDS, ...PAGING]),
      read: asList(Rel),
    });
  }

  getRelComListByActionType(rel: Partial<Rel>, action: Code): Reply<Rel[]> {
    return this.search(byCode(REL_COM_LISTS, action) ?? 'mny/getRelComList.action', rel);
  }

  getRelComListTotal(rel: Partial<Rel>): Reply<Rel> {
    return this._requestService.requestByPostWithToken({
      url: 'mny/getRelComListTotal.action',
      params: fields('rel', rel, QUERY_FIELDS),
      read: asRecord(Rel),
    });
  }

  checkRelComDataListByAttr(rel: Partial<Rel>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rel/checkRelComDataListByAttr.action',
      params: fields('rel', rel, ['frId', 'toId', 'cust', 'supplier']),
      read: asOutcome,
    });
  }

  /** Unlike the plain lists, these find a company by a part of its name. */
  private search(url: string, rel: Partial<Rel>): Reply<Rel[]> {
    return this._requestService.requestByPostWithToken({
      url,
      params: fields('rel', rel, [
        'relId',
        'frId',
        'frName',
        'toId',
        'toName',
        'cust',
        'supplier',
        'stat',
        ...PAGING,
      ]),
      read: asList(Rel),
    });
  }
}

const REL_LISTS: Record<number, string | undefined> = {
  [RelService.REL_PENDING_INV]: 'mny/getRelListForPendingInv.action',
  [RelService.REL_PENDING_PAYMENT]: 'mny/getRelListForPendingPaid.action',
  [RelService.REL_OVERDUE]: 'mny/getRelListForOverdue.action',
  [RelService.REL_LATEST_MON_PURCHASE]: 'mny/getRelListForPurchase.action',
  [RelService.REL_LATEST_MON_QUOTATION]: 'mny/getRelListForLatestMonQuotation.action',
  [RelService.REL_LATEST_MON_PAID]: 'mny/getRelListForLatestMonPaid.action',
};

const REL_COM_LISTS: Record<number, string | undefined> = {
  [RelService.REL_PENDING_INV]: 'mny/getRelComListForPendingInv.action',
  [RelService.REL_PENDING_PAYMENT]: 'mny/getRelComListForPendingPaid.action',
  [RelService.REL_OVERDUE]: 'mny/getRelComListForOverdue.action',
  [RelService.REL_LATEST_MON_PURCHASE]: 'mny/getRelComListForPurchase.action',
  [RelService.REL_LATEST_MON_QUOTATION]: 'mny/getRelComListForLatestMonQuotation.action',
  [RelService.REL_LATEST_MON_PAID]: 'mny/getRelComListForLatestMonPaid.action',
};
