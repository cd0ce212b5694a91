import { FuncParam } from '@app/core/entity/func-param';
import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { isAssetScrapped, isDeleteable, isDisable } from '@app/core/entity/status-rules';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { depreciableValue, isDepreciated, monthlyRate } from '@app/fms/entity/asset';
import { Account } from '@server/areas/ledger/account';
import { AccountUse } from '@server/areas/ledger/account-use';
import { findAccount } from '@server/areas/ledger/book';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { byId, list } from '@server/channel/standard-actions';
import { createDocument, editDocument, setListedState } from '@server/documents/changes';
import { nextInSequence } from '@server/documents/numbers';
import { monthEnd } from '@server/store/days';
import { Store } from '@server/store/store';
import { assets, StoredAsset } from './tables';

const { COMMON_CREATING, COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;

const MOST_MONTHS = 600;

export const assetActions: Area = requireRight([FuncParam.ASSETMGT], {
  getAssetList: list(assets),
  getAssetById: byId(assets),

  gotoCreateAsset: (call) => createDraft(call, nextInSequence(call, TypeParam.CUSTSEQ_ASSET_CODE)),
  createAsset: (call) => finish(call, createDraft(call, '').assetId),
  doneAsset: (call) => finish(call, call.id(assets)),

  scrapAsset: (call) =>
    setListedState(assets, isScrappable, { stat: COMMON_UNACTIVE, scrapDate: today() })(call),
  undoScrapAsset: setListedState(assets, ({ stat }) => isAssetScrapped(stat), {
    stat: COMMON_ACTIVE,
    scrapDate: '',
  }),
  deleteAssetList: setListedState(assets, ({ stat }) => isDeleteable(stat), {
    stat: COMMON_DELETE,
  }),
});

function createDraft(call: Call, custRef: string): StoredAsset {
  return createDocument(call, assets, { custRef, stat: COMMON_CREATING });
}

function isScrappable({ stat, buyDate }: StoredAsset): boolean {
  if (buyDate > today()) refuse('An asset can not be scrapped before its purchase date');
  return isDisable(stat);
}

/** Stores the form, and puts the asset on the books. */
function finish(call: Call, assetId: number): string {
  editDocument(call, assets, assetId, (stored) => {
    const asset = { ...stored, ...call.record(assets) };
    asset.mnySrc = cents(asset.mnySrc);
    checkAsset(asset);
    if (isDepreciated(asset)) checkDepreciation(asset);
    call.store.update(assets, assetId, {
      ...asset,
      ...accountsOf(call.store, asset),
      ...figuresOf(asset),
      stat: COMMON_ACTIVE,
    });
  });
  return 'Save successfully';
}

function checkAsset(asset: StoredAsset): void {
  if (!asset.custRef.trim()) refuse('Please enter the reference');
  if (!asset.name.trim()) refuse('Please enter the name');
  if (!asset.buyDate) refuse('Please select the date');
  if (!asset.mnySrc) refuse('Please enter the original value');
  if (asset.residualRate > 100) refuse('The residual rate can not be above 100');
  if (!asset.catgyName.trim() || !asset.model.trim()) {
    refuse('Please enter the category and the model');
  }
}

function checkDepreciation({ depreciateMon, startDate, buyDate }: StoredAsset): void {
  if (!depreciateMon || depreciateMon > MOST_MONTHS) {
    refuse('Please enter from 1 to {{count}} months', { count: MOST_MONTHS });
  }
  if (!startDate || monthEnd(startDate) < buyDate) {
    refuse('Depreciation can not start before the month of the purchase');
  }
}

/** The accounts that the form names, else the usual ones, so that the asset shows where it is booked. */
function accountsOf(store: Store, asset: StoredAsset): Partial<StoredAsset> {
  const accumulated = findAccount(
    store,
    asset.depreciateStmtId || Account.ACCUMULATED_DEPRECIATION,
  );
  const cost = findAccount(store, asset.costStmtId || Account.DEPRECIATION);
  const isExpense = cost.catgyVal === TypeParam.STMT_CATGY_T_MAIN_EXPENSES;
  if (accumulated.kind !== AccountUse.DEPRECIATION || !isExpense)
    refuse('Please select an account');
  return { depreciateStmtId: accumulated.stmtId, costStmtId: cost.stmtId };
}

/** What the form shows as worked out. Its own figures aren't trusted. */
function figuresOf(asset: StoredAsset): Partial<StoredAsset> {
  const lastDay = isDepreciated(asset) && monthEnd(asset.startDate, asset.depreciateMon - 1);
  return {
    mny: cents(depreciableValue(asset)),
    depreciateMonRate: monthlyRate(asset),
    endDate: lastDay ? `${lastDay.slice(0, 7)}-01` : '',
  };
}
