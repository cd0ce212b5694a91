/*
 * Lists products by name, with a search and the options to enable, disable or delete one. The base
 * class runs the list and gets each page of rows from `fetch`. The status options appear only if
 * the web site has the PRODEDIT feature.
 */
import { Component, inject } from '@angular/core';
import { addIcons } from 'ionicons';
import { add } from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { ListPage } from '../base/list-page';
import { statusOptions } from '../base/status-options';
import { kit } from '../shared/kit';
import { ListSearch } from '../shared/list-search';

@Component({ selector: 'prod-mgt', templateUrl: './prod-mgt.html', imports: [kit, ListSearch] })
export class ProdMgt extends ListPage<Prod, void, Prod> {
  private readonly prodService = inject(ProdService);
  private readonly editable = inject(FuncService).checkCurrWebSiteFuncByVal(FuncParam.PRODEDIT);

  readonly query = Object.assign(new Prod(), { ordering: 'prod.name ASC' });
  override readonly options = statusOptions(this, {
    // These calls go by `prodAttrId`, not `prodId`. The `!` checks nothing at run time.
    enable: ({ prodAttrId }) => this.prodService.enableProdList(prodAttrId!),
    disable: ({ prodAttrId }) => this.prodService.disableProdList(prodAttrId!),
    delete: ({ prodAttrId }) => this.prodService.deleteProdList(prodAttrId!),
    allowed: () => this.editable,
  });

  constructor() {
    super();
    // Ionicons finds an icon by its name only after it has been registered.
    addIcons({ add });
  }

  protected fetch(query: Prod) {
    return this.prodService.getProdList(query);
  }
}
