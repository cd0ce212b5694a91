/*
 * Edits one product category, or begins a new one when the page is opened without an id. The
 * record comes from read and goes back through write, and both tell new from stored by the id. The
 * possible parents are loaded separately.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdCatgy } from '@app/pms/entity/prod-catgy';
import { ProdCatgyService } from '@app/pms/service/prod-catgy-service';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { activeCategories } from './active-categories';

@Component({
  selector: 'prod-catgy-create',
  templateUrl: './prod-catgy-create.html',
  imports: [kit, formKit],
})
export class ProdCatgyCreate extends FormPage<ProdCatgy> {
  private readonly prodCatgyService = inject(ProdCatgyService);

  prodCatgyId?: number;
  /** The categories that can become its parent. */
  protected readonly prodCatgyList = preload(() => this.initProdCatgyData());

  protected read(): Reply<ProdCatgy> {
    const { prodCatgyId } = this;
    if (!prodCatgyId) return this.begin(new ProdCatgy());
    return this.prodCatgyService.getProdCatgyByAttr({ prodCatgyId });
  }

  protected write(edited: ProdCatgy) {
    // The type is set on a copy, so it is sent with each save and the form's own record stays as
    // typed.
    const catgy = { ...edited, type: TypeParam.PRODCATGY_T_PROD };
    return catgy.prodCatgyId
      ? this.prodCatgyService.updateProdCatgy(catgy)
      : this.prodCatgyService.createProdCatgy(catgy);
  }

  private initProdCatgyData(): Reply<ProdCatgy[]> {
    const query = activeCategories(this.shareDataService.userSession.owner);
    // A new category has no id, so nothing is filtered out. For a stored one only itself goes; its
    // descendants stay in the list.
    return mapReply(this.prodCatgyService.getProdCatgyList(query), (catgys) =>
      catgys.filter(({ prodCatgyId }) => prodCatgyId !== this.prodCatgyId),
    );
  }
}
