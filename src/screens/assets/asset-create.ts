/*
 * Lets the user enter or edit an asset and works out its depreciation figures while the form
 * changes. `read` fills the form from the server or from a fresh asset with a new reference
 * number, the update methods change that record in place, and `write` turns it back into what the
 * server stores. Months are held as "YYYY-MM" in the form and sent as the first day of the month.
 */
import { Component, inject } from '@angular/core';
import { dataOf, mapReply, Reply } from '@app/core/entity/result';
import { getFirstDayOfMonth, getMonthOffMonth } from '@app/core/util/data-converter';
import { Asset, depreciableValue, isDepreciated, monthlyRate } from '@app/fms/entity/asset';
import { AssetService } from '@app/fms/service/asset-service';
import { ChartOfAccountService } from '@app/fms/service/chart-of-account-service';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { UserChanges } from '@screens/base/page/user-changes';
import { formKit } from '@screens/shared/form/form-kit';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { asShown } from './as-shown';

/** The form of an asset. Without an id it makes a new one. */
@Component({
  selector: 'asset-create',
  templateUrl: './asset-create.html',
  imports: [DetailLine, formKit, kit],
})
export class AssetCreate extends FormPage<Asset> {
  private readonly assetService = inject(AssetService);
  private readonly chartOfAccountService = inject(ChartOfAccountService);
  /** Whether and how it is written off. */
  protected override readonly changes = new UserChanges([
    'kind',
    'depreciateMon',
    'depreciateStmtId',
    'costStmtId',
  ]);

  assetId?: number;
  protected readonly isDepreciated = isDepreciated;
  protected readonly depreciateStmtList = preload(() =>
    this.chartOfAccountService.getChartOfAccountForCustAssetDepreciated(),
  );
  protected readonly costStmtList = preload(() =>
    this.chartOfAccountService.getChartOfAccountForCustAssetCost(),
  );

  protected read(): Reply<Asset> {
    const { assetId } = this;
    return assetId
      ? mapReply(this.assetService.getAssetById(assetId), asShown)
      : this.initAssetRef();
  }

  /**
   * Fetches the number first, so the form begins with `custRef` filled in and with today's date
   * and month.
   */
  private async initAssetRef(): Reply<Asset> {
    const custRef = await dataOf(this.assetService.getAssetAutoRef());
    return this.begin(asShown(Object.assign(new Asset(), { custRef })));
  }

  /** Others may have changed what the figures are worked out from. */
  protected override async readAgain(): Promise<void> {
    await super.readAgain();
    // Taken only after the parent has read again, so that the figures are worked out on the record
    // now held.
    const asset = this.record!;
    this.updateResidualRate(asset);
    if (isDepreciated(asset)) this.updateDepreciatedMonth(asset);
  }

  /**
   * For an original value of 10,000 and a residual rate of 5, `mny` becomes 9,500; over 12 months
   * the monthly rate is then 7.92.
   */
  protected updateResidualRate(asset: Asset): void {
    asset.mny = depreciableValue(asset);
    asset.depreciateMonRate = monthlyRate(asset);
  }

  protected updateDepreciatedMonth(asset: Asset): void {
    asset.depreciateMonRate = monthlyRate(asset);
    this.changeStartDate(asset);
  }

  /**
   * The start month counts as the first: 12 months from 2024-01 end in 2024-12. A missing number
   * of months is taken as 0.
   */
  protected changeStartDate(asset: Asset): void {
    asset.endDate = getMonthOffMonth(asset.startDate, asset.depreciateMon ?? 0);
  }

  protected write(shown: Asset): Reply {
    const { startDate, endDate } = shown;
    // A copy, so the form keeps its "YYYY-MM" months and can be sent again after a refusal.
    const asset = {
      ...shown,
      startDate: getFirstDayOfMonth(startDate),
      endDate: getFirstDayOfMonth(endDate),
    };
    return this.assetId ? this.assetService.doneAsset(asset) : this.assetService.createAsset(asset);
  }
}
