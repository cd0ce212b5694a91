import { Directive, inject } from '@angular/core';
import { FIRST_TRY_STORED, Reply } from '@app/core/entity/result';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';

/** The form of one line of an order. */
@Directive()
export abstract class OrderLineForm extends FormPage<ProdTransItm> {
  protected readonly prodTransItmService = inject(ProdTransItmService);

  prodTrans!: Needed<ProdTrans>;
  /** 0 for a new line. */
  prodTransItmId?: number;

  /** Answers the new line. */
  protected abstract create(line: ProdTransItm): Reply<ProdTransItm>;

  protected read(): Reply<ProdTransItm> {
    const { prodTransItmId, curr } = this;
    return prodTransItmId
      ? this.prodTransItmService.getProdTransItmByAttr({ prodTransItmId })
      : this.begin(Object.assign(new ProdTransItm(), { curr }));
  }

  protected async write(line: ProdTransItm): Reply<unknown> {
    if (line.prodTransItmId) return this.prodTransItmService.updateProdTransItmAllData(line);
    const result = await this.sendOnce(() => this.create(line));
    if (!result.ok) return result;
    const { prodTransItmId, prodTransId, taxName } = result.data;
    Object.assign(line, { prodTransItmId, prodTransId, taxName });
    // That line may say something else, since the user has changed it after the first try.
    return result.message === FIRST_TRY_STORED ? this.write(line) : result;
  }

  /** An order without a currency is in the company's own. */
  protected get curr(): string {
    return this.prodTrans.curr || this.shareDataService.transProfile.curr;
  }
}
