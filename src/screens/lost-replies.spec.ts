/*
 * Checks that a form doesn't store its work twice when the reply to its first submit is lost. For
 * each form in `tried`, the test submits, sees a timeout, repairs the server, alters one field and
 * submits again. The store's count of changes then tells whether the second try stored anything.
 */
import { FIRST_TRY_STORED } from '@app/core/entity/result';
import { DraftPage } from '@screens/base/page/draft-page';
import { breakServer } from '@testing/faults';
import { fillForm } from '@testing/fill-form';
import { show, shownIn, submit, tried } from '@testing/forms';

/** They change what is stored already, or what their first try has stored. */
const CHANGING = [
  'ClaimCreate',
  'DOWithInv',
  'InvChinaRefUpdate',
  'InvWithDO',
  'JournalCreate',
  'JournalEntityEdit',
  'LeaveCreate',
  'OrderItmEdit',
  'OrderItmEditForBuild',
  'OrderItmEditForTransfer',
  'ProdBuild',
  'ProdDecompose',
  'RentalContractCreate',
  'RentalQuotaCreate',
  'TransferToRel',
];

it.each(tried)('$name stores once what it makes or submits', async (form) => {
  const opened = await show(form, form.params);
  const { screen, store, dialogs, navigation } = opened;
  // Whether the form makes something new, as opposed to editing what exists.
  const isNew = form.reopen || form.tables || screen instanceof DraftPage;
  await fillForm(opened);
  // Spares actions whose names begin with `get` or `check`, so the form can still load and
  // validate while its other requests time out.
  const repair = await breakServer('unheard', /\/(?!get|check)\w+\.action/);
  await submit(opened);
  await vi.waitFor(() => expect(dialogs.alertError.mock.calls).toEqual([['Request timeout']]));
  repair();

  const fields = shownIn(opened, form);
  // Prefers a field with a filled-in text and otherwise takes the last one, so that the second
  // submit differs from the first.
  const [changed] = fields.find(([, value]) => value.startsWith('Text ')) ?? fields.at(-1)!;
  await fillForm(opened, (label) => label === changed);
  // Taken after the first try, so whatever that stored is already counted.
  const { changes } = store;
  await submit(opened);
  // A distributor's form stays open with its number.
  const closings = form.name === 'DistributorCreate' ? 0 : 1;
  await vi.waitFor(() => expect(navigation.close).toHaveBeenCalledTimes(closings));
  // Still the one timeout: the second submit raised no error.
  expect(dialogs.alertError).toHaveBeenCalledOnce();
  if (isNew && !CHANGING.includes(form.name)) {
    // The count hasn't moved, and the user is told that the first try was stored.
    expect(store.changes).toBe(changes);
    expect(dialogs.alert).toHaveBeenCalledExactlyOnceWith(FIRST_TRY_STORED);
  } else {
    // Here the altered field has to reach the store, so the count must rise.
    expect(store.changes).toBeGreaterThan(changes);
    expect(dialogs.alert).not.toHaveBeenCalled();
  }
});
