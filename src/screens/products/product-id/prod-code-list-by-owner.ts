/*
 * Lists product IDs for an owner that is either a stock record or a batch, and opens the detail of
 * the one selected. `ownerType` says what the id in `owner` refers to, and `fetch` chooses the
 * server call by it.
 */
import { Component, inject } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { ProdCode, ProdCodeOwner } from '@app/pms/entity/prod-code';
import { ProdCodeService } from '@app/pms/service/prod-code-service';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';
import { ProdCodeRow } from './prod-code-row';

/** The product IDs of one stock record or one batch. */
@Component({
  selector: 'prod-code-list-by-owner',
  templateUrl: './prod-code-list-by-owner.html',
  imports: [kit, ProdCodeRow],
})
export class ProdCodeListByOwner extends WholeListPage<ProdCode> {
  private readonly prodCodeService = inject(ProdCodeService);

  owner: Needed<Id>;
  /** A `ProdCodeOwner` code. */
  ownerType: Needed<Id>;

  protected fetch(): Reply<ProdCode[]> {
    if (this.ownerType === ProdCodeOwner.STOCK_RECORD) return this.loadingProdCodeDataByInvt();
    if (this.ownerType === ProdCodeOwner.BATCH) return this.loadingProdCodeDataByInvtItem();
    // Another type gives an empty list without asking the server.
    return answer([]);
  }

  protected selectCurrProdCode(currProdCode: ProdCode): void {
    void this.navigation.modal('ProdCodeDetail', { currProdCode });
  }

  private loadingProdCodeDataByInvt(): Reply<ProdCode[]> {
    // Here the owner is sent as `invtId`, since the stock record has a call of its own.
    return this.prodCodeService.getProdCodeListByInvt({ invtId: this.owner });
  }

  private loadingProdCodeDataByInvtItem(): Reply<ProdCode[]> {
    // A batch uses the general list call, with its id as `owner`, from index 0 and sorted by
    // ascending `crtDate`.
    const query = { owner: this.owner, index: 0, ordering: 'prodCode.crtDate ASC' };
    return this.prodCodeService.getProdCodeList(query);
  }
}
