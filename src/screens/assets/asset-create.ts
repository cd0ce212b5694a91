import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { getFirstDayOfMonth, getMonthOffMonth } from '@app/core/util/data-converter';
import { Asset, depreciableValue, isDepreciated, monthlyRate } from '@app/fms/entity/asset';
import { AssetService } from '@app/fms/service/asset-service';
import { ChartOfAccountService } from '@app/fms/service/chart-of-account-service';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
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
    const reply = assetId ? this.assetService.getAssetById(assetId) : this.initAssetRef();
    return mapReply(reply, asShown);
  }

  private initAssetRef(): Reply<Asset> {
    return mapReply(this.assetService.getAssetAutoRef(), (custRef) =>
      Object.assign(new Asset(), { custRef }),
    );
  }

  protected updateResidualRate(asset: Asset): void {
    asset.mny = depreciableValue(asset);
    asset.depreciateMonRate = monthlyRate(asset);
  }

  protected updateDepreciatedMonth(asset: Asset): void {
    asset.depreciateMonRate = monthlyRate(asset);
    this.changeStartDate(asset);
  }

  protected changeStartDate(asset: Asset): void {
    asset.endDate = getMonthOffMonth(asset.startDate, asset.depreciateMon ?? 0);
  }

  protected write(shown: Asset): Reply {
    const { startDate, endDate } = shown;
    const asset = {
      ...shown,
      startDate: getFirstDayOfMonth(startDate),
      endDate: getFirstDayOfMonth(endDate),
    };
    return this.assetId ? this.assetService.doneAsset(asset) : this.assetService.createAsset(asset);
  }
}
