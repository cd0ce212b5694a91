import { Component, inject } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { ProdCode, ProdCodeOwner } from '@app/pms/entity/prod-code';
import { ProdCodeService } from '@app/pms/service/prod-code-service';
import { WholeListPage } from '@screens/base/list/whole-list-page';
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

  owner?: number;
  /** A `ProdCodeOwner` code. */
  ownerType?: number;

  protected fetch(): Reply<ProdCode[]> {
    const { owner } = this;
    switch (this.ownerType) {
      case ProdCodeOwner.STOCK_RECORD:
        return this.prodCodeService.getProdCodeListByInvt({ invtId: owner });
      case ProdCodeOwner.BATCH:
        return this.prodCodeService.getProdCodeList({
          owner,
          index: 0,
          ordering: 'prodCode.crtDate ASC',
        });
      default:
        return answer([]);
    }
  }

  protected selectCurrProdCode(currProdCode: ProdCode): void {
    void this.navigation.modal('ProdCodeDetail', { currProdCode });
  }
}
