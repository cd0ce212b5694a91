/*
 * Checks how a document form is left, submitted or saved when the server fails or somebody else
 * changes the document behind it. A test opens the form on a draft that is already in the store,
 * breaks a request or alters the stored record, and then acts on the screen. The results are read
 * from the mocked dialogs and navigation and from the store. A fault lasts until `repair` is
 * called, so the place of that call decides which requests it hits.
 */
import { FIRST_TRY_STORED } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { OtherMnyTransCreate } from '@screens/payments/other/other-mny-trans-create';
import { ScreenName } from '@screens/registry';
import { RentalServiceCreateWithoutContract } from '@screens/rental/service/rental-service-create-without-contract';
import { payments } from '@server/areas/payments/tables';
import { ServiceOrder } from '@server/areas/rental/tables';
import { writeOther } from '@server/testing/other-money';
import { breakServer } from '@testing/faults';
import { fillForm } from '@testing/fill-form';
import { show, submit, tried } from '@testing/forms';
import { demoUsers, open } from '@testing/open';
import { DraftPage } from './draft-page';

const { COMMON_CREATING, MNY_FINISH } = StatusParam;
const [mei, joyce] = demoUsers('mei', 'joyce');

/** The documents that can be submitted as they are, each by its form. */
const DOCUMENTS: ScreenName[] = [
  'DOWithInv',
  'InvWithDO',
  'OtherMnyTransCreate',
  'Payment',
  'PaymentReceiving',
  'ProdBuild',
  'ProdDecompose',
  'Purchase',
  'Quotation',
  'RelPurchase',
  'RentalQuotaCreate',
  'RentalServiceCreate',
  'RentalServiceCreateWithoutContract',
  'Sale',
  'SaleToRel',
  'TransferToRel',
];
/**
 * A name in DOCUMENTS that `tried` lacks is dropped silently, so its form would go untested.
 */
const documents = tried.filter(({ name }) => DOCUMENTS.includes(name));

async function openNewDraft() {
  const { mnyTransId } = writeOther(mei, 'saveOtherExpense', 'Rent', { mny: 5 });
  const params = { mnyTransId, isNew: true };
  const opened = await open(OtherMnyTransCreate, { as: 'mei', params });
  // `stat` is a function, so that a call reads the status that the store holds by then.
  return { ...opened, mnyTransId, stat: () => mei.store.get(payments, mnyTransId)!.stat };
}

it.each(['slow', 'dead'] as const)(
  'is left within 5 s though the server is %s, and its draft stays in the list',
  async (fault) => {
    const { screen, dialogs, navigation, stat, waitForReplies } = await openNewDraft();
    const repair = await breakServer(fault, /deleteMnyTrans/);
    const answers: ((isYes: boolean) => void)[] = [];
    // The executor runs at once, so `answers[0]` exists before the question is asked.
    dialogs.confirm.mockReturnValue(new Promise((resolve) => answers.push(resolve)));
    void screen.cancel();
    await waitForReplies();
    // Only now, so that the wait for replies above runs on real time, while the limit that starts
    // with the answer runs on the fake clock.
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    answers[0](true);
    await vi.advanceTimersByTimeAsync(5000);
    vi.useRealTimers();
    expect(dialogs.alert.mock.calls.flat()).toEqual([expect.stringContaining('has not answered')]);
    expect(navigation.close).toHaveBeenCalledOnce();
    repair();
    await waitForReplies();
    expect(stat()).toBe(COMMON_CREATING);
  },
);

it.each([true, false])(
  'is left though a colleague has deleted its draft, new: %s',
  async (isNew) => {
    const order = joyce.do('rental/createRentalServiceWithoutContract', {}) as ServiceOrder;
    const params = { currRentalService: order, isNew };
    const { screen, navigation } = await open(RentalServiceCreateWithoutContract, {
      as: 'joyce',
      params,
    });
    const repair = await breakServer('unheard', /saveRentalService/);
    // The lost answer keeps the form open, so the one close counted below comes from `cancel`.
    await screen.saveAndClose();
    repair();
    joyce.do('rental/deleteRentalServiceListByStat', {
      rentalServiceIdList: order.rentalServiceId,
    });
    await screen.cancel();
    expect(navigation.close).toHaveBeenCalledOnce();
  },
);

it('is left when its draft was submitted without a reply, which the user is told', async () => {
  const { screen, dialogs, navigation, stat, mnyTransId } = await openNewDraft();
  // Changed behind the form, which has no failed submit of its own. So `explain` passes the
  // refusal on as it is instead of reporting a stored first try.
  mei.store.update(payments, mnyTransId, { stat: MNY_FINISH });
  await screen.cancel();
  expect(dialogs.alertError).toHaveBeenCalledWith('This can no longer be changed');
  expect(navigation.close).toHaveBeenCalledOnce();
  expect(stat()).toBe(MNY_FINISH);
});

it('tells whoever cancels after a Submit without an answer that this was stored', async () => {
  const { screen, dialogs, stat } = await openNewDraft();
  const repair = await breakServer('unheard', /doneOtherExpense/);
  // The answer gets lost after the server has stored the submit, which sets `mayBeSubmitted`. When
  // `cancel` is then refused the delete, `explain` reads the document again and turns the refusal
  // into FIRST_TRY_STORED.
  await screen.submitAndClose();
  repair();
  await screen.cancel();
  expect(dialogs.alert).toHaveBeenCalledExactlyOnceWith(FIRST_TRY_STORED);
  expect(stat()).toBe(MNY_FINISH);
});

it('takes no draft that a colleague has deleted for submitted', async () => {
  const { screen, dialogs, navigation, mnyTransId } = await openNewDraft();
  const repair = await breakServer('dead', /doneOtherExpense/);
  await screen.submitAndClose();
  repair();
  mei.do('mny/deleteMnyTransListByStat', { mnyTransIdList: mnyTransId });
  // The failed first try has already shown an error, so without this the count below would be 2.
  dialogs.alertError.mockClear();
  await screen.submitAndClose();
  expect(dialogs.alertError).toHaveBeenCalledOnce();
  expect(dialogs.alert).not.toHaveBeenCalled();
  expect(navigation.close).not.toHaveBeenCalled();
});

it('keeps what a colleague has saved in a draft that was made just now', async () => {
  const { screen, openBeside, mnyTransId } = await openNewDraft();
  const theirs = await openBeside();
  theirs.screen.record!.other.custRef = 'Theirs';
  await theirs.screen.saveAndClose();
  // This form still holds the record without 'Theirs'. Of the two fields only `mny` differs from
  // what it opened with, 7 against 5, so the merge takes `custRef` from the store.
  screen.record!.other.mny = 7;
  await screen.saveAndClose();
  expect(mei.store.get(payments, mnyTransId)).toMatchObject({ custRef: 'Theirs', mny: 7 });
});

it.each(documents)('$name deletes no new draft that a colleague has submitted', async (form) => {
  const mine = await show(form, { ...form.params, isNew: true });
  const theirs = await mine.openBeside();
  await fillForm(theirs);
  await submit(theirs);
  // This is the close of the colleague's form, as `mine` is still open: both share one navigation
  // mock.
  await vi.waitFor(() => expect(mine.navigation.close).toHaveBeenCalledOnce());
  const { changes } = mine.store;
  await (mine.screen as DraftPage<object>).cancel();
  expect(mine.store.changes).toBe(changes);
  expect(mine.dialogs.alertError.mock.calls).toEqual([['This can no longer be changed']]);
});
