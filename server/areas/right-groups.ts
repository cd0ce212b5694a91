import { FuncParam as Func } from '@app/core/entity/func-param';

// Rights by line of work, for records that several of them read. One right of a list is enough.

export const SELLING = [
  Func.SALE,
  Func.SALE_TO_REL,
  Func.QUOTATION,
  Func.POS,
  Func.ORD_AUDIT_SALES,
  Func.ORD_AUDIT_QUOTATION,
  Func.RENTAL_QUOTA,
  Func.RENTAL_CONTRACT,
  Func.RENTAL_CONTRACT_AUDIT,
  Func.RENTAL_SERVICE,
  Func.RENTAL_SERVICE_DONE,
  Func.RENTAL_SALES,
];

export const BUYING = [Func.PURCHASE, Func.ORD_REL_PURCHASE, Func.ORD_AUDIT_PURCHASE];

/** Sales invoices and the money received for them. */
export const RECEIVABLES = [
  Func.INVMGT,
  Func.INV_CHINA_MGT,
  Func.PAYEDIT,
  Func.ORD_AUDIT_SALES_INV,
  Func.ORD_AUDIT_SALES_PAYMENT,
];

/** Purchase invoices and the money paid for them. */
export const PAYABLES = [
  Func.INV_EXPENSE,
  Func.INV_CHINA_EXPENSE_MGT,
  Func.PAYEDIT,
  Func.ORD_AUDIT_PURCHASE_INV,
  Func.ORD_AUDIT_PURCHASE_PAYMENT,
];

export const BOOKKEEPING = [
  ...RECEIVABLES,
  ...PAYABLES,
  Func.INCOMEMGT,
  Func.EXPENSEMGT,
  Func.CERTIFICATEMGT,
  Func.BANKACCOUNT_TRANSFER,
  Func.ASSETMGT,
  Func.ACCOUNTREPORT,
];

/** Who sets the salaries and pay items of the staff. */
export const PAY_EDITORS = [Func.HRMMGT, Func.STAFFEDIT, Func.PAYROLLEDIT];

/** Who reads them. Everybody reads their own. */
export const PAY_READERS = [...PAY_EDITORS, Func.PAYROLLAUDIT, Func.PAYROLL_PERPARE];

export const STOCKKEEPING = [
  Func.INVTMGT,
  Func.WAREHOUSE,
  Func.TRANSFER_TO_REL,
  Func.PROD_BUILDMGT,
  Func.PROD_DECOMPOSEMGT,
];
