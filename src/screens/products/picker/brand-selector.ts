import { Component, inject } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { BrandLocalService } from '@app/erp/service/brand-local-service';
import { LocalDataService } from '@app/erp/service/local-data-service';
import { Brand } from '@app/pms/entity/brand';
import { PickerPage } from '@screens/base/list/picker-page';
import { ListSearch } from '@screens/shared/list/list-search';
import { RefreshCopy } from '@screens/shared/list/refresh-copy';
import { kit } from '@screens/shared/page/kit';

/** Chooses a brand from the library. */
@Component({
  selector: 'brand-selector',
  templateUrl: './brand-selector.html',
  imports: [kit, ListSearch, RefreshCopy],
})
export class BrandSelector extends PickerPage<Brand, Brand> {
  private readonly brandLocalService = inject(BrandLocalService);
  private readonly localDataService = inject(LocalDataService);

  readonly query = Object.assign(new Brand(), {
    stat: StatusParam.COMMON_ACTIVE,
    ordering: 'brand.name ASC',
  });
  protected readonly letter = (brand: Brand) => this.letterOf(brand.name);

  protected get onDevice(): boolean {
    return this.localDataService.has('brand');
  }

  protected fetch(query: Brand) {
    return this.brandLocalService.getBrandListByAttr(query);
  }
}
