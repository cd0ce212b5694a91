/*
 * Tests members, their addresses and contacts, and the head of printed papers, by posting forms as
 * a demo user and then reading the store. `mei` and `chen` belong to different companies of one
 * demo that is opened once for the file. Changes therefore stay for the tests further down: an
 * address that one test deletes, or a company that another renames, is still so in the next. The
 * test about the buyer opens a demo for itself.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Customer } from '@app/crm/entity/customer';
import { getAddrDataInLine } from '@app/erp/entity/address-text';
import { updateCompany } from '@server/areas/company/directory';
import { ents, roles } from '@server/areas/company/tables';
import { users } from '@server/channel/tables';
import { PASSWORD } from '@server/demo/demo';
import { openDemo } from '@server/testing/demo';
import { usualAddress } from './addresses';
import { letterhead } from './letterhead';
import { addrs, contacts, members } from './tables';

/**
 * `RS_YES` is taken twice, under the names of the two role fields, so that a form can say `{ cust,
 * supplier }`.
 */
const { RS_YES: cust, RS_YES: supplier, RS_NO } = SystemParam;
const [mei, chen] = openDemo().users('mei', 'chen');

it('keeps a customer, whose account has no password until they ask for one', async () => {
  const account = { userName: 'tea.house', password: PASSWORD, confirmPassword: PASSWORD };
  const user = { cust, firstName: 'Tea', lastName: 'House', ...account };
  // The form carries a password, but `insertMember` copies just the fields that `accountOf` names,
  // so it is dropped and the login below fails.
  mei.do('user/createMember', { user, custAttr: { num4: 3, val4: 'USD' } });
  const { userId, entId } = mei.store.first(members, { fullName: 'Tea House' })!;
  expect(() => mei.do('user/createMember', { user })).toThrow('already taken');
  await expect(mei.do('user/userLoginByCompanyFromApp', { user: account })).rejects.toThrow(
    'wrong',
  );

  // Neither the first name nor `num4` is posted, and both must survive. The stored "Tea" joins the
  // posted "Palace", and without a `custAttrId` the form cannot blank stored terms.
  mei.do('user/updateMember', { user: { userId, lastName: 'Palace' }, custAttr: { val4: 'SGD' } });
  const { Member } = mei.do('user/getActiveMemberListForCustomer', {}) as { Member: Customer[] };
  const member = Member.find((one) => one.entId === entId);
  // A customer is the buyer, hence their own company is `frId` and Mei's is `toId`.
  expect(member).toMatchObject({ fullName: 'Tea Palace', frId: entId, toId: mei.owner });
  expect(member).not.toHaveProperty('password');
  const attributes = mei.do('user/getCustAttrByAttr', { custAttr: { owner: userId } });
  expect(attributes).toMatchObject({ num4: 3, val4: 'SGD' });
});

it('lets a buyer keep suppliers and see their detail, but not make or unmake a customer', () => {
  const demo = openDemo();
  const [mei] = demo.users('mei');
  const { roleId } = mei.store.first(roles, { name: 'Purchasing' })!;
  // Gives Arun the role before the demo opens him as a user, so that `buyer` acts with the rights
  // of purchasing.
  mei.store.update(users, { userName: 'arun' }, { roleId });
  const [buyer] = demo.users('arun');
  const member = (fullName: string) => mei.store.first(members, { fullName })!;
  const both = member('Lim & Sons Trading');
  const asCustomer = ({ entId }: Customer) => ({ rel: { frId: entId, toId: mei.owner } });

  // One role alone is no choice for `checkRoles`, so the right to edit suppliers is enough here.
  buyer.do('user/createMember', { user: { firstName: 'Mill', supplier } });
  expect(buyer.do('mny/getRelByAttr', asCustomer(both))).toEqual(
    mei.do('mny/getRelByAttr', asCustomer(both)),
  );
  // The first three forms choose roles: both at once for a new member, one added to a supplier,
  // one taken from a member who has both. Each takes both editing rights, and the buyer lacks the
  // one for customers. The last form reads a member who is just a customer.
  for (const [path, form] of [
    ['user/createMember', { user: { firstName: 'Farm', cust, supplier } }],
    ['user/updateMember', { user: { userId: member('Mill').userId, cust } }],
    ['user/updateMember', { user: { userId: both.userId, supplier: RS_NO } }],
    ['mny/getRelByAttr', asCustomer(member('Harbour Café'))],
  ] as const) {
    // The path as second argument labels a failure, which would otherwise not tell which form of
    // the loop it was.
    expect(() => buyer.do(path, form), path).toThrow('right');
  }
});

it('refuses a member who is neither customer nor supplier', () => {
  const { userId } = mei.store.first(members, { fullName: 'Harbour Café' })!;
  const user = { userId, firstName: 'Nobody', cust: RS_NO, supplier: RS_NO };
  // The two paths reach the refusal differently: a new member has equal answers for both roles,
  // while the stored customer loses the role they had.
  for (const path of ['user/createMember', 'user/updateMember']) {
    expect(() => mei.do(path, { user }), path).toThrow('customer or supplier');
  }
});

it('lists one customer for everybody who buys without giving a name', () => {
  const guest = () => mei.do('trans/getOrCreateGusetMemberForTrans', {}) as Customer;
  const { entId } = guest();
  // The first call inserts the guest and the second finds it by its type, so both must give the
  // same company.
  expect(guest().entId).toBe(entId);
  const { Member } = mei.do('user/getActiveMemberListForCustomer', {}) as { Member: Customer[] };
  expect(Member.filter((member) => member.entId === entId)).toHaveLength(1);
});

it('tells where a contact is, until the address is deleted', () => {
  const { entId: owner } = mei.store.first(members, { fullName: 'Orchard Fitness' })!;
  const addr = { owner, country: 'SG', blockNo: '7', stName: 'Fern Road', postalCode: '259000' };
  mei.do('addr/createCustAddr', { addr });
  const { addrId } = mei.latest(addrs);
  mei.do('contact/createCustContact', { contact: { owner, name: 'Ann', addrId } });
  const { contactId } = mei.store.first(contacts, { name: 'Ann' })!;
  const ann = () => mei.do('contact/getCustContactListWithAddrVal', { contact: { contactId } });

  expect(ann()).toMatchObject({ Contact: [{ owner, addrVal: '7 Fern Road 259000' }] });
  mei.do('addr/deleteCustAddrList', { addrIdList: addrId });
  // The contact outlives its address; its `addrId` goes back to 0 instead of pointing to a deleted
  // row.
  expect(ann()).toMatchObject({ Contact: [{ owner, addrId: 0 }] });
});

it('no longer heads its papers with an address that the company has deleted', () => {
  // Needs two addresses of Mei's company, in the order in which the letterhead would choose them.
  // The first is then deleted and the second must take its place.
  const [former, present] = mei.store.find(addrs, { owner: mei.owner });
  const head = () => letterhead(mei, mei.store, mei.owner).lines[0];
  expect(head()).toBe(getAddrDataInLine(former));
  mei.do('addr/deleteComAddrList', { addrIdList: former.addrId });
  expect(head()).toBe(getAddrDataInLine(present));
});

it('has one default contact of each kind, the latest, for each company', () => {
  const { CONTACT_K_DEFAULT_BILL: BILL, CONTACT_K_DEFAULT_SHIPPING: SHIPPING } = TypeParam;
  const { entId } = mei.store.first(members, { fullName: 'Harbour Café' })!;
  // Gives the names of the bill and the shipping contact, in that order.
  const usual = (owner: number) =>
    [BILL, SHIPPING].map((kind) => usualAddress(mei.store, owner, kind).contact);
  for (const [whose, owner] of [
    ['Cust', entId],
    ['Com', mei.owner],
  ] as const) {
    const save = (action: string, contact: object) =>
      mei.do(`contact/${action}${whose}Contact`, { contact: { owner, ...contact } });
    // Follows two contacts through both places. Ann is created as bill contact and displaces the
    // former one, while shipping stays. The former bill contact is then saved as shipping contact,
    // which displaces that one in turn and leaves Ann alone.
    const [bill, shipping] = usual(owner);
    save('create', { name: 'Ann', kind: BILL });
    expect(usual(owner)).toEqual(['Ann', shipping]);
    const { contactId } = mei.store.first(contacts, { owner, name: bill })!;
    save('update', { contactId, name: bill, kind: SHIPPING });
    expect(usual(owner)).toEqual(['Ann', bill]);
  }
  // By now the loop has also changed the contacts of Mei's own company, which must not have
  // touched the customer's.
  expect(usual(entId)[0]).toBe('Ann');
});

it('sends to the only contact of a customer, also if it was saved without a type', () => {
  mei.do('user/createMember', { user: { cust: SystemParam.RS_YES, firstName: 'Fern Books' } });
  const { entId: owner } = mei.latest(members);
  mei.do('contact/createCustContact', { contact: { owner, name: 'Zoe' } });
  // Asks for a bill contact although Zoe has no kind: the sole contact stands in for it.
  const { contact } = usualAddress(mei.store, owner, TypeParam.CONTACT_K_DEFAULT_BILL);
  expect(contact).toBe('Zoe');
});

it('heads the papers of a company that registered itself with the numbers of its bill contact', () => {
  updateCompany(chen.store, chen.owner, { tel: '', email: 'registered@mail.example' });
  // Drops the address line, which leaves the telephone and email lines. No wording is passed, so
  // there is no line for the country.
  const head = () => letterhead(chen, chen.store, chen.owner).lines.slice(1);
  const save = (contact: object) => {
    const { CONTACT_K_DEFAULT_BILL: kind } = TypeParam;
    chen.do('contact/createComContact', { contact: { name: '王', kind, ...contact } });
  };
  // This contact has neither telephone nor email, so the mobile number fills the first line and
  // the company's own email the second. The next one has all three, and its telephone goes before
  // its mobile.
  save({ mobile: '135 0000 0001' });
  expect(head()).toEqual(['135 0000 0001', 'registered@mail.example']);
  save({ tel: '021 5555 0001', mobile: '135 0000 0001', email: 'office@mail.example' });
  expect(head()).toEqual(['021 5555 0001', 'office@mail.example']);
});

it('heads the papers of an office that has a number as its name with that of its address', () => {
  const head = () => letterhead(mei, mei.store, mei.owner).name;
  // Asks for an active address, as the letterhead does; another one would leave the name on paper
  // unchanged.
  const [{ addrId }] = mei.store.find(addrs, { owner: mei.owner, stat: StatusParam.COMMON_ACTIVE });
  mei.store.update(addrs, addrId, { text1: 'Lion Office' });
  const { name } = mei.store.everywhere.get(ents, mei.owner)!;
  // The address has a name by now, but it must not be used while the company's own name is no
  // mobile number.
  expect(head()).toContain(name);
  updateCompany(mei.store, mei.owner, { name: '6591234567', fullName: '6591234567' });
  expect(head()).toBe('Lion Office');
  // With no name on the address either, the number is better than an empty head.
  mei.store.update(addrs, addrId, { text1: '' });
  expect(head()).toBe('6591234567');
});

it("shows and changes nothing of another company's customer", () => {
  const { entId, userId } = mei.store.first(members, { fullName: 'Harbour Café' })!;
  const { addrId } = mei.store.first(addrs, { owner: entId })!;
  const user = { userId, entId, cust, firstName: 'Stolen' };
  // Chen's user has rights of their own, so the expected refusal is that the row was not found,
  // not that a right is missing.
  for (const [path, form] of [
    ['user/getMemberByEntId', { entId }],
    ['user/getCustAttrByAttr', { custAttr: { owner: userId } }],
    ['user/updateMember', { user }],
    ['ent/getEntById', { entId }],
    ['mny/getRelByAttr', { rel: { frId: entId, toId: chen.owner } }],
    ['addr/getCustAddrById', { addrId }],
    ['addr/createCustAddr', { addr: { owner: entId } }],
  ] as const) {
    expect(() => chen.do(path, form), path).toThrow('was not found');
  }
  const own = chen.store.first(members, {})!;
  // Posts Chen's own `userId` with the `entId` of Mei's customer. The company to rename is taken
  // from the stored member, so the posted id must not lead to Mei's.
  chen.do('user/updateMember', { user: { ...user, userId: own.userId } });
  expect(mei.do('ent/getEntById', { entId })).toMatchObject({ name: 'Harbour Café' });
});

it('goes on naming countries for a user who chose a language that there is not', () => {
  chen.do('user/changeAdminLang', { newsUserSession: { lang: '?' } });
  const { Addr } = chen.do('addr/getComAddrList', {}) as { Addr: object[] };
  expect(Addr[0]).toMatchObject({ countryFullName: 'China' });
});
