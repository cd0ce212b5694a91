import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord, asText } from '@app/core/util/readers';
import { Asset } from '../entity/asset';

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
export class AssetService {
  private readonly _requestService = inject(RequestService);

  /** Has the server make a draft. */
  gotoCreateAsset(): Reply<Asset> {
    return this._requestService.requestByPostWithToken({
      url: 'asset/gotoCreateAsset.action',
      read: asRecord(Asset),
    });
  }

  createAsset(asset: Asset): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'asset/createAsset.action',
      params: fields('asset', asset, ASSET_FIELDS),
      read: asOutcome,
    });
  }

  doneAsset(asset: Asset): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'asset/doneAsset.action',
      params: fields('asset', asset, ['assetId', ...ASSET_FIELDS]),
      read: asOutcome,
    });
  }

  saveAsset(asset: Asset): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'asset/saveAsset.action',
      params: fields('asset', asset, ['assetId', ...ASSET_FIELDS]),
      read: asOutcome,
    });
  }

  updateAsset(asset: Asset): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'asset/updateAsset.action',
      params: fields('asset', asset, ['assetId', ...ASSET_FIELDS]),
      read: asOutcome,
    });
  }

  scrapAsset(assetIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'asset/scrapAsset.action',
      params: { assetIdList },
      read: asMessage,
    });
  }

  undoScrapAsset(assetIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'asset/undoScrapAsset.action',
      params: { assetIdList },
      read: asMessage,
    });
  }

  deleteAssetList(assetIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'asset/deleteAssetList.action',
      params: { assetIdList },
      read: asMessage,
    });
  }

  deleteAssetListByStat(assetIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'asset/deleteAssetListByStat.action',
      params: { assetIdList },
      read: asMessage,
    });
  }

  getAssetById(assetId: Id): Reply<Asset> {
    return this._requestService.requestByPostWithToken({
      url: 'asset/getAssetById.action',
      params: { assetId },
      read: asRecord(Asset),
    });
  }

  getAssetList(asset: Asset): Reply<Asset[]> {
    return this._requestService.requestByPostWithToken({
      url: 'asset/getAssetList.action',
      params: fields('asset', asset, ['name', 'stat', ...PERIOD_AND_PAGING]),
      read: asList(Asset),
    });
  }

  /** The next code of the company's asset sequence. */
  getAssetAutoRef(): Reply<string> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCustSeqValByName.action',
      params: { 'custSeq.name': TypeParam.CUSTSEQ_ASSET_CODE },
      read: asText,
    });
  }
}
