import { Directive, inject } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { prodName } from '@app/pms/entity/prod-name';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';

/** A line that is a product and a quantity. Its template is `quantity-itm-edit.html`. */
@Directive()
export abstract class QuantityItmEdit extends FormPage<ProdTransItm> {
  protected readonly prodTransItmService = inject(ProdTransItmService);
  protected abstract readonly picker: 'ProdSelector' | 'ProdSelectorForBuild';

  prodTrans!: Needed<ProdTrans>;
  /** 0 for a new line. */
  prodTransItmId?: number;

  protected abstract create(line: ProdTransItm): Reply<unknown>;

  async gotoSelectProd(line: ProdTransItm): Promise<void> {
    const prod = await this.navigation.modal(this.picker, { prodTrans: this.prodTrans });
    if (!prod) return;
    const { prodId, prodAttrId } = prod;
    Object.assign(line, { prodId, prodAttrId, prodName: prodName(prod), qty: 1 });
  }

  protected read(): Reply<ProdTransItm> {
    const { prodTransItmId } = this;
    return prodTransItmId
      ? this.prodTransItmService.getProdTransItmByAttr({ prodTransItmId })
      : answer(Object.assign(new ProdTransItm(), { curr: this.prodTrans.curr }));
  }

  protected write(line: ProdTransItm): Reply<unknown> {
    return line.prodTransItmId
      ? this.prodTransItmService.updateProdTransItmAllData(line)
      : this.create(line);
  }
}
