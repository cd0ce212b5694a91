import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { ProdCatgy } from '../entity/prod-catgy';

const CATGY_FIELDS = ['name', 'parId', 'ord', 'descri', 'type'] satisfies (keyof ProdCatgy)[];

@Injectable({ providedIn: 'root' })
export class ProdCatgyService {
  private readonly _requestService = inject(RequestService);

  createProdCatgy(catgy: ProdCatgy): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/createProdCatgy.action',
      params: fields('prodCatgy', catgy, CATGY_FIELDS),
      read: asOutcome,
    });
  }

  updateProdCatgy(catgy: ProdCatgy): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/updateProdCatgy.action',
      params: fields('prodCatgy', catgy, ['prodCatgyId', ...CATGY_FIELDS]),
      read: asOutcome,
    });
  }

  disableProdCatgyList(prodCatgyIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/disableProdCatgyList.action',
      params: { prodCatgyIdList },
      read: asMessage,
    });
  }

  enableProdCatgyList(prodCatgyIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/enableProdCatgyList.action',
      params: { prodCatgyIdList },
      read: asMessage,
    });
  }

  deleteProdCatgyList(prodCatgyIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteProdCatgyListByStat.action',
      params: { prodCatgyIdList },
      read: asMessage,
    });
  }

  getProdCatgyByAttr(catgy: Partial<ProdCatgy>): Reply<ProdCatgy> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getProdCatgyByAttr.action',
      params: fields('prodCatgy', catgy, ['prodCatgyId', 'type', 'stat']),
      read: asRecord(ProdCatgy),
    });
  }

  getProdCatgyList(catgy: Partial<ProdCatgy>): Reply<ProdCatgy[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getEntProdCatgyListByAttrOrdering.action',
      params: fields('prodCatgy', catgy, [
        'prodCatgyId',
        'type',
        'owner',
        'name',
        'stat',
        ...PAGING,
      ]),
      read: asList(ProdCatgy),
    });
  }
}
