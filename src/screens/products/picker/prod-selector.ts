import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import {
  isPurchaseTrans,
  isQuotationTrans,
  isRelPurchaseTrans,
  isSalesTrans,
} from '@app/erp/entity/type-labels';
import { LocalDataService } from '@app/erp/service/local-data-service';
import { ProdLocalService } from '@app/erp/service/prod-local-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { prodName } from '@app/pms/util/prod-name';
import { PickerPage } from '@screens/base/list/picker-page';
import { ListSearch } from '@screens/shared/list/list-search';
import { RefreshCopy } from '@screens/shared/list/refresh-copy';
import { kit } from '@screens/shared/page/kit';

const { PROD_FOR_PURCHASE, PROD_FOR_SALES, PROD_FOR_SALES_ALL, PROD_FOR_ALL } = TypeParam;

/** Chooses a product. */
@Component({
  selector: 'prod-selector',
  templateUrl: './prod-selector.html',
  imports: [kit, ListSearch, RefreshCopy],
})
export class ProdSelector extends PickerPage<Prod, Prod> {
  private readonly prodService = inject(ProdService);
  private readonly prodLocalService = inject(ProdLocalService);
  private readonly localDataService = inject(LocalDataService);
  private readonly subProdList = inject(FuncService).checkCurrWebSiteFuncByVal(
    FuncParam.PRODEDIT_SUB_PROD_LIST,
  );

  /** The order that the product is for. Its kind decides what there is to choose from. */
  prodTrans?: Pick<ProdTrans, 'transType' | 'frId'>;

  readonly query = Object.assign(new Prod(), {
    stat: StatusParam.COMMON_ACTIVE,
    ordering: 'prod.name ASC',
  });
  protected readonly letter = (prod: Prod) => this.letterOf(prod.name);
  protected readonly nameOf = prodName;

  protected fetch(query: Prod) {
    return this.fromSupplier
      ? this.prodService.getProdList({ ...query, frId: this.prodTrans?.frId })
      : this.prodLocalService.getProdListByType(query, this.purpose);
  }

  protected get onDevice(): boolean {
    return !this.fromSupplier && this.localDataService.has('prod');
  }

  /** A distributor chooses from the supplier's catalogue. */
  private get fromSupplier(): boolean {
    return isRelPurchaseTrans(this.prodTrans?.transType);
  }

  /** Brand and model */
  protected details({ brandName, text2 }: Prod): string {
    return [brandName, text2].filter(Boolean).join(' · ');
  }

  /** When sub prices have rows of their own, their parent product can't be chosen. */
  protected selectable({ priceType }: Prod): boolean {
    const offered = this.subProdList && this.purpose !== PROD_FOR_SALES;
    return !offered || priceType !== TypeParam.PROD_PRICE_MULTI;
  }

  private get purpose(): number {
    const type = this.prodTrans?.transType;
    if (isPurchaseTrans(type)) return PROD_FOR_PURCHASE;
    if (isQuotationTrans(type)) return PROD_FOR_SALES;
    if (isSalesTrans(type)) return this.subProdList ? PROD_FOR_SALES_ALL : PROD_FOR_SALES;
    return PROD_FOR_ALL;
  }
}
