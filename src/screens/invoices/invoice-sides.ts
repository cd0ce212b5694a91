/*
 * Holds what a screen needs to know about the two sides of an invoice. sideOf asks isIssued and
 * returns one of two constant records, so that callers read a title, type code or right without
 * testing the side themselves.
 */
import { FuncParam as Func } from '@app/core/entity/func-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { counterparty, Inv, isIssued } from '@app/fms/entity/inv';

const sales = {
  title: 'Invoice',
  chinaTitle: 'Income',
  paymentText: 'Payment Receiving',
  audit: Type.AUDITREL_T_SALES_INV,
  favorite: Type.FAVORITE_T_INV_SALES,
  taxTitle: 'Sales Invoice',
  taxAudit: Type.AUDITREL_T_CHINA_SALES_INV,
  taxDeleteRight: Func.INV_CHINA_EDIT,
  taxNumberRight: Func.INV_CHINA_EDIT_REF,
} as const;

/**
 * Keep the same keys as in the sales record, or a key can't be read from the result of sideOf.
 */
const purchase = {
  title: 'Payment Voucher',
  chinaTitle: 'Expense',
  paymentText: 'Payment',
  audit: Type.AUDITREL_T_PURCHASE_INV,
  favorite: Type.FAVORITE_T_INV_PURCHASE,
  taxTitle: 'Purchase Invoice',
  taxAudit: Type.AUDITREL_T_CHINA_PURCHASE_INV,
  taxDeleteRight: Func.INV_CHINA_EXPENSE_EDIT,
  taxNumberRight: Func.INV_CHINA_EXPENSE_EDIT_REF,
} as const;

/** What differs between an invoice that the company has issued and one that it has received. */
export function sideOf(inv: Inv) {
  return isIssued(inv) ? sales : purchase;
}

export function partnerName(inv: Inv): string {
  return counterparty(inv).entName ?? '';
}
