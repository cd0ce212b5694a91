/*
 * Supplies what the shared product ID list needs to work on pool entries. It differs from the list
 * of `ProdCode` records in its service, its status labels and the field that holds the code. The
 * base class drives the list and calls these methods.
 */
import { Component, inject } from '@angular/core';
import { ProdCodePool } from '@app/pms/entity/prod-code-pool';
import { ProdCodePoolService } from '@app/pms/service/prod-code-pool-service';
import { kit } from '@screens/shared/page/kit';
import { ProdCodeList } from './prod-code-list';
import { ProdCodeRow } from './prod-code-row';

/** The company's pool of product IDs, the oldest first. */
@Component({
  selector: 'prod-code-pool-mgt',
  templateUrl: './prod-code-list.html',
  imports: [kit, ProdCodeRow],
})
export class ProdCodePoolMgt extends ProdCodeList<ProdCodePool> {
  private readonly _prodCodePoolService = inject(ProdCodePoolService);

  protected readonly statusKind = 'productId';
  readonly query = Object.assign(new ProdCodePool(), {
    ordering: 'prodCodePool.crtDate ASC',
    size: 10,
  });

  protected fetch(query: ProdCodePool) {
    // A pool entry keeps its code in `prodCode`, so the scan has to narrow that field and not
    // `code`.
    return this._prodCodePoolService.getProdCodePoolList({ ...query, prodCode: this.scanned });
  }

  protected codeOf({ prodCode }: ProdCodePool) {
    return prodCode;
  }

  protected selectCurrProdCode(currProdCodePool: ProdCodePool) {
    return this.navigation.modal('ProdCodePoolDetail', { currProdCodePool });
  }

  protected deleteProdCode({ prodCodePoolId }: ProdCodePool) {
    // Deletes by the id of the pool entry, which is a different field from the `prodCodeId` that
    // its log is read by.
    return this._prodCodePoolService.deleteProdCodePoolList(prodCodePoolId);
  }
}
