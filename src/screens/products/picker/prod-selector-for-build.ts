import { Component } from '@angular/core';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Prod } from '@app/pms/entity/prod';
import { prodName } from '@app/pms/entity/prod-name';
import { ProdService } from '@app/pms/service/prod-service';
import { ProdPicker, prodPickerKit } from '@screens/shared/product/prod-picker';

/** Chooses a product that has parts. Only the server knows which these are. */
@Component({
  selector: 'prod-selector-for-build',
  templateUrl: '../../shared/product/prod-picker.html',
  imports: [prodPickerKit],
})
export class ProdSelectorForBuild extends ProdPicker {
  /** The list holds the sub prices, but no product that has some. */
  protected override readonly subProdList = false;

  /** The order that the product is for. The list is the same for all. */
  prodTrans?: ProdTrans;

  protected override getCurrProdName(prod: Prod): string {
    return prodName(prod);
  }

  protected override get prodDataType(): number {
    return ProdService.PROD_FOR_BUILD;
  }

  protected override get updateLocalProd(): boolean {
    return false;
  }
}
