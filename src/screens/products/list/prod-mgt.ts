/*
 * Lists products by name, and lets users search, add, open, enable, disable and delete them. A row
 * option calls one of the private methods, whose reply then goes to `change` or `remove` to bring
 * the rows up to date. Those methods pass their request through `changeProd`, and the flag kept in
 * the shared session is looked at when the user leaves the page.
 */
import { Component, inject } from '@angular/core';
import { add } from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdLocalService } from '@app/erp/service/prod-local-service';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { prodName } from '@app/pms/entity/prod-name';
import { ListPage } from '@screens/base/list/list-page';
import { statusOptions } from '@screens/base/list/status-options';
import { SearchBox } from '@screens/shared/list/search-box';
import { kit } from '@screens/shared/page/kit';

@Component({ selector: 'prod-mgt', templateUrl: './prod-mgt.html', imports: [kit, SearchBox] })
export class ProdMgt extends ListPage<Prod, void, Prod> {
  private readonly prodService = inject(ProdService);
  private readonly prodLocalService = inject(ProdLocalService);
  protected readonly icons = { add };
  protected readonly editProd = inject(FuncService).checkCurrWebSiteFuncByVal(FuncParam.PRODEDIT);

  /**
   * Searching changes this same object, so the order and the last name searched for stay in force
   * on later loads.
   */
  readonly query = Object.assign(new Prod(), { ordering: 'prod.name ASC' });
  override readonly options = statusOptions(this, {
    enable: (prod) => this.enableProd(prod),
    disable: (prod) => this.disableProd(prod),
    delete: (prod) => this.deleteProd(prod),
    // Asked when needed rather than copied, and it covers all the options: a user without the edit
    // right gets an error and the product keeps its status.
    allowed: () => this.editProd,
  });
  protected readonly letter = (prod: Prod) => this.letterOf(prod.name);
  protected readonly nameOf = prodName;

  /** Updates the device's copy once, for all changes made here. */
  ionViewWillLeave(): void {
    // Leaving does not wait for the update, which runs on in the background.
    if (this.shareDataService.L_UPDATE_PROD) void this.prodLocalService.updateProdData();
  }

  /**
   * The text is not limited to names: a barcode put here finds its product too.
   */
  searchCurrProd(name: string): Promise<void> {
    this.query.name = name;
    return this.load();
  }

  /** A new status also applies to the product's sub prices, so their rows are reloaded. */
  override async change(prod: Prod, reply: Reply, changes: Partial<Prod>): Promise<void> {
    // The row itself is changed first. The refresh is needed only for a product with several
    // prices, since others have no further rows that the status could touch.
    await super.change(prod, reply, changes);
    if (prod.priceType === TypeParam.PROD_PRICE_MULTI) await this.refresh();
  }

  override remove(reply: Reply): Promise<void> {
    // Taking out one row would not do, because a product's sub prices go with it: deleting one of
    // four such rows can empty the list.
    return this.changeAndLoad(reply);
  }

  protected fetch(query: Prod) {
    return this.prodService.getProdList(query);
  }

  protected selectCurrProd({ prodId, prodAttrId }: Prod): void {
    // Both ids are sent because a product and its sub prices are told apart by `prodAttrId`.
    void this.navigation.push('ProdCreate', { prodId, prodAttrId });
  }

  protected gotoAddProd(): void {
    void this.navigation.push('ProdCreate');
  }

  private enableProd({ prodAttrId }: Prod): Reply {
    return this.shareDataService.changeProd(this.prodService.enableProdList(prodAttrId));
  }

  private disableProd({ prodAttrId }: Prod): Reply {
    return this.shareDataService.changeProd(this.prodService.disableProdList(prodAttrId));
  }

  private deleteProd({ prodAttrId }: Prod): Reply {
    return this.shareDataService.changeProd(this.prodService.deleteProdList(prodAttrId));
  }
}
