import { Component } from '@angular/core';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdService } from '@app/pms/service/prod-service';
import { ProdPicker, prodPickerKit } from '@screens/shared/product/prod-picker';

/** Chooses a product that has parts. Only the server knows which these are. */
@Component({
  selector: 'prod-selector-for-build',
  templateUrl: '../../shared/product/prod-picker.html',
  imports: [prodPickerKit],
})
export class ProdSelectorForBuild extends ProdPicker {
  /** Parts belong to a product, whatever sub prices it has. */
  protected override readonly subProdList = false;

  /** The order that the product is for. The list is the same for all. */
  prodTrans?: ProdTrans;

  protected override get prodDataType(): number {
    return ProdService.PROD_FOR_BUILD;
  }

  protected override get updateLocalProd(): boolean {
    return false;
  }
}
