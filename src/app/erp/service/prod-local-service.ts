import { inject, Injectable } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { LocalDataService } from './local-data-service';

const { PROD_K_P_S, PROD_K_P, PROD_K_S } = TypeParam;

/** The purposes that the copy serves, with the product kinds of each; undefined for every row. */
const KINDS: Record<number, number[] | undefined> = {
  [ProdService.PROD_FOR_PURCHASE]: [PROD_K_P_S, PROD_K_P],
  [ProdService.PROD_FOR_SALES]: [PROD_K_P_S, PROD_K_S],
  [ProdService.PROD_FOR_SALES_ALL]: [PROD_K_P_S, PROD_K_S],
  [ProdService.PROD_FOR_ALL]: undefined,
};

/** Products from the device's copy, or from the server where the device has none. */
@Injectable({ providedIn: 'root' })
export class ProdLocalService {
  private readonly _localDataService = inject(LocalDataService);
  private readonly _prodService = inject(ProdService);

  getProdListByType(prod: Partial<Prod>, purpose: number): Reply<Prod[]> {
    const found = purpose in KINDS && this.search(prod, KINDS[purpose]);
    return found ? answer(found) : this._prodService.getProdListByType(prod, purpose);
  }

  /** Looks a product up, by its barcode for instance. */
  getProdByAttr(prod: Partial<Prod>): Reply<Prod> {
    const { prodId, prodAttrId, name, ref, text1, barcode } = prod;
    const criteria = { prodId, prodAttrId, name, ref, text1, barcode };
    const found = this._localDataService.findOne('prod', criteria);
    return found ? answer(found) : this._prodService.getProdByAttr(prod);
  }

  updateProdData(): Reply {
    return this._localDataService.refill('prod');
  }

  /** As on the server, a whole barcode in place of a part of the name finds its product. */
  private search(prod: Partial<Prod>, kind?: number[]): Prod[] | undefined {
    const { name } = prod;
    const scanned = name ? this._localDataService.find('prod', { barcode: name, kind }, prod) : [];
    return scanned?.length ? scanned : this._localDataService.find('prod', { name, kind }, prod);
  }
}
