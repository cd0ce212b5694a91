/*
 * Defines the tables of a company's customers and suppliers, with their attributes, addresses and
 * contacts, and those of the links and requests between companies. Each definition ties an entity
 * class to typed columns and to options such as form fields, indexes and the message for a missing
 * row. Other modules pass these constants to the store and name the columns in their criteria, as
 * the relation lists do with `members` and `rels`, so a column can't be renamed here alone.
 */
import { CustAttr } from '@app/crm/entity/cust-attr';
import { Customer } from '@app/crm/entity/customer';
import { Rel } from '@app/crm/entity/rel';
import { Addr } from '@app/erp/entity/addr';
import { Contact } from '@app/erp/entity/contact';
import { MessageData } from '@app/erp/entity/message-data';
import { terms } from '@server/areas/settings/tables';
import { POSTAL_COLUMNS } from '@server/documents/postal-columns';
import { codesOf, YES_OR_NO } from '@server/store/codes';
import { table } from '@server/store/table';

/** A company's record of a customer or supplier, who also has rows in `ents` and `users`. */
class Member extends Customer {
  /**
   * A whole number, handed on unchanged with the relation. It stays undefined there for a company
   * that has no member record.
   */
  pointTot?: number;
  /** Percent */
  disc?: number;
}

/**
 * `cust` and `supplier` are separate flags, so one record can be both. `fullName`, `pointTot` and
 * `disc` are columns but not form fields. The relation lists search and sort by `fullName` and
 * look companies up by `entId`, which the first two indexes serve.
 */
export const members = table(
  Member,
  {
    memId: 'id',
    entId: 'int',
    userId: 'int',
    owner: 'int',
    type: 'int',
    stat: 'int',
    userCode: 'text',
    fullName: 'text',
    pointTot: 'int',
    disc: 'real',
  },
  {
    missing: 'The customer or supplier was not found',
    form: {
      cust: YES_OR_NO,
      supplier: YES_OR_NO,
      kind: 'int',
      referCode: 'text',
      userName: 'text',
      firstName: 'text',
      lastName: 'text',
      firstNamecn: 'text',
      lastNamecn: 'text',
      salutation: 'text',
      dob: 'pastDay',
      tel: 'tel',
      fax: 'tel',
      mobile: 'tel',
      email: 'email',
      citizenship: 'text',
      race: 'text',
      ic: 'text',
      icscan: 'text',
      passport: 'text',
      passportscan: 'text',
      photo: 'text',
      text1: 'text',
      text2: 'text',
      text3: 'note',
    },
    search: ['fullName'],
    indexes: [['fullName'], ['entId'], ['userId'], ['userCode']],
  },
);

/**
 * The fields are numbered, not named, so their meaning rests with the code that uses them. `num2`
 * differs from the other numbers in that it refers to a row of `terms`.
 */
export const custAttrs = table(
  CustAttr,
  { custAttrId: 'id', owner: 'int' },
  {
    form: {
      val1: 'text',
      val2: 'text',
      val3: 'text',
      val4: 'text',
      val5: 'text',
      val6: 'note',
      val7: 'text',
      val8: 'text',
      val9: 'text',
      val10: 'text',
      val11: 'note',
      val12: 'note',
      date1: 'day',
      num1: 'int',
      num2: terms,
      num3: 'int',
      num4: 'int',
      float1: 'real',
      float2: 'real',
    },
    indexes: [['owner']],
  },
);

/**
 * Which company (`frId`) sells the products of which (`toId`), in the store of the latter. `stat` is
 * the grant: the two see each other's data only while it is active.
 */
export const rels = table(
  Rel,
  { relId: 'id', frId: 'int', toId: 'int', stat: 'int' },
  { globalIndexes: [['frId'], ['toId']] },
);

/** A company's (`frId`) request to distribute for another (`referId`), in the store of the latter. */
export const distributorRequests = table(
  MessageData,
  { messageId: 'id', frId: 'int', referId: 'int', stat: 'int' },
  { alias: 'message', globalIndexes: [['frId']] },
);

/**
 * Must stay above `contacts`, which uses this constant while the module loads. The postal columns
 * are spread last, so one of them named `num1` or `text1` would replace the field above it.
 */
export const addrs = table(
  Addr,
  { addrId: 'id', owner: 'int', type: 'int', kind: 'int', stat: 'int' },
  {
    missing: 'The address was not found',
    form: {
      num1: 'int',
      text1: 'text',
      ...POSTAL_COLUMNS,
    },
    indexes: [['owner', 'type']],
  },
);

/**
 * `addrId` refers to a row of `addrs`, and `kind` takes its codes from the constants that start
 * with `CONTACT_K_`.
 */
export const contacts = table(
  Contact,
  { contactId: 'id', owner: 'int', type: 'int', stat: 'int' },
  {
    missing: 'The contact was not found',
    form: {
      kind: codesOf('CONTACT_K_'),
      name: 'text',
      title: 'text',
      email: 'email',
      tel: 'tel',
      fax: 'tel',
      mobile: 'tel',
      addrId: addrs,
      rmk: 'note',
    },
    indexes: [['owner', 'type']],
  },
);
