/*
 * Runs the product ID screens against a test server, as the demo user mei. The setup creates
 * product IDs for one product, and the tests share them. Each test that changes a product ID takes
 * a different one, so that a registration or deletion in one doesn't disturb another.
 */
import { Position } from '@app/core/device/position';
import { ProdCodeOwner } from '@app/pms/entity/prod-code';
import { ProdCodePool } from '@app/pms/entity/prod-code-pool';
import { choicesFor } from '@screens/shared/list/row-options';
import { prods } from '@server/areas/products/tables';
import { prodCodes } from '@server/areas/stock/tables';
import { demoUsers, open } from '@testing/open';
import { ProdCodeDetail } from './prod-code-detail';
import { ProdCodeList } from './prod-code-list';
import { ProdCodeListByOwner } from './prod-code-list-by-owner';
import { ProdCodeMgt } from './prod-code-mgt';
import { ProdCodePoolDetail } from './prod-code-pool-detail';
import { ProdCodePoolMgt } from './prod-code-pool-mgt';
import { ProdCodeRegister } from './prod-code-register';

const [mei] = demoUsers('mei');
const { prodId } = mei.store.first(prods, { name: 'Gift Box, Large' })!;
mei.do('prod/createProdCodeListByInvt', { invt: { invtId: prodId } });
const pieces = mei.store.find(prodCodes, { prodId });

it('registers a scanned code with the position, and shows it in the log for checking', async () => {
  const [piece] = pieces;
  vi.spyOn(Position.prototype, 'current').mockResolvedValue({ latitude: -1.3, longitude: 103.8 });
  const { screen, dialogs, posted } = await open(ProdCodeRegister, { as: 'mei' });
  // A function, so that it looks up the posts at the time of each call.
  const registrations = () => posted('prod/registerProdCodeListWithProdCodeLogAttr');
  dialogs.prompt.mockResolvedValue(piece.code);
  await screen.openScanProd();
  // The first scan registers on its own. With the switch off, the second scan just fills in the
  // code, so a single post is expected so far.
  screen.isAutoRegister = false;
  await screen.openScanProd();
  expect(registrations()).toMatchObject([{ 'prodCodeLog.text1': '-1.3|103.8' }]);
  // Registering by hand posts the same code a second time, which the server refuses.
  await screen.registerProdCode();
  expect(dialogs.alertError).toHaveBeenCalledWith('This product ID is already registered');

  const log = await open(ProdCodeDetail, { as: 'mei', params: { currProdCode: piece } });
  expect(log.text()).toMatch(/Lion City Trading Mei Tan .* Pending Audit/);
  // The log has a line for the creation and one for the registration. Only the second offers
  // checking, so the first has no choices.
  const [created, registered] = log.screen.rows!.map((row) => choicesFor(row, log.screen.options));
  expect(created).toEqual([]);
  await registered[0].run!();
  // The public view is left for the whole log, where the check itself must show up as well.
  await log.screen.showAllProdCodeLogData();
  await log.waitForReplies();
  expect(log.text()).toMatch(/Verified .* Approved/);
});

it.each([
  { list: ProdCodeMgt, piece: pieces[1] },
  { list: ProdCodePoolMgt, piece: pieces[2] },
])('pages through $list.name, narrows it by a scan and deletes', async ({ list, piece }) => {
  const { screen, dialogs } = await open<ProdCodeList<typeof piece>>(list as never, { as: 'mei' });
  await screen.loader.more();
  // Two pages of 10 must hold 20 different ids. A page loaded twice would leave fewer in the set.
  expect(new Set(screen.rows!.map(({ prodCodeId }) => prodCodeId)).size).toBe(20);
  dialogs.prompt.mockResolvedValue(piece.code);
  await screen.openScanAction();
  expect(screen.rows).toMatchObject([{ prodCodeId: piece.prodCodeId }]);
  await screen.options[0].run(screen.rows![0]);
  // The scan still narrows the list after the deletion, so nothing is left to show.
  expect(screen.rows).toEqual([]);
  await screen.refreshProdCodeList();
  // The refresh drops the scanned code, and a full first page of 10 comes back.
  expect(screen.rows).toHaveLength(10);
});

it.each([
  { ownerType: ProdCodeOwner.STOCK_RECORD, owner: prodId },
  { ownerType: ProdCodeOwner.BATCH, owner: pieces[0].owner },
])('lists only the product IDs of the owner, of type $ownerType', async (params) => {
  const { screen } = await open(ProdCodeListByOwner, { as: 'mei', params });
  // Comparing sets checks that no other product slips in, and also fails if the list is empty.
  expect(new Set(screen.rows!.map(({ prodName }) => prodName))).toEqual(
    new Set(['Gift Box, Large']),
  );
});

it('closes the log of a pool entry that names no product ID', async () => {
  const { navigation, posted } = await open(ProdCodePoolDetail, {
    as: 'mei',
    params: { currProdCodePool: new ProdCodePool() },
  });
  expect(navigation.close).toHaveBeenCalled();
  // Closing alone isn't enough: the log must not have been requested either.
  expect(posted('prod/getProdCodeLogListForPublic')).toEqual([]);
});
