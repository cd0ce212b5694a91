/*
 * Lists the assets and offers for each row the actions that its status allows. The query object is
 * kept for the life of the screen: a search changes its name and loads again, and `fetch` passes
 * it to the server. Actions that alter a row's status update that row, while a delete refreshes
 * the list.
 */
import { Component, inject } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import {
  isAssetEditable,
  isAssetScrapped,
  isDeleteable,
  isDisable,
} from '@app/core/entity/status-rules';
import { Asset } from '@app/fms/entity/asset';
import { AssetService } from '@app/fms/service/asset-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { AddButton } from '@screens/shared/list/add-button';
import { ListSearch } from '@screens/shared/list/list-search';
import { kit } from '@screens/shared/page/kit';

/** The company's fixed assets, by name. */
@Component({
  selector: 'asset-mgt',
  templateUrl: './asset-mgt.html',
  imports: [AddButton, ListSearch, kit],
})
export class AssetMgt extends ListPage<Asset, void, Asset> {
  private readonly assetService = inject(AssetService);

  readonly query = Object.assign(new Asset(), { name: '', ordering: 'asset.name ASC', size: 10 });

  /**
   * Each `show` tests the status of the row when it is called, so the offer changes with it:
   * scrapping an asset replaces Edit and Scrap by Undo Scrap and Delete.
   */
  override readonly options: RowOption<Asset>[] = [
    {
      text: 'Edit',
      show: ({ stat }) => isAssetEditable(stat),
      run: (asset) => this.gotoEditAsset(asset),
    },
    {
      text: 'Scrap',
      color: 'danger',
      show: ({ stat }) => isDisable(stat),
      run: (asset) => this.scrapAsset(asset),
    },
    {
      text: 'Undo Scrap',
      color: 'medium',
      show: ({ stat }) => isAssetScrapped(stat),
      run: (asset) => this.undoScrapAsset(asset),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: ({ stat }) => isDeleteable(stat),
      run: (asset) => this.deleteAsset(asset),
    },
  ];
  /**
   * A missing name is treated as empty, so `letterOf` gets a string.
   */
  protected readonly letter = ({ name = '' }: Asset) => this.letterOf(name);

  protected fetch(query: Asset) {
    return this.assetService.getAssetList(query);
  }

  searchCurrAsset(name: string): Promise<void> {
    this.query.name = name;
    return this.load();
  }

  /**
   * The server makes a draft first, and the form then opens with its id, as for an existing asset.
   * Saving it therefore completes the draft through `doneAsset` instead of creating another. When
   * no draft comes back, the list stays open.
   */
  async gotoAddAsset(): Promise<void> {
    const draft = await this.run(this.assetService.gotoCreateAsset());
    if (draft) await this.gotoEditAsset(draft);
  }

  protected gotoAssetDetail({ assetId }: Asset): Promise<void> {
    return this.navigation.push('AssetDetail', { assetId });
  }

  private gotoEditAsset({ assetId }: Asset): Promise<void> {
    return this.navigation.push('AssetCreate', { assetId });
  }

  /**
   * The new status is handed over with the reply, so the row can change in place without fetching
   * the list again.
   */
  private scrapAsset(asset: Asset): Promise<void> {
    const reply = this.assetService.scrapAsset(asset.assetId);
    return this.change(asset, reply, { stat: StatusParam.COMMON_UNACTIVE });
  }

  private undoScrapAsset(asset: Asset): Promise<void> {
    const reply = this.assetService.undoScrapAsset(asset.assetId);
    return this.change(asset, reply, { stat: StatusParam.COMMON_ACTIVE });
  }

  /**
   * The row has to leave the list, so this refreshes instead of changing the row's status.
   */
  private deleteAsset({ assetId }: Asset): Promise<void> {
    return this.changeAndRefresh(this.assetService.deleteAssetList(assetId));
  }
}
