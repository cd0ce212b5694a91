/*
 * Reads help articles straight from the device's store, so the readers return plain values and
 * send no request. Only saving asks the server: it fetches the text by the article's id and stores
 * it as `rmk`.
 */
import { inject, Injectable } from '@angular/core';
import { ProdRmk } from '@app/pms/entity/prod-rmk';
import { ProdRmkService } from '@app/pms/service/prod-rmk-service';
import { LocalDataService } from './local-data-service';

/** The articles of the help that the device has kept. */
@Injectable({ providedIn: 'root' })
export class ProdRmkLocalService {
  private readonly _localDataService = inject(LocalDataService);
  private readonly _prodRmkService = inject(ProdRmkService);

  getProdRmkById(prodRmkId: number): ProdRmk | undefined {
    return this._localDataService.findOne('prodRmk', { prodRmkId });
  }

  /**
   * Where `find` gives undefined the result is an empty list, so a caller can loop over it without
   * a check.
   */
  getProdRmkList({ prodId, prodType, stat, text1, ordering }: Partial<ProdRmk>): ProdRmk[] {
    const criteria = { prodId, prodType, stat, text1 };
    return this._localDataService.find('prodRmk', criteria, { ordering }) ?? [];
  }

  /**
   * Unlike the list, this also matches on `prodRmkId`, so a count of 0 for an id means that the
   * article isn't kept.
   */
  getProdRmkListCount({ prodRmkId, prodId, prodType, stat, text1 }: Partial<ProdRmk>): number {
    const criteria = { prodRmkId, prodId, prodType, stat, text1 };
    return this._localDataService.find('prodRmk', criteria)?.length ?? 0;
  }

  /** Fetches an article's text and stores the article. After a refusal the former copy stays. */
  async saveProdRmk(prodRmk: ProdRmk): Promise<void> {
    const { ok, data } = await this._prodRmkService.getProdRmkDataById(prodRmk.prodRmkId);
    if (ok) this._localDataService.save('prodRmk', { ...prodRmk, rmk: data });
  }
}
