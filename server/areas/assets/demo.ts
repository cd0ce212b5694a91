/*
 * Gives the demo users their assets by way of the same two actions that a client calls, a draft
 * and then a save. The demo assets thus pass the same checks and get their accounts and figures
 * worked out like any other.
 */
import { SystemParam } from '@app/core/entity/system-param';
import { openingDay } from '@server/areas/ledger/demo';
import { DemoUsers } from '@server/demo/demo-user';
import { dayAfter, monthStart } from '@server/store/days';
import { AssetRow } from './tables';

const { RS_YES, RS_NO } = SystemParam;

/** An asset without months isn't depreciated. */
type DemoAsset = [name: string, catgyName: string, model: string, mnySrc: number, months: number];

const ASSETS: Record<string, DemoAsset[]> = {
  mei: [
    ['Delivery van', 'Vehicles', 'V200', 28_000, 96],
    ['Office laptops', 'Computers', 'LT-14', 4800, 36],
    ['Pallet racks', 'Warehouse', 'PR-3', 3600, 60],
    ['Painting in the lobby', 'Furnishings', 'Oil on canvas', 900, 0],
  ],
  chen: [
    ['叉车', '仓储设备', 'FD-30', 56_000, 96],
    ['办公电脑', '电子设备', 'LT-14', 18_000, 36],
  ],
  siti: [['Espresso machine', 'Kitchen', 'Twin group', 6500, 60]],
  raj: [['Label printer', 'Computers', 'LP-40', 720, 24]],
};

export function demo(user: DemoUsers): void {
  for (const [userName, rows] of Object.entries(ASSETS)) {
    const boss = user(userName);
    rows.forEach(([name, catgyName, model, mnySrc, depreciateMon], at) => {
      // A user's purchases lie nine days apart: 2, 11, 20 and 29 days after the opening day.
      const buyDate = dayAfter(openingDay(), 2 + 9 * at);
      const draft = boss.do('asset/gotoCreateAsset', {}) as AssetRow;
      // Depreciation starts on the first of the purchase month, which the check on the start date
      // allows.
      const depreciation = depreciateMon
        ? { kind: RS_YES, depreciateMon, residualRate: 5, startDate: monthStart(buyDate) }
        : { kind: RS_NO };
      // The draft comes first, so its id and reference number are kept.
      const asset = { ...draft, name, catgyName, model, mnySrc, buyDate, ...depreciation };
      boss.do('asset/doneAsset', { asset });
    });
  }
}
