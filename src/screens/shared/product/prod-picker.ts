import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { LocalDataService } from '@app/erp/service/local-data-service';
import { ProdLocalService } from '@app/erp/service/prod-local-service';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { prodName } from '@app/pms/entity/prod-name';
import { PickerPage } from '@screens/base/list/picker-page';
import { RefreshCopy } from '@screens/shared/list/refresh-copy';
import { SearchBox } from '@screens/shared/list/search-box';
import { kit } from '@screens/shared/page/kit';

/** The imports of the components that share `prod-picker.html`. */
export const prodPickerKit = [kit, RefreshCopy, SearchBox] as const;

/** Chooses an active product, from the device's copy if there is one. */
@Directive()
export abstract class ProdPicker extends PickerPage<Prod, Prod> {
  private readonly prodLocalService = inject(ProdLocalService);
  private readonly localDataService = inject(LocalDataService);
  /** The company lists each sub price as a product. */
  protected readonly subProdList = inject(FuncService).checkCurrWebSiteFuncByVal(
    FuncParam.PRODEDIT_SUB_PROD_LIST,
  );

  readonly query = Object.assign(new Prod(), {
    stat: StatusParam.COMMON_ACTIVE,
    ordering: 'prod.name ASC',
  });
  protected readonly letter = (prod: Prod) => this.letterOf(prod.name);

  /** Which products are offered: a `PROD_FOR_` code. */
  protected get prodDataType(): number {
    return ProdService.PROD_FOR_ALL;
  }

  /** Whether the rows come from the device's copy, which the user can then refresh. */
  protected get updateLocalProd(): boolean {
    return this.localDataService.has('prod');
  }

  override async refresh(): Promise<void> {
    await super.refresh();
    if (this.updateLocalProd && (await this.localDataService.renew('prod'))) await super.refresh();
  }

  protected fetch(query: Prod) {
    return this.prodLocalService.getProdListByType(query, this.prodDataType);
  }

  searchCurrProd(name: string): Promise<void> {
    this.query.name = name;
    return this.load();
  }

  protected getCurrProdName(prod: Prod): string {
    return this.subProdList ? prodName(prod) : prod.name;
  }

  /** A product with several prices is chosen through one of them, where the company lists those. */
  protected isSelectable({ priceType }: Prod): boolean {
    return !this.subProdList || priceType !== TypeParam.PROD_PRICE_MULTI;
  }

  protected async selectCurrProd(prod: Prod): Promise<void> {
    if (this.isSelectable(prod)) await this.select(prod);
  }
}
