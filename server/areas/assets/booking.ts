import { oneOf } from '@app/core/entity/code';
import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isDepreciated } from '@app/fms/entity/asset';
import { Account } from '@server/areas/ledger/account';
import { book, credit, debit, Entry } from '@server/areas/ledger/book';
import { monthEnd } from '@server/store/days';
import { Store } from '@server/store/store';
import { AssetRow } from './tables';

/** In use or scrapped. */
export const isDone = oneOf(StatusParam.COMMON_ACTIVE, StatusParam.COMMON_UNACTIVE);

export function bookAsset(store: Store, asset: AssetRow): void {
  const { assetId: id, custRef: ref, stat } = asset;
  book(store, { type: TypeParam.STMTLOG_T_ASSET, id, ref }, isDone(stat) ? entriesOf(asset) : []);
}

/** The purchase, every month's depreciation including those to come, and the scrapping. */
function entriesOf(asset: AssetRow): Entry[] {
  const { mnySrc, buyDate, scrapDate, costStmtId: cost, depreciateStmtId: accumulated } = asset;
  const monthEnds = depreciationDays(asset);

  const entries = [
    { day: buyDate, lines: [debit(Account.FIXED_ASSETS, mnySrc), credit(Account.BANK, mnySrc)] },
    ...monthEnds.map((day, month) => {
      const amount = writtenOff(asset, month + 1) - writtenOff(asset, month);
      return { day, lines: [debit(cost, amount), credit(accumulated, amount)] };
    }),
  ];
  if (!scrapDate) return entries;

  const depreciation = writtenOff(asset, monthEnds.length);
  const lines = [
    debit(accumulated, depreciation),
    debit(Account.SUNDRY_EXPENSES, mnySrc - depreciation),
    credit(Account.FIXED_ASSETS, mnySrc),
  ];
  // An asset whose purchase date is still to come leaves the books on the day that it enters them.
  return [...entries, { day: scrapDate < buyDate ? buyDate : scrapDate, lines }];
}

/** The ends of the months of depreciation, up to the day of the scrapping. */
function depreciationDays(asset: AssetRow): string[] {
  const { startDate, scrapDate } = asset;
  const length = isDepreciated(asset) ? asset.depreciateMon : 0;
  const days = Array.from({ length }, (_, month) => monthEnd(startDate, month));
  return days.filter((day) => !scrapDate || day <= scrapDate);
}

/** The total after so many months. Rounding totals, not months, lets no cent go astray. */
function writtenOff({ mny, depreciateMon }: AssetRow, months: number): number {
  return months && cents((mny * months) / depreciateMon);
}
