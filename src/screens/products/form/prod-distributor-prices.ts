/*
 * Shows what each distributor pays for the product and lets the user delete such a price. The
 * shared price section supplies the behaviour, while this class gives it the requests, the heading
 * and the price type.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdPrice } from '@app/pms/entity/prod-price';
import { ProdPrices } from './prod-prices';
import { sectionKit } from './prod-section';

/** The product's price for each distributor. */
@Component({
  selector: 'prod-distributor-prices',
  templateUrl: './prod-section.html',
  imports: [sectionKit],
})
export class ProdDistributorPrices extends ProdPrices {
  readonly heading = 'Distributor Purchase Price';
  /**
   * Must stay above addText, as fields are set in order. A user without this right gets no add
   * text, though the prices are still read.
   */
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
