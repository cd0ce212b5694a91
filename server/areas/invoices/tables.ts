import { Inv } from '@app/fms/entity/inv';
import { TransItm } from '@app/fms/entity/trans-itm';
import { terms } from '@server/areas/settings/tables';
import { Row, table } from '@server/store/table';

/** All that a partner's totals read, so that they are added up from an index alone. */
const SUMMED = [
  'transType',
  'stat',
  'statAudit',
  'dueDate',
  'toCurrRate',
  'amt',
  'amtRcvd',
] as const;

/** Invoices and China's tax invoices, which `transType` tells apart. */
export const invoices = table(
  Inv,
  {
    invId: 'id',
    transType: 'int',
    owner: 'int',
    ref: 'text',
    transId: 'int',
    transCustRef: 'text',
    prodTransfId: 'int',
    parId: 'int',
    frId: 'int',
    frName: 'text',
    toId: 'int',
    toName: 'text',
    curr: 'text',
    toCurrRate: 'real',
    termsName: 'text',
    amt: 'real',
    amtRcvd: 'real',
    stat: 'int',
    statAudit: 'int',
  },
  {
    missing: 'The invoice was not found',
    form: { custRef: 'text', num1: terms, crtDate: 'day', dueDate: 'day', rmk: 'note' },
    search: ['custRef', 'frName', 'toName'],
    date: 'crtDate',
    indexes: [
      ['crtDate'],
      ['frId', 'crtDate'],
      ['toId', 'crtDate'],
      ['frId', ...SUMMED],
      ['toId', ...SUMMED],
      ['transId'],
      ['parId'],
      ['custRef'],
    ],
  },
);

export type Invoice = Row<typeof invoices>;

/** A line holds copies of its order line's name, net price and tax. One of 0 waits for a quantity. */
export const invoiceLines = table(
  TransItm,
  {
    transItmId: 'id',
    transId: 'int',
    prodTransItmId: 'int',
    prodId: 'int',
    prodName: 'text',
    unit: 'text',
    price: 'real',
    tax: 'real',
    taxName: 'text',
  },
  { form: { qty: 'real' }, indexes: [['transId']] },
);

export type InvoiceLine = Row<typeof invoiceLines>;

class TypedQuantity {
  typedQuantityId?: number;
  userId?: number;
  invId?: number;
  transItmId?: number;
  qty?: number;
}

/** What a user has typed into the lines of an invoice that is in force. It counts from their "Done" on. */
export const typedQuantities = table(
  TypedQuantity,
  { typedQuantityId: 'id', userId: 'int', invId: 'int', transItmId: 'int', qty: 'real' },
  { indexes: [['invId']] },
);
