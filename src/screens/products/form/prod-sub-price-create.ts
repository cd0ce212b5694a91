import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** The form of a sub price: a variant of a product with a price of its own. */
@Component({
  selector: 'prod-sub-price-create',
  templateUrl: './prod-sub-price-create.html',
  imports: [formKit, kit],
})
export class ProdSubPriceCreate extends FormPage<Prod> {
  private readonly prodService = inject(ProdService);

  currParProd!: Needed<Prod>;
  /** Absent for a new sub price. */
  currProd?: Prod;

  protected read(): Reply<Prod> {
    const { currProd } = this;
    if (currProd?.prodAttrId) return this.prodService.getProdByAttr(currProd);
    return this.initProdRef();
  }

  /** A new sub price gets the next reference, which the user can write over. */
  private async initProdRef(): Reply<Prod> {
    const { data: text1 = '' } = await this.prodService.getProdAutoRef();
    return this.begin(Object.assign(new Prod(), { text1 }));
  }

  protected write(prod: Prod) {
    const parProdAttrId = this.currParProd.prodAttrId;
    return this.shareDataService.changeProd(
      this.prodService.saveProdPrice({ ...prod, parProdAttrId }),
    );
  }
}
