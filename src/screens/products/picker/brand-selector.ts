/*
 * Offers active brands in order of name, grouped by letter, for the user to pick one. Rows come
 * through the local brand service, and the page also tells its template whether the device holds a
 * copy that can be refreshed.
 */
import { Component, inject } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { BrandLocalService } from '@app/erp/service/brand-local-service';
import { LocalDataService } from '@app/erp/service/local-data-service';
import { Brand } from '@app/pms/entity/brand';
import { PickerPage } from '@screens/base/list/picker-page';
import { RefreshCopy } from '@screens/shared/list/refresh-copy';
import { SearchBox } from '@screens/shared/list/search-box';
import { kit } from '@screens/shared/page/kit';

/** Chooses a brand from the library. */
@Component({
  selector: 'brand-selector',
  templateUrl: './brand-selector.html',
  imports: [kit, RefreshCopy, SearchBox],
})
export class BrandSelector extends PickerPage<Brand, Brand> {
  private readonly brandLocalService = inject(BrandLocalService);
  private readonly localDataService = inject(LocalDataService);

  /**
   * Keeps the filter and the order in one object that `searchCurrBrand` only adds a name to, so a
   * search cannot bring in brands of another status.
   */
  readonly query = Object.assign(new Brand(), {
    stat: StatusParam.COMMON_ACTIVE,
    ordering: 'brand.name ASC',
  });
  protected readonly letter = (brand: Brand) => this.letterOf(brand.name);

  /** Whether the rows come from the device's copy, which the user can then refresh. */
  protected get updateLocalBrand(): boolean {
    // A getter, so the answer follows the copy as it comes or goes while the page is open.
    return this.localDataService.has('brand');
  }

  protected fetch(query: Brand) {
    return this.brandLocalService.getBrandListByAttr(query);
  }

  protected searchCurrBrand(name: string): Promise<void> {
    this.query.name = name;
    return this.load();
  }
}
