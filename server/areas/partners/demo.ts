/*
 * Gives the demo companies partners to trade with, mostly by sending the forms of ordinary actions
 * through user.do, so that the actions themselves create the rows. The companies' own address
 * books come first, then their customers and suppliers, then what partners see of them, and last
 * the distributor requests. Each step reads back the newest row to get the id that the next one
 * needs: a member's entId owns its addresses, and their ids go into its contacts.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { updateCompany } from '@server/areas/company/directory';
import { homeCurr } from '@server/areas/company/profile';
import { terms } from '@server/areas/settings/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import {
  AddressBook,
  chineseAddressBook,
  chinesePartners,
  DemoPartner,
  rentalAddressBook,
  rentalPartners,
  restaurantPartners,
  sparePartsPartners,
  tradingAddressBook,
  tradingPartners,
} from './demo-partners';
import { addrs, distributorRequests, members } from './tables';

const { RS_YES, RS_NO } = SystemParam;
const { CUST_K_PERSONAL, CUST_K_CORPORATE } = TypeParam;
const { CONTACT_K_COMMON, CONTACT_K_DEFAULT_BILL, CONTACT_K_DEFAULT_SHIPPING } = TypeParam;
const CARD = 7;
const BANK_TRANSFER = 6;

/** Adds the demo companies' customers, suppliers and distributors. */
export function demo(user: DemoUsers): void {
  const [mei, chen, siti, raj, grace] = ['mei', 'chen', 'siti', 'raj', 'grace'].map(user);
  addAddressBook(mei, 'Com', mei.owner, tradingAddressBook);
  addAddressBook(chen, 'Com', chen.owner, chineseAddressBook);
  addAddressBook(grace, 'Com', grace.owner, rentalAddressBook);
  addPartners(mei, tradingPartners);
  addPartners(chen, chinesePartners);
  addPartners(siti, restaurantPartners);
  addPartners(raj, sparePartsPartners);
  addPartners(grace, rentalPartners);
  introduce(mei, 'Lion City', 90, 'Warehouse open on weekdays from 9 am to 5 pm.');
  introduce(siti, 'Kopi Corner', 91, 'Open every day from 7.30 am to 9 pm.');
  introduce(chen, '春风', 92, '工作日 9:00 至 18:00 发货。');
  // The asking company comes first and the supplier second, so the second one approves.
  approve(mei, addRequest(siti, mei));
  approve(chen, addRequest(mei, chen));
  // Stays unanswered, which gives the supplier a pending request.
  addRequest(grace, mei);
}

/** What partners see of a company. Its memo has no form. */
function introduce({ store, owner }: DemoUser, name: string, at: number, text3: string): void {
  updateCompany(store, owner, { ...contactDetails(name, at), text3 });
}

/** Not by its action, which takes only suppliers who have products, and those are added later. */
function addRequest({ owner: frId }: DemoUser, { store, owner: referId }: DemoUser): number {
  const request = { frId, referId, stat: StatusParam.COMMON_CREATE };
  return store.insert(distributorRequests, request).messageId;
}

function approve(supplier: DemoUser, messageIdList: number): void {
  supplier.do('ent/approveDistributorSupplierRequestList', { messageIdList });
}

function addPartners(user: DemoUser, partners: DemoPartner[]): void {
  const { store } = user;
  const home = homeCurr(store);
  partners.forEach((one, at) => {
    const { name, role, people, places = [], curr = home, points, disc } = one;
    // A partner with people is a company and keeps its whole name as first name. A person's name
    // is split at the space, and just its first two words are used.
    const [firstName, lastName = ''] = people ? [name] : name.split(' ');
    const kind = people ? CUST_K_CORPORATE : CUST_K_PERSONAL;
    // Without a role the partner is a customer only, as "supplier" a supplier only, and with
    // another role both.
    const cust = role === 'supplier' ? RS_NO : RS_YES;
    const supplier = role ? RS_YES : RS_NO;
    const { termsId } = store.first(terms, { name: one.terms }) ?? {};
    // The partner's own member and attr values are spread last, so they replace the defaults.
    user.do('user/createMember', {
      user: {
        kind,
        cust,
        supplier,
        firstName,
        lastName,
        ...contactDetails(name, at),
        ...one.member,
      },
      custAttr: { num1: people ? BANK_TRANSFER : CARD, num2: termsId, val4: curr, ...one.attr },
    });
    // Must directly follow the creation, as it takes the newest member.
    const { memId, entId } = user.latest(members);
    if (points) store.update(members, memId, { pointTot: points, disc });
    addAddressBook(user, 'Cust', entId, { people: people ?? [], places });
  });
}

/** Enters the addresses and contacts of the user's own company ("Com") or of a member's ("Cust"). */
function addAddressBook(
  user: DemoUser,
  whose: 'Com' | 'Cust',
  owner: number,
  { people, places }: AddressBook,
): void {
  // Addresses go first because each contact refers to one by its id.
  const ids = places.map((addr) => {
    user.do(`addr/create${whose}Addr`, { addr: { owner, ...addr } });
    return user.latest(addrs).addrId;
  });
  const kinds = [CONTACT_K_COMMON, CONTACT_K_DEFAULT_BILL, CONTACT_K_DEFAULT_SHIPPING];
  people.forEach((person, at) => {
    const [name, title] = person.split(', ');
    // The position decides the kind: common, billing, shipping, and undefined from the fourth
    // person on.
    const kind = kinds[at];
    // The shipping contact gets the last address and the others the first. With a single address
    // these are the same.
    const addrId = kind === CONTACT_K_DEFAULT_SHIPPING ? ids.at(-1) : ids[0];
    const contact = { owner, kind, name, title, addrId, ...contactDetails(name, owner + at) };
    user.do(`contact/create${whose}Contact`, { contact });
  });
}

/** Fictitious phone numbers and a fictitious mail address. */
function contactDetails(name: string, at: number) {
  // NFD parts an accent from its letter, so that "José" becomes "Jose" and does not lose the
  // letter. A purely Chinese name ends up empty, which selects the +86 numbers and a mailbox such
  // as c92.
  const latin = name
    .normalize('NFD')
    .replace(/[^a-z ]/gi, '')
    .trim();
  const [tel, mobile] = latin ? ['+65 6555', '+65 8555'] : ['+86 21 5555', '+86 135 0000'];
  // For example, 90 gives 0190.
  const number = String(100 + at).padStart(4, '0');
  const mailbox = latin.replace(/ +/g, '.').toLowerCase() || `c${at}`;
  return {
    tel: `${tel} ${number}`,
    mobile: `${mobile} ${number}`,
    email: `${mailbox}@mail.example`,
  };
}
