/*
 * Shows one asset read-only, with its months and dates prepared by `asShown` as in the form. The
 * asset holds only the ids of its two accounts, so both account lists are loaded alongside it and
 * `nameOf` turns an id into a name for the template.
 */
import { Component, inject } from '@angular/core';
import { answer, mapReply, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Asset, isDepreciated } from '@app/fms/entity/asset';
import { Stmt } from '@app/fms/entity/stmt';
import { AssetService } from '@app/fms/service/asset-service';
import { ChartOfAccountService } from '@app/fms/service/chart-of-account-service';
import { preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { asShown } from './as-shown';

@Component({
  selector: 'asset-detail',
  templateUrl: './asset-detail.html',
  imports: [DetailLine, kit],
})
export class AssetDetail extends DetailPage<Asset> {
  private readonly assetService = inject(AssetService);
  private readonly chartOfAccountService = inject(ChartOfAccountService);

  assetId: Needed<Id>;
  protected readonly isDepreciated = isDepreciated;
  protected readonly depreciateStmtList = preload(() =>
    this.chartOfAccountService.getChartOfAccountForCustAssetDepreciated(),
  );
  protected readonly costStmtList = preload(() =>
    this.chartOfAccountService.getChartOfAccountForCustAssetCost(),
  );

  protected read(): Reply<Asset> {
    // Without an id there is nothing to ask for, so an empty asset is answered and no request is
    // sent.
    if (!this.assetId) return answer(new Asset());
    return mapReply(this.assetService.getAssetById(this.assetId), asShown);
  }

  /**
   * Gives undefined while the list has not arrived or when no account has the id. The ids are
   * compared strictly, so a number does not match its text form.
   */
  protected nameOf(accounts: Stmt[] | undefined, id: Id): string | undefined {
    return accounts?.find(({ stmtId }) => stmtId === id)?.name;
  }
}
