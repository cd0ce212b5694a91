/*
 * Sends the requests about fixed assets: each method pairs a server action with the reader for its
 * answer and the parameters it needs. An asset begins with gotoCreateAsset or createAsset, is
 * written by saveAsset, updateAsset or doneAsset, and is later scrapped, restored or deleted by
 * id. The service keeps no state of its own, and its methods are arrow functions, so they can be
 * handed over as callbacks without losing `this`.
 */
import { Injectable } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord, asText } from '@app/core/util/readers';
import { Asset } from '../entity/asset';

/**
 * Shared by the four methods that write an asset, so a name added here goes out with all of them.
 * `satisfies` makes the compiler refuse a name that Asset lacks. `assetId` is added by the methods
 * that write an existing asset.
 */
const ASSET_FIELDS = [
  'custRef',
  'name',
  'mnySrc',
  'residualRate',
  'mny',
  'buyDate',
  'kind',
  'depreciateStmtId',
  'costStmtId',
  'depreciateMon',
  'depreciateMonRate',
  'startDate',
  'endDate',
  'catgyName',
  'model',
  'descri',
] satisfies (keyof Asset)[];

/** The company's fixed assets. */
@Injectable({ providedIn: 'root' })
export class AssetService extends ActionService {
  /** Has the server make a draft. */
  gotoCreateAsset = () => this.ask('asset/gotoCreateAsset.action', asRecord(Asset));
  createAsset = (asset: Asset) =>
    this.ask('asset/createAsset.action', asOutcome, fields('asset', asset, ASSET_FIELDS));

  /**
   * Sends the same fields as saveAsset and updateAsset, so edits not yet saved go along with this
   * step. Only the action differs.
   */
  doneAsset = (asset: Asset) =>
    this.ask(
      'asset/doneAsset.action',
      asOutcome,
      fields('asset', asset, ['assetId', ...ASSET_FIELDS]),
    );

  saveAsset = (asset: Asset) =>
    this.ask(
      'asset/saveAsset.action',
      asOutcome,
      fields('asset', asset, ['assetId', ...ASSET_FIELDS]),
    );

  updateAsset = (asset: Asset) =>
    this.ask(
      'asset/updateAsset.action',
      asOutcome,
      fields('asset', asset, ['assetId', ...ASSET_FIELDS]),
    );

  scrapAsset = (assetIdList: Ids) =>
    this.ask('asset/scrapAsset.action', asMessage, { assetIdList });
  undoScrapAsset = (assetIdList: Ids) =>
    this.ask('asset/undoScrapAsset.action', asMessage, { assetIdList });
  deleteAssetList = (assetIdList: Ids) =>
    this.ask('asset/deleteAssetList.action', asMessage, { assetIdList });
  deleteAssetListByStat = (assetIdList: Ids) =>
    this.ask('asset/deleteAssetListByStat.action', asMessage, { assetIdList });
  getAssetById = (assetId: Id) =>
    this.ask('asset/getAssetById.action', asRecord(Asset), { assetId });

  /**
   * Only these criteria are sent: `kind` set on `asset`, for example, does not narrow the list.
   */
  getAssetList = (asset: Asset) =>
    this.ask(
      'asset/getAssetList.action',
      asList(Asset),
      fields('asset', asset, ['name', 'stat', ...PERIOD_AND_PAGING]),
    );

  /** The next code of the company's asset sequence. */
  getAssetAutoRef = () =>
    this.ask('system/getCustSeqValByName.action', asText, {
      'custSeq.name': TypeParam.CUSTSEQ_ASSET_CODE,
    });
}
