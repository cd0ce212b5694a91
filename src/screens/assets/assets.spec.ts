/*
 * Tests the asset screens against a demo server, signed in as one demo user. `addAsset` prepares
 * data through server actions, `open` renders a screen, and the checks look at its text, its
 * posted requests and its navigation. The tests share one store, so each adds the asset it needs
 * and finds it by id or name.
 */
import { By } from '@angular/platform-browser';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { assets, AssetRow } from '@server/areas/assets/tables';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { breakServer } from '@testing/faults';
import { demoUsers, open, OpenedScreen } from '@testing/open';
import { AssetCreate } from './asset-create';
import { AssetDetail } from './asset-detail';
import { AssetMgt } from './asset-mgt';

const [mei] = demoUsers('mei');
const { store } = mei;

/**
 * Takes the same two steps as the app, a draft and then its completion. Values in `form` come last
 * and so override the defaults.
 */
function addAsset(name: string, form = {}): number {
  const { assetId } = mei.do('asset/gotoCreateAsset', {}) as AssetRow;
  const bought = { catgyName: 'Tools', model: 'T1', buyDate: '2024-01-15', mnySrc: 500 };
  mei.do('asset/doneAsset', { asset: { assetId, name, ...bought, ...form } });
  return assetId;
}

/**
 * Finds each field by its label and raises its `valueChange`, in the order in which the values are
 * written.
 */
function enter({ fixture }: OpenedScreen<unknown>, values: Record<string, unknown>): void {
  for (const [label, value] of Object.entries(values)) {
    const field = fixture.debugElement.query(By.css(`[label="${label}"]`));
    field.triggerEventHandler('valueChange', value);
    // Renders after every value, because a field may exist only once an earlier one is set:
    // "Depreciated" has to come before "Depreciated Month".
    fixture.detectChanges();
  }
}

it('works out the figures as they are typed, and sends the same months after a refusal', async () => {
  const opened = await open(AssetCreate, { as: 'mei' });
  const { screen, text, dialogs, posted } = opened;
  expect(screen.record).toMatchObject({ buyDate: today(), startDate: today().slice(0, 7) });
  // A new asset is not depreciated, so the end month is not shown yet.
  expect(text()).not.toContain('End Month');

  enter(opened, { 'Purchase Date': '2024-01-15', 'Residual Rate': 5, 'Original Value': 10_000 });
  enter(opened, { Depreciated: SystemParam.RS_YES, 'Depreciated Month': 12 });
  enter(opened, { 'Start Month': '2024-01', Category: 'Machines', Model: 'L2' });
  // 5 percent of 10,000 is 500, which leaves 9,500; spread over 12 months that is 791.67, or 7.92
  // percent of the original value.
  expect(text()).toMatch(/Residual Value 9,500.00 .* Rate 7.92 .*End Month 2024-12/);

  await screen.saveAndClose();
  expect(dialogs.alertError).toHaveBeenCalledWith('Please enter the name');
  enter(opened, { Name: 'Lathe' });
  await screen.saveAndClose();
  // Index 1 is the second attempt, since the refused one was posted too. Its months must again be
  // whole days made from "2024-01" and "2024-12".
  expect(posted('asset/createAsset')[1]).toMatchObject({
    'asset.custRef': expect.stringMatching(/^\d+$/),
    'asset.startDate': '2024-01-01',
    'asset.endDate': '2024-12-01',
  });
  expect(dialogs.showSuccess).toHaveBeenCalledWith('Save successfully');
});

it('saves nothing over an asset that has failed to load', async () => {
  const params = { assetId: addAsset('Drill') };
  // Has to come before `open`, so that the screen's first read is the one refused.
  await breakServer('refusing', /getAssetById/);
  const { screen, posted } = await open(AssetCreate, { as: 'mei', params });
  await screen.saveAndClose();
  expect(posted('asset/doneAsset')).toEqual([]);
});

it('shows a depreciated asset with the names of its accounts', async () => {
  const costStmtId = findAccount(store, Account.RENT).stmtId;
  // No end month is given, yet 2025-01 is expected below: November, December and January make
  // three months.
  const depreciation = { kind: SystemParam.RS_YES, depreciateMon: 3, startDate: '2024-11-01' };
  const params = { assetId: addAsset('Saw', { ...depreciation, costStmtId }) };
  const { text } = await open(AssetDetail, { as: 'mei', params });
  expect(text()).toMatch(
    /Accumulated depreciation Cost Account Rent .* Start Month 2024-11 End Month 2025-01/,
  );
});

it('searches by name, scraps and restores in place, and begins a draft', async () => {
  const assetId = addAsset('zinc press');
  const { screen, text, navigation, waitForReplies } = await open(AssetMgt, { as: 'mei' });
  // The capital differs from the stored "zinc press", so this also checks that the search ignores
  // case.
  await screen.searchCurrAsset('Zinc');
  // The same row object is used to the end, so the options offered after each choice show whether
  // that row itself was updated.
  const [row] = screen.rows!;
  const offered = () => screen.options.filter(({ show }) => show!(row));
  const choose = async (option: string) => {
    await offered()
      .find((one) => one.text === option)!
      .run(row);
    // The options are read again only after the replies are in, when the new status has reached
    // the row.
    await waitForReplies();
    return offered().map((one) => one.text);
  };

  expect(await choose('Scrap')).toEqual(['Undo Scrap', 'Delete']);
  // The leading Z is the row's index letter, a capital although the name begins with a small one.
  expect(text()).toMatch(/Z zinc press \d+ Scrapped/);
  expect(await choose('Undo Scrap')).toEqual(['Edit', 'Scrap']);
  await choose('Edit');
  expect(navigation.push).toHaveBeenCalledWith('AssetCreate', { assetId });
  // The asset was restored above and has to be scrapped again, because Delete is not offered for
  // an active one.
  await choose('Scrap');
  await choose('Delete');
  expect(screen.rows).toEqual([]);

  await screen.gotoAddAsset();
  // The draft is found by its empty name, which sets it apart from what `addAsset` makes.
  const draft = store.first(assets, { name: '' })!;
  expect(navigation.push).toHaveBeenLastCalledWith('AssetCreate', { assetId: draft.assetId });
});
