import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, PAGING } from '@app/core/util/fields';
import { asList, asOptional, asOutcome } from '@app/core/util/readers';
import { Brand } from '../entity/brand';
import { BrandRel } from '../entity/brand-rel';

const REL_FIELDS = ['brandRelId', 'brandId', 'relId', 'type'] satisfies (keyof BrandRel)[];

@Injectable({ providedIn: 'root' })
export class BrandService extends ActionService {
  getBrandListForLocal = (brand: Partial<Brand>) =>
    this.ask(
      'brand/getBrandListForLocal.action',
      asList(Brand),
      fields('brand', brand, ['name', 'stat', 'ordering']),
    );

  /** The whole library, for the device's copy. */
  getBrandListForLocalFromLib = (brand: Partial<Brand>) =>
    this.ask(
      'brand/getBrandListForLocalFromLib.action',
      asList(Brand),
      fields('brand', brand, ['name', 'stat', 'ordering']),
    );

  getLibBrandList = (brand: Partial<Brand>) =>
    this.ask(
      'brand/getLibBrandList.action',
      asList(Brand),
      fields('brand', brand, ['name', 'stat', ...PAGING]),
    );

  getBrandRelByAttr = (rel: Partial<BrandRel>) =>
    this.ask(
      'brand/getBrandRelByAttr.action',
      asOptional(BrandRel),
      fields('brandRel', rel, REL_FIELDS),
    );

  saveBrandRel = (rel: Partial<BrandRel>) =>
    this.ask('brand/saveBrandRel.action', asOutcome, fields('brandRel', rel, REL_FIELDS));
}
