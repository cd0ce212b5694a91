/*
 * Runs the asset actions as a demo user and checks the amounts that they leave in the ledger. All
 * tests share one store, so each makes its own asset and reads only the ledger lines that carry
 * the asset's id as owner. The clock stands at 29 April 2024 while the tests run, which decides
 * how many months count when an asset is scrapped. After each test the books as a whole are
 * checked.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Asset } from '@app/fms/entity/asset';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { ledgerLines } from '@server/areas/ledger/tables';
import { balancesOf, checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { assets, AssetRow } from './tables';

const { BANK, FIXED_ASSETS, ACCUMULATED_DEPRECIATION, DEPRECIATION, SUNDRY_EXPENSES } = Account;
const { STMTLOG_T_ASSET: type } = TypeParam;

const [mei, arun] = openDemo().users('mei', 'arun');
const { store } = mei;
const idOf = (account: Account) => findAccount(store, account).stmtId;

/**
 * An original value of 1000 over three months doesn't divide evenly, which brings the rounding to
 * light.
 */
const LATHE = {
  custRef: 'A-1',
  name: 'Lathe',
  catgyName: 'Machines',
  model: 'L2',
  buyDate: '2024-01-15',
  mnySrc: 1000,
  residualRate: 0,
  kind: SystemParam.RS_YES,
  depreciateMon: 3,
  startDate: '2024-01-01',
};

/**
 * The given form is spread last, so an assetId in it saves that existing asset instead of the new
 * draft. The id returned is still the draft's.
 */
function finish(form: Partial<Asset>): number {
  const { assetId } = mei.do('asset/gotoCreateAsset', {}) as AssetRow;
  mei.do('asset/doneAsset', { asset: { ...LATHE, assetId, ...form } });
  return assetId;
}

/**
 * The balances come in the order of the accounts asked for; debits count as positive and credits
 * as negative.
 */
function booked(owner: number, ...accounts: Account[]): number[] {
  return balancesOf(store, accounts, { type, owner });
}

function monthly(owner: number, account: Account): [string, number][] {
  const lines = store.find(ledgerLines, { type, owner, stmtId: idOf(account) });
  return lines.map(({ day, amount }) => [day, amount]);
}

// The demo is opened while the file loads, before this hook sets the day.
beforeAll(() => void vi.setSystemTime('2024-04-29T12:00'));
afterAll(() => vi.useRealTimers());
afterEach(() => checkBooks(store));

it('writes an asset off to the cent at the month ends, and anew after a change', () => {
  // The three figures sent here are wrong and get replaced by those worked out from the value, the
  // rate and the months.
  const assetId = finish({ mny: 1, depreciateMonRate: 1, endDate: '2030-01-01' });
  expect(store.get(assets, assetId)).toMatchObject({
    stat: StatusParam.COMMON_ACTIVE,
    mny: 1000,
    depreciateMonRate: 33.33,
    endDate: '2024-03-01',
  });
  // The totals after each month are 333.33, 666.67 and 1000, so the odd cent falls into the second
  // month.
  expect(monthly(assetId, DEPRECIATION)).toEqual([
    ['2024-01-31', 333.33],
    ['2024-02-29', 333.34],
    ['2024-03-31', 333.33],
  ]);

  // Only the changed fields are sent; the others come from the stored asset. A residual rate of 10
  // leaves 900 to write off, and nothing remains on the account used before.
  const change = { assetId, residualRate: 10, costStmtId: idOf(Account.RENT) };
  mei.do('asset/doneAsset', { asset: change });
  expect(booked(assetId, DEPRECIATION, Account.RENT)).toEqual([0, 900]);

  mei.do('asset/doneAsset', { asset: { assetId, kind: SystemParam.RS_NO } });
  expect(booked(assetId, FIXED_ASSETS, BANK, ACCUMULATED_DEPRECIATION)).toEqual([1000, -1000, 0]);
  // The form shows the months again when depreciation is switched back on.
  expect(store.get(assets, assetId)?.endDate).toBe('2024-03-01');
});

it('scraps an asset at what is left of it, takes that back, and deletes only a scrapped one', () => {
  // 960 over 12 months is 80 a month. By 29 April three month ends have passed, so 240 is written
  // off and 760 is left to scrap.
  const assetIdList = finish({ residualRate: 4, depreciateMon: 12 });
  const accounts = [FIXED_ASSETS, ACCUMULATED_DEPRECIATION, DEPRECIATION, SUNDRY_EXPENSES];
  const act = (action: string) => mei.do(`asset/${action}`, { assetIdList });
  expect(() => act('deleteAssetList')).toThrow('This can no longer be changed');

  act('scrapAsset');
  expect(booked(assetIdList, ...accounts)).toEqual([0, 0, 240, 760]);
  expect(() => finish({ assetId: assetIdList })).toThrow('This can no longer be changed');

  act('undoScrapAsset');
  // Taking the scrapping back books all 12 months again, those to come included.
  expect(booked(assetIdList, ...accounts)).toEqual([1000, -960, 960, 0]);

  act('scrapAsset');
  act('deleteAssetList');
  // Deleting a scrapped asset leaves its ledger lines as they were.
  expect(booked(assetIdList, ...accounts, BANK)).toEqual([0, 0, 240, 760, -1000]);
});

it('scraps an asset that is still to be bought on its purchase date', () => {
  // April's depreciation would fall on the 30th, after the scrapping on the 29th, so the full 1000
  // is expensed.
  const assetIdList = finish({ buyDate: '2024-04-30', startDate: '2024-04-01' });
  mei.do('asset/scrapAsset', { assetIdList });
  expect(monthly(assetIdList, SUNDRY_EXPENSES)).toEqual([['2024-04-30', 1000]]);
});

it.each<[Partial<Asset>, string]>([
  [{ name: ' ' }, 'Please enter the name'],
  [{ mnySrc: 0.001 }, 'Please enter the original value'],
  [{ residualRate: 101 }, 'can not be above 100'],
  [{ depreciateMon: 0 }, 'from 1 to'],
  [{ depreciateMon: 601 }, 'from 1 to'],
  [{ startDate: '2023-12-01' }, 'before the month of the purchase'],
  [{ depreciateStmtId: idOf(BANK) }, 'does not exist'],
  [{ costStmtId: idOf(Account.PAYABLE) }, 'does not exist'],
])('refuses %j', (form, refusal) => {
  expect(() => finish(form)).toThrow(refusal);
});

it('is closed to those who do not manage assets', () => {
  expect(() => arun.do('asset/getAssetList', {})).toThrow('right');
});
