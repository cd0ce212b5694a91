/*
 * Supplies what the shared product ID list needs to work on `ProdCode` records: the query, the
 * code to show, the detail screen to open and the deletion. The base class drives the list and
 * calls these methods.
 */
import { Component, inject } from '@angular/core';
import { ProdCode } from '@app/pms/entity/prod-code';
import { ProdCodeService } from '@app/pms/service/prod-code-service';
import { kit } from '@screens/shared/page/kit';
import { ProdCodeList } from './prod-code-list';
import { ProdCodeRow } from './prod-code-row';

/** All of the company's product IDs. */
@Component({
  selector: 'prod-code-mgt',
  templateUrl: './prod-code-list.html',
  imports: [kit, ProdCodeRow],
})
export class ProdCodeMgt extends ProdCodeList<ProdCode> {
  private readonly _prodCodeService = inject(ProdCodeService);

  protected readonly statusKind = 'common';
  readonly query = Object.assign(new ProdCode(), { ordering: 'prodCode.crtDate ASC', size: 10 });

  protected fetch(query: ProdCode) {
    // The scanned code is spread in last, so it replaces the query's own `code`, and `query`
    // itself stays unchanged between scans.
    return this._prodCodeService.getProdCodeList({ ...query, code: this.scanned });
  }

  protected codeOf({ code }: ProdCode) {
    return code;
  }

  protected selectCurrProdCode(currProdCode: ProdCode) {
    return this.navigation.modal('ProdCodeDetail', { currProdCode });
  }

  protected deleteProdCode({ prodCodeId }: ProdCode) {
    return this._prodCodeService.deleteProdCodeList(prodCodeId);
  }
}
