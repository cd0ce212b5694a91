/*
 * Drives the stock screens against a test server, each test through a whole course of work. The
 * first covers how a search and a scan narrow the list, the next two follow a quantity from an
 * addition through a decrease to the detail screen, once for a company and once for a warehouse,
 * and the last clears the shared filter. Products are put in the server's store directly, while
 * stock is changed through the screens, so the expected quantities result from the steps before
 * them.
 */
import { TestBed } from '@angular/core/testing';
import { SystemParam } from '@app/core/entity/system-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Invt } from '@app/wms/entity/invt';
import { Dialogs } from '@screens/base/dialogs/dialogs';
import { choicesFor } from '@screens/shared/list/row-options';
import { invtIdOf } from '@server/areas/stock/records';
import { storageAreas, storageSpaces } from '@server/areas/stock/tables';
import { addProduct } from '@server/testing/products';
import { demoUsers, open, OpenedScreen } from '@testing/open';
import { InvtAdd } from './invt-add';
import { InvtAddForWH } from './invt-add-for-wh';
import { InvtDecrease } from './invt-decrease';
import { InvtDecreaseForWH } from './invt-decrease-for-wh';
import { InvtDetail } from './invt-detail';
import { InvtDetailForWH } from './invt-detail-for-wh';
import { InvtFilter } from './invt-filter';
import { InvtMgt } from './invt-mgt';
import { StockDetail } from './stock-detail';

const [mei, siti] = demoUsers('mei', 'siti');
const { RS_YES: invt } = SystemParam;
const names = (rows?: Invt[]) => rows?.map(({ prodName }) => prodName);
/**
 * The menu texts that the open record offers at this moment, which depend on the user's rights and
 * on whose record it is.
 */
const actionsOf = ({ screen }: OpenedScreen<StockDetail>) =>
  choicesFor(screen.record!, screen.options).map(({ text }) => text);

it('keeps a search as long as its word stands there, and a scan until it is shown again', async () => {
  // Twelve names exceed the page size of 10, so a second page exists. Numbering from 10 to 21
  // keeps two digits throughout, which makes the order by name the same as the order here.
  const bolts = Array.from({ length: 12 }, (_, at) => `Zinc bolt ${at + 10}`);
  for (const name of bolts) addProduct(mei, { name, invt, barcode: name });
  const { screen, dialogs, text, waitForReplies } = await open(InvtMgt, { as: 'mei' });
  // Taken before any search, to compare with the list once nothing narrows it.
  const firstPage = names(screen.rows);

  await screen.searchCurrData('zinc');
  await screen.loader.more();
  expect(names(screen.rows)).toEqual(bolts);
  await screen.refresh();
  expect(names(screen.rows)).toEqual(bolts);
  await waitForReplies();
  expect(text()).toMatch(/Zinc bolt 10 0 Zinc bolt 11 0/);

  // The scanner asks through the mocked prompt. The first answer is the barcode of "Zinc bolt 13",
  // and later ones are "?", which no product has.
  vi.mocked(TestBed.inject(Dialogs).prompt).mockResolvedValueOnce(bolts[3]).mockResolvedValue('?');
  await screen.openScanProd();
  await screen.openScanProd();
  // The failed second scan reports an error and leaves the result of the first in place.
  expect(dialogs.alertError).toHaveBeenCalledOnce();
  expect(names(screen.rows)).toEqual([bolts[3]]);

  // The scan emptied the search word and the refresh drops the scanned product, so the full list
  // is back rather than the search for "zinc".
  await screen.refresh();
  expect(names(screen.rows)).toEqual(firstPage);
});

it("changes a company's stock by hand, and shows its batches and its log", async () => {
  const { prodId: invtId } = addProduct(siti, { name: 'Cups & Lids', unit: 'box', invt });
  const options = { as: 'siti', params: { invtId } };
  const add = await open(InvtAdd, options);
  Object.assign(add.screen.goods, { qty: 10, batchRef: 'B7', date1: '2031-05-31' });
  add.screen.log.text1 = 'Count 1';
  await add.screen.saveAndClose();
  expect(add.navigation.close).toHaveBeenCalled();

  const decrease = await open(InvtDecrease, options);
  // One more than the 10 in stock, and still without a reference. The missing reference is
  // reported first, and the shortage only once the reference is filled in.
  decrease.screen.goods.qty = 11;
  await decrease.screen.saveAndClose();
  expect(decrease.dialogs.alertError).toHaveBeenCalledWith('Please enter the reference');
  decrease.screen.log.text1 = 'Broken';
  await decrease.screen.saveAndClose();
  expect(decrease.dialogs.alertError).toHaveBeenCalledWith(
    'Not enough stock of Cups & Lids: 10 available',
  );
  // Neither refusal closes the screen, so the same form can be corrected and saved again.
  expect(decrease.navigation.close).not.toHaveBeenCalled();
  decrease.screen.goods.qty = 4;
  await decrease.screen.saveAndClose();

  const detail = await open(InvtDetail, options);
  // 10 added less 4 taken leaves 6, both for the record and for its only batch.
  expect(detail.text()).toContain('Cups & Lids 6 / box');
  expect(detail.text()).toContain(
    'Total: 10 · Used: 4 Batch Number: B7 Expired Date: 2031-05-31 6',
  );
  expect(actionsOf(detail)).toEqual(expect.arrayContaining(['Serial Number', 'Manual add']));
  detail.screen.currData = 'log';
  await detail.waitForReplies();
  expect(detail.text()).toMatch(/Manual decrease .* 4 Manual add Ref.: Count 1 .* 10/);
});

it("changes a warehouse's stock in a space, which another area clears", async () => {
  const { prodId } = addProduct(mei, { name: 'Twine', invt });
  // The warehouse is the one that owns this space. Its stock record has an id of its own, made
  // from the product and the owner.
  const { owner, storageAreaId, storageSpaceId, name } = mei.store.first(storageSpaces, {})!;
  mei.do('warehouse/createStorageArea', { storageArea: { owner, custRef: 'L', name: 'Loft' } });
  const loft = mei.store.first(storageAreas, { name: 'Loft' })!;
  const invtId = invtIdOf(prodId, owner);

  const { screen, fixture, text, waitForReplies } = await open(InvtAddForWH, {
    as: 'mei',
    params: { invtId },
  });
  // This list is static, so the same two elements serve throughout: 0 is the area and 1 the space.
  const selects = (fixture.nativeElement as HTMLElement).querySelectorAll('ion-select');
  // Imitates the event by which an `ion-select` reports a choice, then waits for the replies that
  // the choice sets off.
  const choose = (at: number, value: number) => {
    selects[at].dispatchEvent(new CustomEvent('ionChange', { detail: { value } }));
    return waitForReplies();
  };
  await choose(0, storageAreaId);
  await choose(1, storageSpaceId);
  // A space belongs to one area, so changing the area has to drop the space chosen before.
  // Otherwise goods could be posted to a space outside the area shown.
  await choose(0, loft.storageAreaId);
  expect(screen.goods.storageSpaceId).toBe(0);
  expect(text()).not.toContain(name);
  await choose(0, storageAreaId);
  await choose(1, storageSpaceId);
  screen.goods.qty = 9;
  screen.log.text1 = 'Count 2';
  await screen.saveAndClose();

  const decrease = await open(InvtDecreaseForWH, { as: 'mei', params: { invtId } });
  // The space is set on the goods directly, as the selects have been tested above.
  Object.assign(decrease.screen.goods, { qty: 2, storageSpaceId });
  decrease.screen.log.text1 = 'Frayed';
  await decrease.screen.saveAndClose();

  const stored = await open(InvtDetailForWH, { as: 'mei', params: { invtId, whInvt: true } });
  // 9 added less 2 taken leaves 7 in the space.
  expect(stored.text()).toMatch(new RegExp(`${name} Store Date: \\S+ 7`));
  // The list is compared whole, because the product ID and serial number actions belong to the
  // company's record alone.
  expect(actionsOf(stored)).toEqual(['Manual add', 'Manual decrease']);
  // The company's own record goes by the product's id. It shows the warehouse's 7, but offers no
  // manual change, since this company keeps its stock in warehouses.
  const total = await open(InvtDetail, { as: 'mei', params: { invtId: prodId } });
  expect(total.screen.record?.qty).toBe(7);
  expect(actionsOf(total)).not.toContain('Manual add');
});

it('lifts the shared stock filter by "Clear", and answers nothing', async () => {
  const { fixture, navigation } = await open(InvtFilter, { as: 'mei' });
  const shared = TestBed.inject(ShareDataService);
  // A filter has to be set first, or finding null afterwards would prove nothing.
  shared.filterInvt = new Invt();
  (fixture.nativeElement as HTMLElement)
    .querySelector<HTMLElement>('footer-bar ion-button')!
    .click();
  expect(shared.filterInvt).toBeNull();
  expect(navigation.close).toHaveBeenCalledOnce();
});
