import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, PAGING } from '@app/core/util/fields';
import { asList, asOptional, asOutcome } from '@app/core/util/readers';
import { Brand } from '../entity/brand';
import { BrandRel } from '../entity/brand-rel';

const REL_FIELDS = ['brandRelId', 'brandId', 'relId', 'type'] satisfies (keyof BrandRel)[];

@Injectable({ providedIn: 'root' })
export class BrandService {
  private readonly _requestService = inject(RequestService);

  getBrandListForLocal(brand: Partial<Brand>): Reply<Brand[]> {
    return this._requestService.requestByPostWithToken({
      url: 'brand/getBrandListForLocal.action',
      params: fields('brand', brand, ['name', 'stat', 'ordering']),
      read: asList(Brand),
    });
  }

  /** The whole library, for the device's copy. */
  getBrandListForLocalFromLib(brand: Partial<Brand>): Reply<Brand[]> {
    return this._requestService.requestByPostWithToken({
      url: 'brand/getBrandListForLocalFromLib.action',
      params: fields('brand', brand, ['name', 'stat', 'ordering']),
      read: asList(Brand),
    });
  }

  getLibBrandList(brand: Partial<Brand>): Reply<Brand[]> {
    return this._requestService.requestByPostWithToken({
      url: 'brand/getLibBrandList.action',
      params: fields('brand', brand, ['name', 'stat', ...PAGING]),
      read: asList(Brand),
    });
  }

  getBrandRelByAttr(rel: Partial<BrandRel>): Reply<BrandRel | null> {
    return this._requestService.requestByPostWithToken({
      url: 'brand/getBrandRelByAttr.action',
      params: fields('brandRel', rel, REL_FIELDS),
      read: asOptional(BrandRel),
    });
  }

  saveBrandRel(rel: Partial<BrandRel>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'brand/saveBrandRel.action',
      params: fields('brandRel', rel, REL_FIELDS),
      read: asOutcome,
    });
  }
}
