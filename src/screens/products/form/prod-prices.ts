import { Component, Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdPrice } from '@app/pms/entity/prod-price';
import { ProdPriceService } from '@app/pms/service/prod-price-service';
import { ProdSection, sectionKit } from './prod-section';

@Directive()
abstract class ProdPrices extends ProdSection<ProdPrice> {
  protected readonly prodPriceService = inject(ProdPriceService);
  protected abstract readonly type: number;
  readonly options = [this.editOption, this.deleteOption];

  protected openEditor(currProdPrice?: ProdPrice) {
    return this.navigation.modal('ProdRelPriceCreate', {
      currProdPriceType: this.type,
      currProd: this.prod,
      currProdPrice,
    });
  }

  protected nameOf({ ownerName }: ProdPrice) {
    return ownerName;
  }
}

/** The product's price at each supplier. */
@Component({
  selector: 'prod-supplier-prices',
  templateUrl: './prod-section.html',
  imports: [sectionKit],
})
export class ProdSupplierPrices extends ProdPrices {
  readonly heading = 'Supplier Purchase Price';
  readonly addText = 'Add';
  protected readonly type = TypeParam.PRODPRICE_SUPPLIER_MEMBER;

  protected read() {
    const { prodId, prodAttrId } = this.prod;
    return this.prodPriceService.getProdSupplierPriceList({ prodId, prodAttrId });
  }

  protected delete({ prodPriceId }: ProdPrice) {
    return this.prodPriceService.deleteProdSupplierPriceList(prodPriceId);
  }
}

/** The product's price for each distributor. */
@Component({
  selector: 'prod-distributor-prices',
  templateUrl: './prod-section.html',
  imports: [sectionKit],
})
export class ProdDistributorPrices extends ProdPrices {
  readonly heading = 'Distributor Purchase Price';
  private readonly prodDistributorPriceEdit = inject(FuncService).checkCurrUserFuncByVal(
    FuncParam.PROD_DISTRIBUTOR_PRICEEIDT,
  );
  readonly addText = this.prodDistributorPriceEdit ? 'Add' : undefined;
  protected readonly type = TypeParam.PRODPRICE_DISTRIBUTOR;

  protected read() {
    const { prodId, prodAttrId } = this.prod;
    return this.prodPriceService.getProdDistributorPriceList({ prodId, prodAttrId });
  }

  protected delete({ prodPriceId }: ProdPrice) {
    return this.prodPriceService.deleteProdDistributorPriceList(prodPriceId);
  }
}
