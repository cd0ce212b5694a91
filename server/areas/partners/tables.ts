import { CustAttr } from '@app/crm/entity/cust-attr';
import { Customer } from '@app/crm/entity/customer';
import { Rel } from '@app/crm/entity/rel';
import { Addr } from '@app/erp/entity/addr';
import { Contact } from '@app/erp/entity/contact';
import { table } from '@server/store/table';

/** A company's record of a customer or supplier, who also has rows in `ents` and `users`. */
class Member extends Customer {
  pointTot?: number;
  /** Percent */
  disc?: number;
}

export const members = table(
  Member,
  {
    memId: 'id',
    entId: 'int',
    userId: 'int',
    owner: 'int',
    cust: 'int',
    supplier: 'int',
    type: 'int',
    kind: 'int',
    stat: 'int',
    userCode: 'text',
    custCode: 'text',
    referCode: 'text',
    userName: 'text',
    firstName: 'text',
    lastName: 'text',
    firstNamecn: 'text',
    lastNamecn: 'text',
    fullName: 'text',
    salutation: 'text',
    dob: 'text',
    tel: 'text',
    fax: 'text',
    mobile: 'text',
    email: 'text',
    citizenship: 'text',
    race: 'text',
    ic: 'text',
    icscan: 'text',
    passport: 'text',
    passportscan: 'text',
    photo: 'text',
    text1: 'text',
    text2: 'text',
    text3: 'text',
    pointTot: 'int',
    disc: 'real',
  },
  { search: ['fullName'], indexes: [['fullName'], ['entId'], ['userId'], ['userCode']] },
);

export const custAttrs = table(
  CustAttr,
  {
    custAttrId: 'id',
    owner: 'int',
    val1: 'text',
    val2: 'text',
    val3: 'text',
    val4: 'text',
    val5: 'text',
    val6: 'text',
    val7: 'text',
    val8: 'text',
    val9: 'text',
    val10: 'text',
    val11: 'text',
    val12: 'text',
    date1: 'text',
    num1: 'int',
    num2: 'int',
    num3: 'int',
    num4: 'int',
    float1: 'real',
    float2: 'real',
  },
  { indexes: [['owner']] },
);

/** Which company (`frId`) sells the products of which (`toId`). Both of them see the row. */
export const rels = table(Rel, { relId: 'id', frId: 'int', toId: 'int', stat: 'int' });

export const addrs = table(
  Addr,
  {
    addrId: 'id',
    owner: 'int',
    type: 'int',
    kind: 'int',
    num1: 'int',
    stat: 'int',
    text1: 'text',
    blockNo: 'text',
    stName: 'text',
    levl: 'text',
    unitNo: 'text',
    region: 'text',
    city: 'text',
    line1: 'text',
    line2: 'text',
    postalCode: 'text',
    country: 'text',
  },
  { indexes: [['owner', 'type']] },
);

export const contacts = table(
  Contact,
  {
    contactId: 'id',
    owner: 'int',
    type: 'int',
    kind: 'int',
    stat: 'int',
    name: 'text',
    title: 'text',
    email: 'text',
    tel: 'text',
    fax: 'text',
    mobile: 'text',
    addrId: 'int',
    rmk: 'text',
  },
  { indexes: [['owner', 'type']] },
);
