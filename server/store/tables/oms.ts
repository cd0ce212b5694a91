/*
 * Declares the tables of orders, their lines and their addresses, and of resources. Lines name
 * their order by `prodTransId`, while an address needs the pair of `transfId` and `transfType` to
 * tell whose it is. A line counts what was billed and delivered apart from what was ordered, since
 * both can happen in steps: with `qty` 10 and `deliyQty` 4, 6 are still to be delivered.
 */
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { Resource } from '@app/oms/entity/resource';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { table } from '../table';

/**
 * Sales and purchases share this table, and `transType` tells them apart. The index on type and
 * date serves a period of one type; the one on `transDate` alone serves a period across types, for
 * which the first can't narrow by date.
 */
export const orders = table(
  ProdTrans,
  {
    prodTransId: 'id',
    parId: 'int',
    transType: 'int',
    prodType: 'int',
    owner: 'int',
    userId: 'int',
    frId: 'int',
    frName: 'text',
    toId: 'int',
    toName: 'text',
    ref: 'text',
    custRef: 'text',
    transDate: 'text',
    dueDate: 'text',
    termDays: 'int',
    payType: 'int',
    amtType: 'int',
    curr: 'text',
    otherCurr: 'int',
    toCurr: 'text',
    toCurrRate: 'real',
    transLocationId: 'int',
    transClassId: 'int',
    rmk: 'text',
    mnyProd: 'real',
    mnyAfDisc: 'real',
    mnySale: 'real',
    mnyDely: 'real',
    mnyInv: 'real',
    mnyOther: 'real',
    mnyRedmBle: 'real',
    mnyVal1: 'real',
    mnyVal2: 'real',
    roundOff: 'real',
    vouch: 'real',
    redm: 'int',
    stat: 'int',
    statMny: 'int',
    statAudit: 'int',
  },
  {
    search: ['custRef', 'frName', 'toName'],
    date: 'transDate',
    indexes: [
      ['transType', 'transDate'],
      ['transDate'],
      ['custRef'],
      ['parId'],
      ['frId'],
      ['toId'],
    ],
  },
);

/** A line keeps what it said of the product and the tax on the day it was written. */
export const orderLines = table(
  ProdTransItm,
  {
    prodTransItmId: 'id',
    prodTransId: 'int',
    prodId: 'int',
    prodAttrId: 'int',
    prodType: 'int',
    prodName: 'text',
    prodFullName: 'text',
    batchRef: 'text',
    unit: 'text',
    qty: 'real',
    invQty: 'real',
    deliyQty: 'real',
    price: 'real',
    price1: 'real',
    curr: 'text',
    taxId: 'int',
    tax: 'real',
    taxName: 'text',
  },
  { indexes: [['prodTransId']] },
);

/** Who gets the bill or the goods of an order. The postal address stands among the others. */
export const transfAddrs = table(
  TransfAddr,
  {
    transfAddrId: 'id',
    transfId: 'int',
    transfType: 'int',
    company: 'text',
    contact: 'text',
    tel: 'text',
    mobile: 'text',
    email: 'text',
    addrId: 'int',
    warehouseId: 'int',
  },
  { indexes: [['transfId', 'transfType']] },
);

export const resources = table(
  Resource,
  { resourceId: 'id', name: 'text', type: 'int', num2: 'int', text1: 'text', stat: 'int' },
  { search: ['name'] },
);
