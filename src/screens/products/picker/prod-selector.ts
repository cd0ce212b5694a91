import { Component } from '@angular/core';
import { isPurchaseTrans, isQuotationTrans, isSalesTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdService } from '@app/pms/service/prod-service';
import { ProdPicker, prodPickerKit } from '@screens/shared/product/prod-picker';

const { PROD_FOR_PURCHASE, PROD_FOR_SALES, PROD_FOR_SALES_ALL, PROD_FOR_ALL } = ProdService;

/** Chooses the product of a line. */
@Component({
  selector: 'prod-selector',
  templateUrl: '../../shared/product/prod-picker.html',
  imports: [prodPickerKit],
})
export class ProdSelector extends ProdPicker {
  /** The order that the product is for. Its kind decides what there is to choose from. */
  prodTrans?: Pick<ProdTrans, 'transType'>;

  protected override get prodDataType(): number {
    const type = this.prodTrans?.transType;
    if (isPurchaseTrans(type)) return PROD_FOR_PURCHASE;
    if (isQuotationTrans(type)) return PROD_FOR_SALES;
    if (isSalesTrans(type)) return this.subProdList ? PROD_FOR_SALES_ALL : PROD_FOR_SALES;
    return PROD_FOR_ALL;
  }
}
