/*
 * Exercises the distributor network from both ends against the test server: partner lists, detail
 * pages, requests, creation and grants. Paired screens share one test body, and a table holds what
 * differs between them. Results are read back from the page text, the recorded posts or the store.
 * Within a test the order matters, as when one company sends a request, another rejects it and the
 * sender then deletes it.
 */
import { FIRST_TRY_STORED } from '@app/core/entity/result';
import { Rel } from '@app/crm/entity/rel';
import { RelService } from '@app/crm/service/rel-service';
import { choicesFor } from '@screens/shared/list/row-options';
import { ents } from '@server/areas/company/tables';
import { bill, payInvoice } from '@server/testing/payments';
import { addProduct } from '@server/testing/products';
import { breakServer } from '@testing/faults';
import { demoUsers, open } from '@testing/open';
import { DistributeSupplierPublicRequest } from './distribute-supplier-public-request';
import { DistributeSupplierSetting } from './distribute-supplier-setting';
import { DistributorCreate } from './distributor-create';
import { DistributorDetail } from './distributor-detail';
import { DistributorRequest } from './distributor-request';
import { DistributorSelector } from './distributor-selector';
import { DistributorSetting } from './distributor-setting';
import { DistributorSupplierDetail } from './distributor-supplier-detail';
import { DistributorSupplierSelector } from './distributor-supplier-selector';
import { RelDistributorCreate } from './rel-distributor-create';
import { RelForDistributor } from './rel-for-distributor';
import { RelForDistributorSupplier } from './rel-for-distributor-supplier';

const [mei, siti, chen] = demoUsers('mei', 'siti', 'chen');

// In these relations `frId` is the buyer and `toId` the seller. The viewer's company goes on one
// side and 0 on the other, so swapping them would list the opposite half of the network.
it.each([
  [RelForDistributor, 'Kopi Corner', { 'rel.frId': '0', 'rel.toId': String(mei.owner) }],
  [RelForDistributorSupplier, '上海春风贸易', { 'rel.frId': String(mei.owner), 'rel.toId': '0' }],
])('lists its own side of the network, by the chosen filter (%#)', async (type, name, sides) => {
  const { screen, text, posted } = await open<RelForDistributor | RelForDistributorSupplier>(type, {
    as: 'mei',
  });
  expect(text()).toContain(name);
  await screen.changeCurrActionData(RelService.REL_OVERDUE);
  // `toMatchObject` also compares the array's length, so changing the filter must send exactly one
  // request.
  expect(posted('mny/getRelComListForOverdue')).toMatchObject([
    { ...sides, 'rel.ordering': ' rel.frName ASC ', 'rel.index': '0', 'rel.size': '10' },
  ]);
});

it.each([
  [DistributorDetail, 'mei', siti, 'prod/deleteAssignedProdList'],
  [DistributorSupplierDetail, 'siti', mei, 'prod/deleteAssignedProdListForDistributor'],
])('removes an assigned product from either side (%#)', async (type, as, other, action) => {
  // The product belongs to the supplying company in both rows; the viewer and the action that
  // removes it change.
  addProduct(mei, { name: 'Aniseed', price: 12 });
  const params = { entId: other.owner, custData: 'assignedProd' } as const;
  const { screen, text, posted, waitForReplies } = await open<
    DistributorDetail | DistributorSupplierDetail
  >(type, { as, params });
  expect(text()).toContain('Aniseed Price 12.00 Cost 12.00');
  await screen.deleteAssignedProd(
    screen.currProdList.value!.find(({ name }) => name === 'Aniseed')!,
  );
  await waitForReplies();
  expect(posted(action)).toHaveLength(1);
  expect(text()).not.toContain('Aniseed');
});

it('shows what a distributor owes, also after a receipt, and its invoice in the history', async () => {
  // The invoice makes the viewed company the buyer, the same direction that `DistributorDetail`
  // gives in `sides`.
  const invoice = bill(chen, { toId: mei.owner, curr: 'CNY' }, 120);
  const rel = { frId: mei.owner, toId: chen.owner };
  // Read from the server and not taken to be 120, since other invoices may already add to the
  // balance.
  const { invTotPendingPaid } = chen.do('mny/getRelByAttr', { rel }) as Rel;
  const params = { entId: mei.owner };
  const { screen, text, waitForReplies } = await open(DistributorDetail, { as: 'chen', params });
  // Without the grouping commas, a shown 1,120.00 matches the 1120.00 that `toFixed(2)` gives.
  const balance = () => text().replaceAll(',', '');
  expect(invTotPendingPaid).toBeGreaterThanOrEqual(120);
  expect(balance()).toContain(`Balance CNY ${invTotPendingPaid.toFixed(2)}`);
  expect(text()).toContain(invoice.custRef);

  const { custRef } = payInvoice(chen, invoice, { mny: 20 });
  // Entering again reads the balance and the history anew. If 120.00 was owed before, the receipt
  // of 20 leaves 100.00.
  screen.ionViewWillEnter();
  await waitForReplies();
  expect(balance()).toContain(`Balance CNY ${(invTotPendingPaid - 20).toFixed(2)}`);
  expect(text()).toContain(custRef);
});

it('sends a request after a question, which the supplier rejects and the sender deletes', async () => {
  const offer = await open(DistributeSupplierPublicRequest, { as: 'raj' });
  const site = offer.screen.rows!.find(({ owner }) => owner === mei.owner)!;
  offer.dialogs.confirm.mockResolvedValueOnce(false);
  // The first tap is declined, the second sends the request and closes the page, and the third is
  // refused because the request is still waiting: two posts, one close.
  for (let taps = 0; taps < 3; taps++)
    await offer.screen.showSendDistributorSupplierRequestConfirm(site);
  expect(offer.posted('ent/sendDistributorSupplierRequest')).toHaveLength(2);
  expect(offer.navigation.close).toHaveBeenCalledOnce();
  expect(offer.dialogs.alertError).toHaveBeenCalledWith(expect.stringContaining('still waiting'));

  const { screen } = await open(DistributorRequest, { as: 'mei' });
  // Worked out anew at each call, because rejecting changes the row's status and with it the
  // choices.
  const choices = () => choicesFor(screen.rows![0], screen.options);
  expect(choices().map(({ text }) => text)).toEqual(['Approved', 'Reject', 'Delete']);
  await choices()[1].run();
  expect(choices().map(({ text }) => text)).toEqual(['Delete']);

  const sent = await open(DistributeSupplierSetting, { as: 'raj' });
  expect(sent.text()).toContain('Lion City Trading Rejected');
  await sent.screen.deleteDistributorSupplierRequestList(sent.screen.rows![0]);
  expect(sent.screen.rows).toEqual([]);
});

// The last column is how often the page closes: the first form closes after saving, the second
// stays open.
it.each([
  [RelDistributorCreate, 'East Shop', 1],
  [DistributorCreate, 'West Shop', 0],
])('creates a distributor after a refusal (%#)', async (type, name, closed) => {
  const { screen, dialogs, navigation } = await open<RelDistributorCreate | DistributorCreate>(
    type,
    { as: 'mei' },
  );
  // The empty form is refused. The same form must be able to send again afterwards, so a refusal
  // mustn't use up its one sending.
  await screen.createDistributor();
  expect(dialogs.alertError).toHaveBeenCalledWith('Please type the company name');
  Object.assign(screen.record!, { name, email: `${name[0]}@mail.example` });
  await screen.createDistributor();
  expect(dialogs.showSuccess).toHaveBeenCalledWith('Save successfully');
  expect(navigation.close).toHaveBeenCalledTimes(closed);
  expect((await open(DistributorSelector, { as: 'mei' })).text()).toContain(name);
});

it.each([RelDistributorCreate, DistributorCreate])(
  'creates one distributor, though its mail address was changed after a lost reply (%#)',
  async (type) => {
    const { screen, dialogs, store } = await open<RelDistributorCreate | DistributorCreate>(type, {
      as: 'mei',
    });
    const before = store.count(ents);
    // The server stores the distributor but its reply is lost, so the form can't tell whether the
    // creation worked.
    const repair = await breakServer('unheard', /createRelComForDistributor/);
    // The first round stores the north name without an answer. The second sends the south name
    // with the fault repaired, and must report that the first try was stored instead of creating
    // another distributor.
    for (const side of ['north', 'south']) {
      const name = `${type.name} ${side}`;
      Object.assign(screen.record!, { name, email: `${name.replace(' ', '-')}@mail.example` });
      await screen.createDistributor();
      repair();
    }
    expect(store.count(ents)).toBe(before + 1);
    expect(dialogs.alert).toHaveBeenCalledExactlyOnceWith(FIRST_TRY_STORED);
  },
);

it('offers a distributor the companies that supply it', async () => {
  const { screen } = await open(DistributorSupplierSelector, { as: 'siti' });
  expect(screen.rows!.map(({ entId }) => entId)).toContain(mei.owner);
  expect(screen.rows!.map(({ entId }) => entId)).not.toContain(siti.owner);
});

it('disables and enables a grant', async () => {
  const { screen, text, waitForReplies } = await open(DistributorSetting, { as: 'chen' });
  // Each text pairs the new status with the option then offered. The grant starts out approved, so
  // the first round disables it and the second enables it again.
  for (const shown of ['Rejected Enable', 'Approved Disable']) {
    await choicesFor(screen.rows![0], screen.options)[0].run();
    await waitForReplies();
    expect(text()).toContain(`Lion City Trading ${shown}`);
  }
});
