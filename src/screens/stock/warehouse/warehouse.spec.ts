/*
 * Tests the warehouse screens from the first form to a change of status, and then a load that
 * fails. The first test creates a warehouse, an area and a space, taking the id of each parent
 * from the store for the next form, so these steps can't be reordered. The second makes the server
 * refuse to read a space and checks that saving then leaves the stored record alone.
 */
import { storageAreas, storageSpaces, warehouses } from '@server/areas/stock/tables';
import { breakServer, tryAgain } from '@testing/faults';
import { open } from '@testing/open';
import { StorageAreaCreate } from './storage-area-create';
import { StorageSpaceCreate } from './storage-space-create';
import { WHCreate } from './wh-create';
import { WHDetail } from './wh-detail';
import { WHMgt } from './wh-mgt';

const as = 'mei';

it('sets up a warehouse with an area and a space, and finds it by its name', async () => {
  const { screen, store, dialogs } = await open(WHCreate, { as });
  // The record has no name yet, so this save must be refused, and the same form then goes on to a
  // successful one.
  await screen.saveAndClose();
  expect(dialogs.alertError).toHaveBeenCalledWith('Please enter the name');
  screen.record!.name = 'Dock & Yard';
  await screen.saveAndClose();
  const { warehouseId } = store.first(warehouses, { name: 'Dock & Yard' })!;

  const area = await open(StorageAreaCreate, { as, params: { warehouseId } });
  area.screen.record!.name = 'Cold Room';
  // The name is filled in but custRef is not, so this save stops at the reference.
  await area.screen.saveAndClose();
  expect(area.dialogs.alertError).toHaveBeenCalledWith('Please enter the reference');
  area.screen.record!.custRef = 'C';
  await area.screen.saveAndClose();
  const { storageAreaId } = store.first(storageAreas, { owner: warehouseId })!;

  const space = await open(StorageSpaceCreate, { as, params: { warehouseId, storageAreaId } });
  Object.assign(space.screen.record!, { custRef: 'C-1', name: 'Freezer' });
  await space.screen.saveAndClose();

  const list = await open(WHMgt, { as });
  // Lower case and only part of the name, to show that the search ignores case and matches inside
  // a name.
  await list.screen.searchCurrWarehouse('dock');
  expect(list.screen.rows).toMatchObject([{ name: 'Dock & Yard' }]);

  const detail = await open(WHDetail, { as, params: { warehouseId } });
  // The area offers Disable before its space is listed, so it was enabled when it was created.
  expect(detail.text()).toContain('Dock & Yard Storage Area Add Cold Room Add Disable Freezer');
  const element = detail.fixture.nativeElement as HTMLElement;
  // Inside the card the danger button is the area's Disable, and after the click Enable takes its
  // place.
  element.querySelector<HTMLElement>('storage-area-card [color=danger]')!.click();
  await detail.waitForReplies();
  expect(detail.text()).toContain('Cold Room Add Enable Freezer');
});

it("saves no blanks over a space that didn't load", async () => {
  // The list is opened just to get at the store.
  const { store } = await open(WHMgt, { as });
  const stored = store.first(storageSpaces, { name: 'Shelf 2' })!;
  const { owner: warehouseId, storageAreaId, storageSpaceId } = stored;
  // Must come before the form opens, so that its first read is refused. The pattern matches only
  // that read, so an update would still get through and show in the store.
  const repair = await breakServer('refusing', /getStorageSpaceByAttr/);
  const params = { warehouseId, storageAreaId, storageSpaceId };
  const form = await open(StorageSpaceCreate, { as, params });
  await form.screen.saveAndClose();
  expect(store.get(storageSpaces, storageSpaceId)).toEqual(stored);

  repair();
  await tryAgain(form);
  // After the retry, the one changed field must be saved and the others must keep their stored
  // values.
  form.screen.record!.rmk = 'Top';
  await form.screen.saveAndClose();
  expect(store.get(storageSpaces, storageSpaceId)).toEqual({ ...stored, rmk: 'Top' });
});
