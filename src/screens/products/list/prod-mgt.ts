import { Component, inject } from '@angular/core';
import { add } from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdLocalService } from '@app/erp/service/prod-local-service';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { prodName } from '@app/pms/util/prod-name';
import { ListPage } from '@screens/base/list/list-page';
import { statusOptions } from '@screens/base/list/status-options';
import { SearchBox } from '@screens/shared/list/search-box';
import { kit } from '@screens/shared/page/kit';

@Component({ selector: 'prod-mgt', templateUrl: './prod-mgt.html', imports: [kit, SearchBox] })
export class ProdMgt extends ListPage<Prod, void, Prod> {
  private readonly prodService = inject(ProdService);
  private readonly prodLocalService = inject(ProdLocalService);
  protected readonly icons = { add };
  protected readonly editable = inject(FuncService).checkCurrWebSiteFuncByVal(FuncParam.PRODEDIT);

  readonly query = Object.assign(new Prod(), { ordering: 'prod.name ASC' });
  override readonly options = statusOptions(this, {
    enable: (prod) => this.changed(prod, this.prodService.enableProdList(prod.prodAttrId)),
    disable: (prod) => this.changed(prod, this.prodService.disableProdList(prod.prodAttrId)),
    delete: (prod) => this.changed(prod, this.prodService.deleteProdList(prod.prodAttrId)),
    allowed: () => this.editable,
  });
  protected readonly letter = (prod: Prod) => this.letterOf(prod.name);
  protected readonly nameOf = prodName;

  /** Updates the device's copy once, for all changes made here. */
  ionViewWillLeave(): void {
    if (this.shareDataService.L_UPDATE_PROD) void this.prodLocalService.updateProdData();
  }

  protected fetch(query: Prod) {
    return this.prodService.getProdList(query);
  }

  /** A sub price is edited in the form of its product. */
  protected edit({ parProdAttrId, prodAttrId }: Partial<Prod> = {}): void {
    void this.navigation.push('ProdCreate', { prodAttrId: parProdAttrId || prodAttrId });
  }

  protected details({ text1, brandName, text2 }: Prod): string {
    return [text1, brandName, text2].filter(Boolean).join(' · ');
  }

  /** A change of status also applies to the sub prices, so their rows are reloaded. */
  private async changed({ priceType }: Prod, reply: Reply): Reply {
    const answer = await this.shareDataService.changeProd(reply);
    if (priceType === TypeParam.PROD_PRICE_MULTI) void this.refresh();
    return answer;
  }
}
