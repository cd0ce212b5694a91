import { Inv } from '@app/fms/entity/inv';
import { TransItm } from '@app/fms/entity/trans-itm';
import { Row, table } from '@server/store/table';

export const invoices = table(
  Inv,
  {
    invId: 'id',
    owner: 'int',
    ref: 'text',
    custRef: 'text',
    transType: 'int',
    transId: 'int',
    transCustRef: 'text',
    frId: 'int',
    frName: 'text',
    toId: 'int',
    toName: 'text',
    curr: 'text',
    toCurrRate: 'real',
    amt: 'real',
    amtRcvd: 'real',
    crtDate: 'text',
    dueDate: 'text',
    num1: 'int',
    rmk: 'text',
    stat: 'int',
    statAudit: 'int',
  },
  {
    search: ['custRef', 'frName', 'toName'],
    date: 'crtDate',
    indexes: [['crtDate'], ['frId'], ['toId'], ['transId']],
  },
);

export type Invoice = Row<typeof invoices>;

export const invoiceLines = table(
  TransItm,
  {
    transItmId: 'id',
    transId: 'int',
    transType: 'int',
    prodTransItmId: 'int',
    prodId: 'int',
    prodName: 'text',
    unit: 'text',
    qty: 'real',
    qty1: 'real',
    price: 'real',
    tax: 'real',
    taxName: 'text',
    num1: 'int',
  },
  { indexes: [['transId'], ['prodTransItmId']] },
);
