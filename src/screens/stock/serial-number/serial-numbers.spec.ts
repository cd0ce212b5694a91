/*
 * Tests both serial number lists with one demo user and a batch from the demo store. A number is
 * scanned twice, transferred out through its row option and then looked for in the list of the
 * stock record. The steps build on one another, so their order matters.
 */
import { TestBed } from '@angular/core/testing';
import { Invt } from '@app/wms/entity/invt';
import { InvtItm } from '@app/wms/entity/invt-itm';
import { Dialogs } from '@screens/base/dialogs/dialogs';
import { choicesFor } from '@screens/shared/list/row-options';
import { batches } from '@server/areas/stock/tables';
import { demoUsers, open } from '@testing/open';
import { ProdSerialNumListForInvt } from './prod-serial-num-list-for-invt';
import { ProdSerialNumListForInvtItm } from './prod-serial-num-list-for-invt-itm';

it('registers a scanned serial number once, and offers nothing for one that has left', async () => {
  const [raj] = demoUsers('raj');
  const currInvtItm: InvtItm = raj.store.first(batches, {})!;
  const { screen, dialogs, text, waitForReplies } = await open(ProdSerialNumListForInvtItm, {
    as: 'raj',
    params: { currInvtItm },
  });
  vi.mocked(TestBed.inject(Dialogs).prompt).mockResolvedValue('SN-1');
  await screen.openScanProdSerialNum();
  // The second scan of the same number must raise the error and leave a single row.
  await screen.openScanProdSerialNum();
  expect(dialogs.alertError).toHaveBeenCalledWith('This serial number is already registered');
  expect(screen.rows).toMatchObject([{ prodSerialNum: 'SN-1' }]);

  // A function, so that the choices are worked out again from the row's current stat at each use.
  const choices = () => choicesFor(screen.rows![0], screen.options);
  expect(choices().map(({ text }) => text)).toEqual([
    'Transfer Out',
    'Enable',
    'Disable',
    'Delete',
  ]);
  // Index 0 is 'Transfer Out', as the order checked above guarantees.
  await choices()[0].run();
  await waitForReplies();
  expect(text()).toContain('Transferred Out');
  expect(choices()).toEqual([]);

  // The batch's prodId serves as the id of the stock record here.
  const currInvt = { ...new Invt(), invtId: currInvtItm.prodId };
  const ofRecord = await open(ProdSerialNumListForInvt, { as: 'raj', params: { currInvt } });
  expect(ofRecord.text()).toContain('SN-1');
});
