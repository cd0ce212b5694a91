import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, PAGING } from '@app/core/util/fields';
import { asList, asNumber, asRawText, asRecord } from '@app/core/util/readers';
import { ProdRmk } from '../entity/prod-rmk';

const QUERY_FIELDS = ['prodRmkId', 'prodId', 'prodType', 'text1', 'stat'] as const;

/** The articles of the help. */
@Injectable({ providedIn: 'root' })
export class ProdRmkService {
  private readonly _requestService = inject(RequestService);

  getProdRmkBaseById(prodRmkId: Id): Reply<ProdRmk> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdRmkBaseById.action',
      params: { prodRmkId },
      read: asRecord(ProdRmk),
    });
  }

  /** An article's text. */
  getProdRmkDataById(prodRmkId: Id): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdRmkDataById.action',
      params: { prodRmkId },
      read: asRawText,
    });
  }

  getProdRmkList(prodRmk: Partial<ProdRmk>): Reply<ProdRmk[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdRmkList.action',
      params: fields('prodRmk', prodRmk, [...QUERY_FIELDS, ...PAGING]),
      read: asList(ProdRmk),
    });
  }

  /** The articles without their texts. */
  getProdRmkBaseList(prodRmk: Partial<ProdRmk>): Reply<ProdRmk[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdRmkBaseList.action',
      params: fields('prodRmk', prodRmk, [...QUERY_FIELDS, ...PAGING]),
      read: asList(ProdRmk),
    });
  }

  /** The same, in the session's language. */
  getProdRmkBaseListWithLang(prodRmk: Partial<ProdRmk>): Reply<ProdRmk[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdRmkBaseListWithLang.action',
      params: fields('prodRmk', prodRmk, [...QUERY_FIELDS, ...PAGING]),
      read: asList(ProdRmk),
    });
  }

  getProdRmkListCount(prodRmk: Partial<ProdRmk>): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdRmkListCount.action',
      params: fields('prodRmk', prodRmk, [...QUERY_FIELDS]),
      read: asNumber,
    });
  }
}
