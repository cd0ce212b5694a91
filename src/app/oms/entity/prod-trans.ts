import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';
import { today } from '@app/core/entity/today';
import { ProdTransAttr } from './prod-trans-attr';

/**
 * An order of any kind, which `transType` names. It runs from a seller (`frId`) to a buyer
 * (`toId`); one of them is the user's own company.
 */
export class ProdTrans extends BaseEntity {
  // The server works out the amounts.
  mnyProd = 0;
  mnyAfDisc = 0;
  /** The total. */
  mnySale = 0;
  mnyDely = 0;
  /** Invoiced so far. */
  mnyInv = 0;
  mnyOther = 0;
  mnyRedmBle = 0;
  mnyVal1 = 0;
  /** The value of the redeemed points. */
  mnyVal2 = 0;
  mnySaved = 0;
  mnyProfit = 0;
  roundOff = 0;
  /** The amount deducted by vouchers. */
  vouch = 0;
  /** Whether the buyer redeems points; 0 until it is chosen. */
  redm = 0;
  pointRedm = 0;

  ref = '';
  /** The reference that users see and scan. */
  custRef = '';
  transDate = today();
  /** For display only, as is `transClass`. */
  transLocation = '';
  transClass = '';
  /** A message to the other party. */
  rmk = '';
  prodTransAttr = new ProdTransAttr();

  prodTransId?: number;
  /** The id of the quotation or order from which this one was made. */
  parId?: number;
  transType?: number;
  prodType?: number;
  owner?: number;
  userId?: number;
  frId?: number;
  frName?: string;
  toId?: number;
  toName?: string;

  /** The payment date; on a quotation, the expiry date. */
  dueDate?: string;
  termDays?: number;
  payType?: number;
  /** Whether the prices include the tax: an `AMOUNT_T_` code. */
  amtType?: number;
  curr?: string;
  /** Whether `curr` is foreign to the company, whose own is then `toCurr`. */
  otherCurr?: number;
  toCurr?: string;
  /** How much of `toCurr` one unit of `curr` is. */
  toCurrRate?: number;

  transLocationId?: number;
  transClassId?: number;
  /** The table's name. Only the "WithResource" lists fill it. */
  resourceName?: string;

  stat?: number;
  statMny?: number;
  statAudit?: number;

  static readonly schema = schema<ProdTrans>('ProdTrans', {
    mnyProd: 'real',
    mnyAfDisc: 'real',
    mnySale: 'real',
    mnyDely: 'real',
    mnyInv: 'real',
    mnyOther: 'real',
    mnyRedmBle: 'real',
    mnyVal1: 'real',
    mnyVal2: 'real',
    mnySaved: 'real',
    mnyProfit: 'real',
    roundOff: 'real',
    vouch: 'real',
    redm: 'int',
    pointRedm: 'real',
    prodTransAttr: ProdTransAttr,
    prodTransId: 'int',
    parId: 'int',
    transType: 'int',
    prodType: 'int',
    owner: 'int',
    userId: 'int',
    frId: 'int',
    toId: 'int',
    termDays: 'int',
    payType: 'int',
    amtType: 'int',
    otherCurr: 'int',
    toCurrRate: 'real',
    transLocationId: 'int',
    transClassId: 'int',
    stat: 'int',
    statMny: 'int',
    statAudit: 'int',
  });
}
