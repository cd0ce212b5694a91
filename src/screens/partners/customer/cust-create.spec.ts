/*
 * Runs the member form against a test server. The tests open the form, change its record or its
 * switches, save, and then look at the stored rows, the posted request or a second opening of the
 * form. `mei` reaches the same server without a screen, to prepare data and to read the tables.
 * `breakServer` adds refused requests and lost replies.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { custAttrs, members } from '@server/areas/partners/tables';
import { terms } from '@server/areas/settings/tables';
import { users } from '@server/channel/tables';
import { breakServer } from '@testing/faults';
import { demoUsers, open, OpenedScreen } from '@testing/open';
import { CustCreate } from './cust-create';

const as = 'mei';
const [mei] = demoUsers(as);
const harbour = mei.store.first(members, { fullName: 'Harbour Café' })!;

/** "Customer" and "Supplier". */
function switches({ fixture }: OpenedScreen<CustCreate>) {
  return [...(fixture.nativeElement as HTMLElement).querySelectorAll('ion-toggle')];
}

it('shows a saved member again with every field and their terms', async () => {
  const { screen, store, navigation } = await open(CustCreate, { as });
  const fields = {
    kind: 1,
    cust: 1,
    userName: 'ines',
    firstName: 'Ines & Sons',
    lastName: "O'Hara",
    salutation: 'Ms',
    email: 'ines@mail.example',
    tel: '6123 4567',
    fax: '6123 4568',
    mobile: '9123 4567',
    text3: 'Two lines\nof text',
  };
  // The terms must belong to the signed-in user's own company, so the store is narrowed to that
  // user's `owner` before one is picked.
  const company = store.of(store.first(users, { userName: as })!.owner);
  const attr = { num1: 2, num2: company.first(terms, {})!.termsId, val4: 'SGD' };
  Object.assign(screen.record!, fields);
  Object.assign(screen.record!.custAttr!, attr);
  await screen.saveAndClose();
  expect(navigation.close).toHaveBeenCalled();

  // The form was opened without an id, so the new one is looked up in the store. Opening a second
  // form with it makes the comparison use what the server returns, not the record still held by
  // the first form.
  const { entId } = store.first(members, { userName: 'ines' })!;
  const again = await open(CustCreate, { as, params: { entId } });
  expect(again.screen.record).toMatchObject({ ...fields, custAttr: attr });
  expect(again.text()).toContain('Address List');
});

it('shows the terms that a member has kept, which can be disabled but not deleted', async () => {
  const { num2 } = mei.store.first(custAttrs, { owner: harbour.userId })!;
  mei.do('mny/disableTermsList', { termsIdList: num2 });
  const { text } = await open(CustCreate, { as, params: { entId: harbour.entId } });
  expect(text()).toContain(mei.store.get(terms, num2)!.name);
  expect(() => mei.do('mny/deleteTermsListByStat', { termsIdList: num2 })).toThrow('still has');
  // Enables the terms again, because the member still refers to them and the change was made in
  // the store itself.
  mei.do('mny/enableTermsList', { termsIdList: num2 });
});

it('saves nothing as long as the member is not there', async () => {
  // No member has this id, so loading fails and the form has no record to save. Closing would look
  // like a successful save, hence the check that it does not happen.
  const { screen, text, navigation } = await open(CustCreate, { as, params: { entId: 9999 } });
  expect(text()).toContain('was not found Try Again');
  await screen.saveAndClose();
  expect(navigation.close).not.toHaveBeenCalled();
});

it('edits a member whose attributes are refused, without erasing those that are stored', async () => {
  const stored = mei.store.first(custAttrs, { owner: harbour.userId })!;
  expect(stored.num2).toBeGreaterThan(0);
  // The fault has to be in place before the form opens, since the attributes are requested while
  // the member loads. The form then starts from an empty `CustAttr`.
  await breakServer('refusing', /getCustAttrByAttr/);
  const { screen } = await open(CustCreate, { as, params: { entId: harbour.entId } });
  screen.record!.tel = '6555 0101';
  screen.record!.custAttr!.num1 = 2;
  await screen.saveAndClose();
  expect(mei.store.get(members, harbour.memId)).toMatchObject({ tel: '6555 0101' });
  // Only `num1` was typed, so only `num1` may differ from the row read at the start. If the form's
  // empty attributes were stored as they are, `num2` would be lost here.
  expect(mei.store.get(custAttrs, stored.custAttrId)).toEqual({ ...stored, num1: 2 });
});

it('shows a new contact on the return from its editor, and keeps what was typed', async () => {
  const { screen, fixture, text, waitForReplies, navigation } = await open(CustCreate, {
    as,
    params: { entId: harbour.entId },
  });
  screen.record!.fax = '6555 0102';
  (fixture.nativeElement as HTMLElement)
    .querySelector<HTMLElement>('contact-section ion-button')!
    .click();
  expect(navigation.push).toHaveBeenCalledExactlyOnceWith('ContactCreate', {
    contactId: 0,
    owner: harbour.entId,
    type: TypeParam.CONTACT_T_MEMBER,
  });
  // The editor never really opens, as `push` is only recorded. The contact is therefore created
  // directly on the server, and the return is played by calling `ionViewWillEnter` by hand.
  mei.do('contact/createCustContact', { contact: { owner: harbour.entId, name: 'Noor Aziz' } });
  screen.ionViewWillEnter();
  await waitForReplies();
  expect(text()).toContain('Noor Aziz');
  expect(screen.record!.fax).toBe('6555 0102');
});

it('has every member be a customer or a supplier', async () => {
  const form = await open(CustCreate, { as, params: { forSupplier: true } });
  const roles = () => switches(form).map(({ checked }) => checked);
  // The switches come in the order customer, supplier, so index 1 is the supplier. The event
  // carries `checked` in its detail, as Ionic's own `ionChange` does.
  const switchSupplier = (checked: boolean) => {
    switches(form)[1].dispatchEvent(new CustomEvent('ionChange', { detail: { checked } }));
    return form.waitForReplies();
  };
  // `forSupplier` starts with [false, true]. Switching the supplier off turns the customer on,
  // giving [true, false]; switching the supplier on again leaves the customer on, so both roles
  // are posted as '1'.
  expect(roles()).toEqual([false, true]);
  await switchSupplier(false);
  expect(roles()).toEqual([true, false]);
  await switchSupplier(true);
  await form.screen.saveAndClose();
  expect(form.posted('user/createMember')).toMatchObject([
    { 'user.cust': '1', 'user.supplier': '1', 'user.password': expect.stringMatching(/^\d{13}$/) },
  ]);
});

it('stores a new member once, also if a number was typed after a lost reply', async () => {
  const { screen, store } = await open(CustCreate, { as });
  const twice = { firstName: 'Ann', email: 'ann@mail.example' };
  Object.assign(screen.record!, twice);
  // The server carries out the creation but its reply is lost, so the first save stores Ann while
  // the form still takes her for unsaved. The second save differs by `tel` and must not add
  // another row.
  const repair = await breakServer('unheard', /createMember/);
  await screen.saveAndClose();
  repair();
  screen.record!.tel = '6555 0103';
  await screen.saveAndClose();
  expect(store.find(members, { email: twice.email })).toHaveLength(1);
});

// Both switches need the rights for both roles, so they are enabled or disabled together. The
// parameter `as` hides the constant of the same name, and each row opens the form as its own user.
it.each([
  ['mei', false],
  ['arun', true],
])('lets only those who manage both roles switch them: %s', async (as, disabled) => {
  expect(switches(await open(CustCreate, { as }))).toMatchObject([{ disabled }, { disabled }]);
});
