/*
 * Declares the finance tables: the settings that documents choose from, such as taxes, rates,
 * accounts and banks, and the invoices and payments with their lines. A payment line names both
 * its payment and an invoice, so one payment can cover several invoices and one invoice can be
 * paid in parts. Documents keep the names of both parties beside their ids, which lets a search by
 * name work on the document's table alone. Amounts are floating-point numbers, so sums have to be
 * rounded to cents before they are compared.
 */
import { Bank } from '@app/fms/entity/bank';
import { BankBranch } from '@app/fms/entity/bank-branch';
import { ExchangeRate } from '@app/fms/entity/exchange-rate';
import { Inv } from '@app/fms/entity/inv';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { MnyTransDet } from '@app/fms/entity/mny-trans-det';
import { Stmt } from '@app/fms/entity/stmt';
import { Tax } from '@app/fms/entity/tax';
import { Terms } from '@app/fms/entity/terms';
import { TransClass } from '@app/fms/entity/trans-class';
import { TransItm } from '@app/fms/entity/trans-itm';
import { TransLocation } from '@app/fms/entity/trans-location';
import { table } from '../table';

export const taxes = table(Tax, {
  taxId: 'id',
  name: 'text',
  type: 'int',
  rate: 'real',
  stat: 'int',
});

/**
 * A rate has a direction, from `frCurr` to `toCurr`; to go the other way takes the inverse.
 */
export const exchangeRates = table(ExchangeRate, {
  exchangeRateId: 'id',
  type: 'int',
  frCurr: 'text',
  toCurr: 'text',
  rate: 'real',
});

export const terms = table(Terms, {
  termsId: 'id',
  name: 'text',
  type: 'int',
  days: 'int',
  rmk: 'text',
  stat: 'int',
});

export const transLocations = table(TransLocation, {
  transLocationId: 'id',
  name: 'text',
  descri: 'text',
  type: 'int',
  stat: 'int',
});

export const transClasses = table(TransClass, {
  transClassId: 'id',
  name: 'text',
  descri: 'text',
  type: 'int',
  stat: 'int',
});

/**
 * The accounts of the ledger. `catgyVal` puts an account into a group of the statements, and
 * `accountKind` tells the debit side of the balance sheet from the credit side.
 */
export const stmts = table(Stmt, {
  stmtId: 'id',
  parId: 'int',
  code: 'text',
  name: 'text',
  labelName: 'text',
  kind: 'int',
  catgyVal: 'int',
  catgyName: 'text',
  val: 'int',
  ord: 'int',
  curr: 'text',
  accountKind: 'int',
  stat: 'int',
});

export const banks = table(Bank, { bankId: 'id', name: 'text', labelName: 'text', stat: 'int' });

export const bankBranches = table(BankBranch, {
  bankBranchId: 'id',
  bankId: 'int',
  name: 'text',
  stat: 'int',
});

/**
 * Amounts are in `curr`, and `toCurrRate` converts them for the books: 3 pieces at 10.00 with a
 * rate of 1.35 are booked as 40.50. `date` has to name a column of this table; a `View` that hides
 * that column drops the setting.
 */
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

/**
 * `transId` holds the invoice's `invId` here, whereas in `invoices` the same name stands for the
 * order. `prodTransItmId` leads back to the order line that is billed, and its index finds what
 * has been billed of such a line.
 */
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

/**
 * `date` is `transDate` here, not `crtDate` as for invoices, so the index stands on `transDate`
 * too.
 */
export const payments = table(
  MnyTrans,
  {
    mnyTransId: 'id',
    owner: 'int',
    ref: 'text',
    custRef: 'text',
    type: 'int',
    transType: 'int',
    frId: 'int',
    frName: 'text',
    toId: 'int',
    toName: 'text',
    curr: 'text',
    toCurrRate: 'real',
    mny: 'real',
    mnyUse: 'real',
    payType: 'int',
    val1: 'text',
    val2: 'text',
    stmtId: 'int',
    transDate: 'text',
    crtDate: 'text',
    rmk: 'text',
    text1: 'text',
    text2: 'text',
    userId: 'int',
    userName: 'text',
    stat: 'int',
    statAudit: 'int',
    bankStat: 'int',
  },
  {
    search: ['custRef', 'frName', 'toName'],
    date: 'transDate',
    indexes: [['transDate'], ['frId'], ['toId']],
  },
);

/**
 * A payment of 100 that settles 60 of one invoice and 40 of another has two lines. The references
 * of the payment, the invoice and the order are copies in the line, so a change to one of those
 * records doesn't reach them by itself.
 */
export const paymentLines = table(
  MnyTransDet,
  {
    mnyTransDetId: 'id',
    mnyTransId: 'int',
    invId: 'int',
    type: 'int',
    mnyInv: 'real',
    invRef: 'text',
    invCustRef: 'text',
    mnyTransRef: 'text',
    mnyTransCustRef: 'text',
    transRef: 'text',
    transCustRef: 'text',
  },
  { indexes: [['mnyTransId'], ['invId']] },
);
