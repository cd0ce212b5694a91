/*
 * Defines the stored tables for payments, their lines, transfers between accounts and pay items,
 * with the fields a form may fill and the indexes. A payment's lines point to it by `mnyTransId`
 * and share its amount out among invoices. Payments, transfers and pay items name ledger accounts
 * through `stmts`.
 */
import { PayItm } from '@app/crm/entity/pay-itm';
import { BankAccountLog } from '@app/fms/entity/bank-account-log';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { MnyTransDet } from '@app/fms/entity/mny-trans-det';
import { stmts } from '@server/areas/ledger/tables';
import { codesOf } from '@server/store/codes';
import { Row, table } from '@server/store/table';

/** All that a partner's totals read, so that they are added up from an index alone. */
const SUMMED = ['transType', 'stat', 'transDate', 'toCurrRate', 'mny', 'mnyUse'] as const;

/** Payments, receipts, other income and other expense, which `transType` and `frId` tell apart. */
export const payments = table(
  MnyTrans,
  {
    mnyTransId: 'id',
    owner: 'int',
    ref: 'text',
    type: 'int',
    transType: 'int',
    frId: 'int',
    frName: 'text',
    toId: 'int',
    toName: 'text',
    curr: 'text',
    toCurrRate: 'real',
    userId: 'int',
    userName: 'text',
    stat: 'int',
    statAudit: 'int',
  },
  {
    missing: 'The payment was not found',
    form: {
      payType: 'int',
      val1: 'text',
      val2: 'text',
      stmtId: stmts,
      transDate: 'pastDay',
      rmk: 'note',
      // Only the form of an "other" expense or income fills the rest.
      custRef: 'text',
      crtDate: 'pastDay',
      mny: 'real',
      mnyUse: 'real',
      text1: 'text',
      text2: 'text',
    },
    search: ['custRef', 'frName', 'toName'],
    date: 'transDate',
    indexes: [
      ['transDate'],
      ['frId', 'transDate'],
      ['toId', 'transDate'],
      ['frId', ...SUMMED],
      ['toId', ...SUMMED],
    ],
  },
);

/**
 * A payment as stored, which the status checks and the settlement work on.
 */
export type Payment = Row<typeof payments>;

/**
 * One line is the part of a payment that goes to one invoice, in `mnyInv`. For a line of type
 * `MNYTRANSDET_T_PAYITM`, `invId` names a pay item instead, so a search by `invId` must leave that
 * type out. The two indexes serve the search from either side.
 */
export const paymentLines = table(
  MnyTransDet,
  {
    mnyTransDetId: 'id',
    mnyTransId: 'int',
    invId: 'int',
    type: 'int',
    mnyInv: 'real',
    invCustRef: 'text',
    transCustRef: 'text',
  },
  { indexes: [['mnyTransId'], ['invId']] },
);

export type PaymentLine = Row<typeof paymentLines>;

/**
 * Here `frId` and `toId` are ledger accounts, while on a payment they are the parties.
 */
export const bankTransfers = table(
  BankAccountLog,
  {
    bankAccountLogId: 'id',
    custRef: 'text',
    frName: 'text',
    toName: 'text',
    curr: 'text',
    toCurrRate: 'real',
    stat: 'int',
  },
  {
    missing: 'The bank transfer was not found',
    form: { frId: stmts, toId: stmts, mny: 'real', crtDate: 'pastDay', rmk: 'note' },
    date: 'crtDate',
    indexes: [['crtDate']],
  },
);

export type BankTransfer = Row<typeof bankTransfers>;

/**
 * `catgyType` and `fundType` are limited to the codes with these prefixes.
 */
export const payItms = table(
  PayItm,
  { payItmId: 'id', stat: 'int' },
  {
    form: {
      name: 'text',
      catgyType: codesOf('PAYITM_T_'),
      fundType: codesOf('WAGE_T_'),
      stmtId: stmts,
      descri: 'text',
    },
  },
);
