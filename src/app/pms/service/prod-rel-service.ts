import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome } from '@app/core/util/readers';
import { ProdRel } from '../entity/prod-rel';

/** The parts from which products are built. */
@Injectable({ providedIn: 'root' })
export class ProdRelService {
  private readonly _requestService = inject(RequestService);

  createProdRel(rel: Partial<ProdRel>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/createProdRel.action',
      params: fields('prodRel', rel, ['frProdId', 'toProdId', 'type', 'num1', 'rmk']),
      read: asOutcome,
    });
  }

  getProdRelList(rel: Partial<ProdRel>): Reply<ProdRel[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdRelList.action',
      params: fields('prodRel', rel, ['frProdId', 'toProdId', 'relType', 'relStat']),
      read: asList(ProdRel),
    });
  }

  deleteProdRelList(prodRelIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteProdRelList.action',
      params: { prodRelIdList },
      read: asMessage,
    });
  }
}
