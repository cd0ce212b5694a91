/*
 * Reads and recomputes the totals between companies, in two parallel sets of operations, Rel and
 * RelCom, that share the Rel entity and the alias `rel`. The plain calls give `ask` a fixed action
 * and a fixed list of fields. The two ByActionType methods instead look up their URL by code in a
 * table at the end of the module, fall back to the plain list for a code without an entry, and go
 * on through `search`.
 */
import { Injectable } from '@angular/core';
import { byCode, Code } from '@app/core/entity/code';
import { ActionService } from '@app/core/service/action-service';
import { fields, PAGING } from '@app/core/util/fields';
import { asList, asOptional, asOutcome, asRecord } from '@app/core/util/readers';
import { Rel } from '../entity/rel';

/**
 * Leaves out `frName` and `toName`: the methods that use this list drop a name set in the filter,
 * while `search` sends it.
 */
const QUERY_FIELDS = ['relId', 'frId', 'toId', 'cust', 'supplier', 'stat'] satisfies (keyof Rel)[];

/**
 * The company's totals with its customers and suppliers. The "RelCom" operations cover its
 * distributors and the provider of its site.
 */
@Injectable({ providedIn: 'root' })
export class RelService extends ActionService {
  // The filters of a list of relations
  static readonly REL_PENDING_INV = 1;
  /**
   * These numbers are the keys of REL_LISTS and REL_COM_LISTS. A new one needs an entry in both,
   * or the lookup quietly gives the unfiltered list.
   */
  static readonly REL_PENDING_PAYMENT = 2;
  static readonly REL_OVERDUE = 3;
  static readonly REL_LATEST_MON_PURCHASE = 4;
  static readonly REL_LATEST_MON_QUOTATION = 5;
  static readonly REL_LATEST_MON_PAID = 6;

  getRelByAttr = (rel: Partial<Rel>) =>
    this.ask('mny/getRelByAttr.action', asOptional(Rel), fields('rel', rel, QUERY_FIELDS));

  getRelList = (rel: Partial<Rel>) =>
    this.ask(
      'mny/getRelList.action',
      asList(Rel),
      fields('rel', rel, [...QUERY_FIELDS, ...PAGING]),
    );

  /** All relations, or those that a `REL_` code names. */
  getRelListByActionType = (rel: Partial<Rel>, action: Code) =>
    this.search(byCode(REL_LISTS, action) ?? 'mny/getRelList.action', rel);
  /**
   * Takes the filters of getRelList without the paging, so the totals aren't tied to one page.
   */
  getRelListTotal = (rel: Partial<Rel>) =>
    this.ask('mny/getRelListTotal.action', asRecord(Rel), fields('rel', rel, QUERY_FIELDS));

  /**
   * `relId` and `stat` aren't sent, unlike in the queries above.
   */
  checkRelDataListByAttr = (rel: Partial<Rel>) =>
    this.ask(
      'rel/checkRelDataListByAttr.action',
      asOutcome,
      fields('rel', rel, ['frId', 'toId', 'cust', 'supplier']),
    );

  getRelComByAttr = (rel: Partial<Rel>) =>
    this.ask('mny/getRelComByAttr.action', asRecord(Rel), fields('rel', rel, QUERY_FIELDS));

  /** Makes the server recompute the totals between two companies. */
  saveAndUpdateRelComData = (rel: Partial<Rel>) =>
    this.ask('mny/saveAndUpdateRelComData.action', asOutcome, fields('rel', rel, ['frId', 'toId']));

  getRelComList = (rel: Partial<Rel>) =>
    this.ask(
      'mny/getRelComList.action',
      asList(Rel),
      fields('rel', rel, [...QUERY_FIELDS, ...PAGING]),
    );

  /**
   * Code 3 gives `mny/getRelComListForOverdue.action`; 7 or undefined finds no entry, and `??`
   * gives the plain RelCom list. `search` is initialised further down, which works because it is
   * read when the method is called, not when this property is set.
   */
  getRelComListByActionType = (rel: Partial<Rel>, action: Code) =>
    this.search(byCode(REL_COM_LISTS, action) ?? 'mny/getRelComList.action', rel);
  getRelComListTotal = (rel: Partial<Rel>) =>
    this.ask('mny/getRelComListTotal.action', asRecord(Rel), fields('rel', rel, QUERY_FIELDS));

  checkRelComDataListByAttr = (rel: Partial<Rel>) =>
    this.ask(
      'rel/checkRelComDataListByAttr.action',
      asOutcome,
      fields('rel', rel, ['frId', 'toId', 'cust', 'supplier']),
    );

  /** Unlike the plain lists, these find a company by a part of its name. */
  private search = (url: string, rel: Partial<Rel>) =>
    this.ask(
      url,
      asList(Rel),
      fields('rel', rel, [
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
    );
}

/**
 * Has to stand below the class: the computed keys read RelService's constants while the module
 * loads, and further up the class would not be initialised yet. The methods read the table when
 * called, by which time it exists. The URLs are spelled out because their endings don't always
 * follow the constants: REL_LATEST_MON_PURCHASE goes with `ForPurchase`.
 */
const REL_LISTS: Record<number, string | undefined> = {
  [RelService.REL_PENDING_INV]: 'mny/getRelListForPendingInv.action',
  [RelService.REL_PENDING_PAYMENT]: 'mny/getRelListForPendingPaid.action',
  [RelService.REL_OVERDUE]: 'mny/getRelListForOverdue.action',
  [RelService.REL_LATEST_MON_PURCHASE]: 'mny/getRelListForPurchase.action',
  [RelService.REL_LATEST_MON_QUOTATION]: 'mny/getRelListForLatestMonQuotation.action',
  [RelService.REL_LATEST_MON_PAID]: 'mny/getRelListForLatestMonPaid.action',
};

/**
 * Has the codes and endings of REL_LISTS, with `RelCom` in the path. Keep the two in step, as the
 * spec runs each code against both.
 */
const REL_COM_LISTS: Record<number, string | undefined> = {
  [RelService.REL_PENDING_INV]: 'mny/getRelComListForPendingInv.action',
  [RelService.REL_PENDING_PAYMENT]: 'mny/getRelComListForPendingPaid.action',
  [RelService.REL_OVERDUE]: 'mny/getRelComListForOverdue.action',
  [RelService.REL_LATEST_MON_PURCHASE]: 'mny/getRelComListForPurchase.action',
  [RelService.REL_LATEST_MON_QUOTATION]: 'mny/getRelComListForLatestMonQuotation.action',
  [RelService.REL_LATEST_MON_PAID]: 'mny/getRelComListForLatestMonPaid.action',
};
