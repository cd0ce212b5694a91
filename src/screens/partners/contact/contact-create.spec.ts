/*
 * Checks the contact form for a member's contacts and for those of mei's own company, from the
 * first save to a later change, and the addresses it offers.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { contacts, members } from '@server/areas/partners/tables';
import { demoUsers, open } from '@testing/open';
import { ContactCreate } from './contact-create';

const as = 'mei';
const [mei] = demoUsers(as);
const { entId } = mei.store.first(members, { fullName: 'Harbour Café' })!;

// The first value completes the action's name, so 'Cust' expects contact/createCustContact. A
// contact sent to the other family would fail.
it.each([
  ['Cust', TypeParam.CONTACT_T_MEMBER, entId],
  ['Com', TypeParam.CONTACT_T_COM, mei.owner],
])('creates and changes a contact by the %s actions', async (family, type, owner) => {
  const created = await open(ContactCreate, { as, params: { owner, type } });
  created.screen.record!.name = 'Noor';
  await created.screen.saveAndClose();
  // Posted values are text, so the numeric owner is compared as a string.
  expect(created.posted('addr/getAddrList')).toMatchObject([{ 'addr.owner': `${owner}` }]);
  expect(created.posted(`contact/create${family}Contact`)).toMatchObject([
    { 'contact.contactId': '0' },
  ]);

  // The addresses are those of the stored owner, whichever the opener names.
  const { contactId } = mei.store.first(contacts, { owner, name: 'Noor' })!;
  const edited = await open(ContactCreate, { as, params: { contactId, owner: 0, type } });
  expect(edited.posted('addr/getAddrList')).toMatchObject([{ 'addr.owner': `${owner}` }]);
  edited.screen.record!.title = 'Buyer';
  await edited.screen.saveAndClose();
  // The name must survive a save that changed only the title.
  expect(mei.store.get(contacts, contactId)).toMatchObject({ name: 'Noor', title: 'Buyer' });
});

it('offers an address without a name by its lines', async () => {
  // Has no `text1`, so the form must build a label from the block number and street.
  const addr = { owner: entId, country: 'SG', blockNo: '7', stName: 'Fern Road' };
  mei.do('addr/createCustAddr', { addr });
  const params = { owner: entId, type: TypeParam.CONTACT_T_MEMBER };
  const { text } = await open(ContactCreate, { as, params });
  // The spaces on both sides make sure that nothing else is joined to the label.
  expect(text()).toContain(' 7 Fern Road ');
});
