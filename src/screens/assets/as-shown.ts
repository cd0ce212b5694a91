import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { getDayFromDB } from '@app/core/util/data-converter';
import { Asset, isDepreciated } from '@app/fms/entity/asset';

/** An asset with its months as "YYYY-MM", and today in place of the dates that it lacks. */
export function asShown(asset: Asset): Asset {
  return {
    ...asset,
    kind: isDepreciated(asset) ? SystemParam.RS_YES : SystemParam.RS_NO,
    buyDate: getDayFromDB(asset.buyDate) || today(),
    startDate: monthOf(asset.startDate),
    endDate: monthOf(asset.endDate),
  };
}

/** Unlike `getMonthFromDB`, this also reads a day that comes without a time. */
function monthOf(date?: string): string {
  return (date || today()).slice(0, 'YYYY-MM'.length);
}
