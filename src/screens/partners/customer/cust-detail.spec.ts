/*
 * Opens a partner's detail on a test server and checks what it shows and what its actions start.
 * `detailOf` finds the member by name and opens the screen; `actionsOf` opens the action sheet and
 * returns its entries as functions, so that a test can run one by its text. Drafts are then looked
 * up in the store and compared with the parameters given to the navigation.
 */
import { TestBed } from '@angular/core/testing';
import { Caller } from '@app/core/device/caller';
import { StatusParam } from '@app/core/entity/status-param';
import { Choice } from '@screens/base/dialogs/dialogs';
import { Navigation } from '@screens/base/navigation/navigation';
import { orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { payments } from '@server/areas/payments/tables';
import { activities } from '@server/documents/tables';
import { open, OpenedScreen, startServer } from '@testing/open';
import { CustDetail } from './cust-detail';

async function detailOf(fullName: string, as = 'mei') {
  const { entId } = (await startServer()).first(members, { fullName })!;
  return open(CustDetail, { as, params: { entId } });
}

/** The entries of "Actions", by their texts. */
function actionsOf({ fixture, dialogs }: OpenedScreen<CustDetail>) {
  (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('ion-button[end]')!.click();
  // The sheet is a mock and draws nothing, so the entries are read from the arguments of its
  // latest call. The click before it must come first, or there is no call to read.
  const choices = dialogs.choose.mock.lastCall![0] as Choice[];
  return Object.fromEntries(choices.map(({ text, run }) => [text, run]));
}

it('shows what has happened with a customer and who they are, and calls them', async () => {
  const { screen, fixture, text, posted } = await detailOf('Lim & Sons Trading');
  expect(text()).toContain('Customer Detail');
  expect(text()).toMatch(/Balance SGD [1-9]/);
  expect(text()).toMatch(/Sales SO-\d+/);
  expect(text()).toContain('Terms 30 days');
  expect(text()).toContain('Store 21 Pandan Loop');
  // Posted values are text, so the page size of 15 is compared as '15'.
  expect(posted('activity/getActivityList')).toMatchObject([
    { 'activity.ordering': ' activity.crtDate DESC ', 'activity.size': '15' },
  ]);

  const call = vi.spyOn(TestBed.inject(Caller), 'call').mockReturnValue();
  (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('[label=Call]')!.click();
  expect(call).toHaveBeenCalledExactlyOnceWith(screen.record!.tel);
});

it('keeps the rows of the history on return, so that the user finds their place again', async () => {
  const { screen } = await detailOf('Lim & Sons Trading');
  const shown = screen.currActivityList.value!;
  expect(shown.length).toBeGreaterThan(0);
  screen.ionViewWillEnter();
  // `toBe` compares the array itself, not its contents. The check comes right after re-entry,
  // before a reply can arrive, so it fails if loading clears the list first.
  expect(screen.currActivityList.value).toBe(shown);
});

it('says in the history that an order is rejected', async () => {
  const store = await startServer();
  // Looks for any activity whose audit status marks it as rejected, and opens the partner it
  // belongs to.
  const { ref, entId } = store
    .find(activities, {})
    .find(({ statAudit }) => statAudit === StatusParam.COMMON_UNACTIVE)!;
  const { text } = await open(CustDetail, { as: 'mei', params: { entId } });
  expect(text()).toMatch(new RegExp(`${ref} SGD \\S+ Confirm Rejected`));
});

it('starts an order with a supplier, which takes the place of their detail', async () => {
  const detail = await detailOf('Toba Highlands Coffee');
  expect(detail.text()).toContain('Supplier Detail');
  const actions = actionsOf(detail);
  expect(actions).not.toHaveProperty('Sale');
  await actions['Purchase']();
  // In a purchase the supplier is `frId`. The draft that the action has just created is the last
  // such row, so `at(-1)` picks it out from earlier orders.
  const { prodTransId } = detail.store.find(orders, { frId: detail.screen.entId }).at(-1)!;
  const params = { prodTransId, isNew: true };
  expect(detail.navigation.replace).toHaveBeenCalledExactlyOnceWith('Purchase', params);
});

it('offers a salesman only what he may start, even with a customer who also supplies', async () => {
  // Purchase and both payment entries are missing because this user lacks those rights. Edit
  // depends on no right, so it stays.
  const actions = actionsOf(await detailOf('Lim & Sons Trading', 'arun'));
  expect(Object.keys(actions)).toEqual(['Quotation', 'Sale', 'Edit']);
});

it('opens a new payment above the tabs, and leaves its own stack', async () => {
  const detail = await detailOf('Toba Highlands Coffee');
  // Payment forms are pushed on the root navigation and not on the screen's own, so the root is
  // replaced by a stub before the action runs. That keeps the two stacks apart in the checks.
  const root = { push: vi.fn() };
  Object.assign(TestBed.inject(Navigation), { root });
  await actionsOf(detail)['Payment']();
  const { mnyTransId } = detail.store.find(payments, { toId: detail.screen.entId }).at(-1)!;
  expect(root.push).toHaveBeenCalledExactlyOnceWith('Payment', { mnyTransId, isNew: true });
  expect(detail.navigation.close).toHaveBeenCalledOnce();
});
