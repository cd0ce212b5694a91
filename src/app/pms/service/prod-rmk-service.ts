/*
 * Reads help articles; it has no method that changes them. An article's base record and its text
 * come from separate actions, so a screen can list articles cheaply and fetch one text when it is
 * opened. The lists and the count share one filter.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, PAGING } from '@app/core/util/fields';
import { asList, asNumber, asRawText, asRecord } from '@app/core/util/readers';
import { ProdRmk } from '../entity/prod-rmk';

/**
 * `as const` makes this a readonly tuple, so the methods spread it into a new array, even where
 * nothing is added.
 */
const QUERY_FIELDS = ['prodRmkId', 'prodId', 'prodType', 'text1', 'stat'] as const;

/** The articles of the help. */
@Injectable({ providedIn: 'root' })
export class ProdRmkService extends ActionService {
  /**
   * The id goes out as plain `prodRmkId`, without the `prodRmk.` prefix that the list filters
   * carry.
   */
  getProdRmkBaseById = (prodRmkId: Id) =>
    this.ask('prod/getProdRmkBaseById.action', asRecord(ProdRmk), { prodRmkId });

  /** An article's text. */
  getProdRmkDataById = (prodRmkId: Id) =>
    this.ask('prod/getProdRmkDataById.action', asRawText, { prodRmkId });

  getProdRmkList = (prodRmk: Partial<ProdRmk>) =>
    this.ask(
      'prod/getProdRmkList.action',
      asList(ProdRmk),
      fields('prodRmk', prodRmk, [...QUERY_FIELDS, ...PAGING]),
    );

  /** The articles without their texts. */
  getProdRmkBaseList = (prodRmk: Partial<ProdRmk>) =>
    this.ask(
      'prod/getProdRmkBaseList.action',
      asList(ProdRmk),
      fields('prodRmk', prodRmk, [...QUERY_FIELDS, ...PAGING]),
    );

  /** The same, in the session's language. */
  getProdRmkBaseListWithLang = (prodRmk: Partial<ProdRmk>) =>
    this.ask(
      'prod/getProdRmkBaseListWithLang.action',
      asList(ProdRmk),
      fields('prodRmk', prodRmk, [...QUERY_FIELDS, ...PAGING]),
    );

  /**
   * Leaves out `PAGING`, so that the filter alone determines the number.
   */
  getProdRmkListCount = (prodRmk: Partial<ProdRmk>) =>
    this.ask(
      'prod/getProdRmkListCount.action',
      asNumber,
      fields('prodRmk', prodRmk, [...QUERY_FIELDS]),
    );
}
