import { inject, Injectable } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { Brand } from '@app/pms/entity/brand';
import { BrandService } from '@app/pms/service/brand-service';
import { LocalDataService } from './local-data-service';

/** Brands from the device's copy, or from the server where the device has none. */
@Injectable({ providedIn: 'root' })
export class BrandLocalService {
  private readonly _localDataService = inject(LocalDataService);
  private readonly _brandService = inject(BrandService);

  getBrandListByAttr(brand: Partial<Brand>): Reply<Brand[]> {
    const found = this._localDataService.find('brand', { name: brand.name }, brand);
    return found ? answer(found) : this._brandService.getLibBrandList(brand);
  }

  /** The only brand on the device whose name contains the text. */
  getBrandByAttr({ name }: Partial<Brand>): Brand | undefined {
    return this._localDataService.findOne('brand', { name });
  }

  updateBrandData(): Reply {
    return this._localDataService.refill('brand');
  }
}
