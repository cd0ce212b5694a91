/*
 * Lists product categories and lets the user publish, unpublish, delete, open or add them. The
 * same query is sent on each fetch, and the reply to a row option passes through change, which
 * refreshes the list. Whether a category is the company's own decides both if its options are
 * allowed and if it opens in the form.
 */
import { Component, inject } from '@angular/core';
import { add } from 'ionicons/icons';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdCatgy } from '@app/pms/entity/prod-catgy';
import { ProdCatgyService } from '@app/pms/service/prod-catgy-service';
import { statusOptions } from '@screens/base/list/status-options';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { kit } from '@screens/shared/page/kit';

@Component({ selector: 'prod-catgy-mgt', templateUrl: './prod-catgy-mgt.html', imports: [kit] })
export class ProdCatgyMgt extends WholeListPage<ProdCatgy> {
  private readonly prodCatgyService = inject(ProdCatgyService);
  protected readonly icons = { add };

  /**
   * This object is shared by each fetch, so a value written into it would also affect later
   * refreshes.
   */
  private readonly currProdCatgy = Object.assign(new ProdCatgy(), {
    type: TypeParam.PRODCATGY_T_PROD,
    ordering: 'prodCatgy.name ASC',
    index: 0,
  });
  override readonly options = statusOptions(this, {
    enable: (catgy) => this.enableProdCatgy(catgy),
    disable: (catgy) => this.disableProdCatgy(catgy),
    delete: (catgy) => this.deleteProdCatgy(catgy),
    allowed: (catgy) => this.isOwn(catgy),
    texts: { enable: 'Published', disable: 'Unpublished' },
  });
  protected readonly letter = (catgy: ProdCatgy) => this.letterOf(catgy.name);

  /** The server says what has become of the row. */
  override change(_: ProdCatgy, reply: Reply): Promise<void> {
    return this.changeAndRefresh(reply);
  }

  protected fetch() {
    return this.prodCatgyService.getProdCatgyList(this.currProdCatgy);
  }

  /** Whether the company made the category itself. */
  protected isOwn({ frId, entId }: ProdCatgy): boolean {
    return frId === entId;
  }

  protected selectCurrProdCatgy(catgy: ProdCatgy): void {
    const { prodCatgyId } = catgy;
    // A row with frId 3 and entId 7, for example, does not react, because the form is meant for
    // the company's own categories.
    if (this.isOwn(catgy)) void this.navigation.push('ProdCatgyCreate', { prodCatgyId });
  }

  protected gotoAddProdCatgy(): void {
    // Passing no prodCatgyId is what makes the form begin a new category.
    void this.navigation.push('ProdCatgyCreate');
  }

  private enableProdCatgy({ prodCatgyId }: ProdCatgy): Reply {
    return this.prodCatgyService.enableProdCatgyList(prodCatgyId);
  }

  private disableProdCatgy({ prodCatgyId }: ProdCatgy): Reply {
    return this.prodCatgyService.disableProdCatgyList(prodCatgyId);
  }

  private deleteProdCatgy({ prodCatgyId }: ProdCatgy): Reply {
    return this.prodCatgyService.deleteProdCatgyList(prodCatgyId);
  }
}
