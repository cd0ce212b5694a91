/*
 * Declares the tables behind an order: the order itself, its lines, and prices its lines had
 * before the order changed currency or tax mode. A line names its order in `prodTransId` and a
 * former price names its line in `prodTransItmId`; both columns are indexed, so the dependent rows
 * can be found from their parent. An order can also name another in `parId`, as `transferOrder`
 * does for the purchase it makes from an order.
 */
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { transClasses, transLocations } from '@server/areas/settings/tables';
import { codesOf } from '@server/store/codes';
import { Row, table } from '@server/store/table';

/** All that a partner's totals read, so that they are added up from an index alone. */
const SUMMED = [
  'transType',
  'stat',
  'statAudit',
  'transDate',
  'statMny',
  'curr',
  'toCurrRate',
  'mnySale',
  'mnyInv',
] as const;

/**
 * A company can stand on either side of an order, so the `SUMMED` columns follow both `frId` and
 * `toId` in an index. A column that the totals newly read belongs in `SUMMED`, or both indexes
 * stop covering them.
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
    frName: 'text',
    toName: 'text',
    ref: 'text',
    otherCurr: 'int',
    toCurr: 'text',
    mnyProd: 'real',
    mnyAfDisc: 'real',
    mnySale: 'real',
    mnyInv: 'real',
    mnyVal2: 'real',
    vouch: 'real',
    redm: 'int',
    stat: 'int',
    statMny: 'int',
    statAudit: 'int',
  },
  {
    missing: 'The order was not found',
    form: {
      frId: 'foreignId',
      toId: 'foreignId',
      custRef: 'text',
      transDate: 'day',
      dueDate: 'day',
      termDays: 'int',
      payType: 'int',
      amtType: codesOf('AMOUNT_T_'),
      curr: 'text',
      toCurrRate: 'real',
      transLocationId: transLocations,
      transClassId: transClasses,
      rmk: 'note',
    },
    search: ['custRef', 'frName', 'toName'],
    date: 'transDate',
    indexes: [
      ['transType', 'transDate'],
      ['transType', 'stat'],
      ['transDate'],
      ['custRef'],
      ['parId'],
      ['frId', ...SUMMED],
      ['toId', ...SUMMED],
    ],
  },
);

export type Order = Row<typeof orders>;

/** A line holds copies of the product's name and tax, so later changes don't alter it. */
export const orderLines = table(
  ProdTransItm,
  {
    prodTransItmId: 'id',
    prodTransId: 'int',
    prodAttrId: 'int',
    prodType: 'int',
    invt: 'int',
    prodName: 'text',
    prodFullName: 'text',
    unit: 'text',
    date1: 'day',
    invQty: 'real',
    deliyQty: 'real',
    backQty: 'real',
    tax: 'real',
    taxName: 'text',
  },
  {
    form: {
      prodId: 'foreignId',
      batchRef: 'text',
      qty: 'real',
      price: 'real',
      price1: 'real',
      taxId: 'foreignId',
    },
    indexes: [['prodTransId']],
  },
);

export type OrderLine = Row<typeof orderLines>;

/**
 * A line has no currency column, as its prices count in its order's `curr` and `amtType`. These
 * prices have left that order's terms, so they carry both values themselves.
 */
class FormerPrice {
  formerPriceId?: number;
  prodTransItmId?: number;
  curr?: string;
  amtType?: number;
  price?: number;
  price1?: number;
}

/** The prices that a line had in a currency and tax mode which its order has left. */
export const formerPrices = table(
  FormerPrice,
  {
    formerPriceId: 'id',
    prodTransItmId: 'int',
    curr: 'text',
    amtType: 'int',
    price: 'real',
    price1: 'real',
  },
  { indexes: [['prodTransItmId']] },
);
