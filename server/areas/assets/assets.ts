/*
 * Takes an asset from draft through use and scrapping to deletion, for callers with the right to
 * manage assets. A save lays the form over the stored asset, checks the result, fills in accounts
 * and figures and makes the asset active. Scrapping, its undoing and deletion change the status,
 * each under a condition on the present one.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { isAssetScrapped, isDeleteable, isDisable } from '@app/core/entity/status-rules';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { depreciableValue, isDepreciated, monthlyRate } from '@app/fms/entity/asset';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import {
  ASSET_COST_ACCOUNTS,
  checkChosenAccount,
  DEPRECIATION_ACCOUNTS,
} from '@server/areas/ledger/chosen-account';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { checkMonthCount, isMonthCount } from '@server/channel/period';
import { refuse } from '@server/channel/refusal';
import { byId, list } from '@server/channel/standard-actions';
import {
  createDocument,
  editDocument,
  setListedState,
  setListedStatus,
} from '@server/documents/changes';
import { nextInSequence } from '@server/documents/numbers';
import { monthEnd, monthStart } from '@server/store/days';
import { Store } from '@server/store/store';
import { assets, AssetRow } from './tables';

const { COMMON_CREATING, COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;

export const assetActions: Area = requireRight([FuncParam.ASSETMGT], {
  getAssetList: list(assets),
  getAssetById: byId(assets),

  // This draft gets the next number as its reference. The one that createAsset makes starts with
  // an empty reference, so there the form has to bring one or the save is refused.
  gotoCreateAsset: (call) =>
    createDraft(call, nextInSequence(call.store, TypeParam.CUSTSEQ_ASSET_CODE)),
  createAsset: (call) => saveAsset(call, createDraft(call, '').assetId),
  doneAsset: (call) => saveAsset(call, call.id(assets)),

  // The setter is made anew for each call so that today() is read then. Built once like the
  // entries below, it would keep the day on which the module was loaded.
  scrapAsset: (call) =>
    setListedState(assets, ({ stat }) => isDisable(stat), {
      stat: COMMON_UNACTIVE,
      scrapDate: today(),
    })(call),
  undoScrapAsset: setListedState(assets, ({ stat }) => isAssetScrapped(stat), {
    stat: COMMON_ACTIVE,
    scrapDate: '',
  }),
  deleteAssetList: setListedStatus(assets, COMMON_DELETE, isDeleteable),
});

function createDraft(call: Call, custRef: string): AssetRow {
  return createDocument(call, assets, { custRef, stat: COMMON_CREATING });
}

/** Stores the form, and puts the asset on the books. */
function saveAsset(call: Call, assetId: number): string {
  editDocument(call, assets, assetId, (stored) => {
    // Fields that the form leaves out keep their stored values, so the checks below see the whole
    // asset even after a partial change.
    const asset = { ...stored, ...call.record(assets) };
    // Rounding comes before the checks: 0.001 becomes 0 and is refused as a missing value.
    asset.mnySrc = cents(asset.mnySrc);
    checkAsset(asset);
    if (isDepreciated(asset)) checkDepreciation(asset);
    // The order of the spreads matters: accounts, figures and status come after the form's fields
    // and replace whatever it sent for them.
    call.store.update(assets, assetId, {
      ...asset,
      ...accountsOf(call.store, asset),
      ...figuresOf(asset),
      stat: COMMON_ACTIVE,
    });
  });
  return 'Save successfully';
}

function checkAsset(asset: AssetRow): void {
  if (!asset.custRef.trim()) refuse('Please enter the reference');
  if (!asset.name.trim()) refuse('Please enter the name');
  if (!asset.buyDate) refuse('Please select the date');
  if (!asset.mnySrc) refuse('Please enter the original value');
  if (asset.residualRate > 100) refuse('The residual rate can not be above 100');
  if (!asset.catgyName.trim() || !asset.model.trim()) {
    refuse('Please enter the category and the model');
  }
}

function checkDepreciation({ depreciateMon, startDate, buyDate }: AssetRow): void {
  checkMonthCount(depreciateMon);
  if (!startDate) refuse('Please select the date');
  // The end of the starting month counts, not the starting day. For a purchase on 2024-01-15, a
  // start on 2024-01-01 passes because January ends later, while 2023-12-01 is refused.
  if (monthEnd(startDate) < buyDate) {
    refuse('Depreciation can not start before the month of the purchase');
  }
}

/** The accounts that the form names, else the usual ones, so that the asset shows where it is booked. */
function accountsOf(store: Store, asset: AssetRow): Partial<AssetRow> {
  const { depreciateStmtId: accumulated, costStmtId: cost } = asset;
  // Chosen accounts are checked before the usual ones fill the gaps. Once saved, a filled-in
  // account is part of the stored asset, so the next save treats it as chosen.
  checkChosenAccount(store, accumulated, DEPRECIATION_ACCOUNTS);
  checkChosenAccount(store, cost, ASSET_COST_ACCOUNTS);
  return {
    depreciateStmtId: accumulated || findAccount(store, Account.ACCUMULATED_DEPRECIATION).stmtId,
    costStmtId: cost || findAccount(store, Account.DEPRECIATION).stmtId,
  };
}

/** What the form shows as worked out. Its own figures aren't trusted. */
function figuresOf(asset: AssetRow): Partial<AssetRow> {
  const { startDate, depreciateMon } = asset;
  // The months are tested again because they go unchecked for an asset that isn't depreciated. The
  // end doesn't depend on that switch, so it survives turning depreciation off. Three months from
  // 2024-01-01 end in the month of 2024-03-01, two months on.
  const hasEnd = startDate && isMonthCount(depreciateMon);
  return {
    mny: cents(depreciableValue(asset)),
    depreciateMonRate: monthlyRate(asset),
    endDate: hasEnd ? monthStart(startDate, depreciateMon - 1) : '',
  };
}
