const sales = {
  pendingInv: 'Pending Invoice',
  pendingInvDO: 'Pending Invoice Delivery Order',
  createInv: 'Create Invoice',
  pendingPaid: 'Pending Receiving Invoices',
  b_inv_payment: 'Payment Receiving',
  pendingNewDO: 'Some products had not been created as delivery order.',
  createDO: 'Create DO',
  pendingDlvy: 'Some delivery order had not been delivered.',
};

export type TodoTexts = typeof sales;

const purchase: TodoTexts = {
  ...sales,
  pendingInvDO: 'Pending Invoice Goods Receipt',
  pendingPaid: 'Pending Paid Invoices',
  b_inv_payment: 'Payment',
  pendingNewDO: 'Some products had not been created as goods receipt.',
  createDO: 'Create Goods Receipt',
  pendingDlvy: 'Some goods receipt had not been received.',
};

// In China "invoice" means the tax invoice, so bills are called income and expense.

const chineseSales: TodoTexts = {
  ...sales,
  pendingInv: 'Pending Income',
  pendingInvDO: 'Pending Income Delivery Order',
  createInv: 'Create Income',
};

const chinesePurchase: TodoTexts = {
  ...purchase,
  pendingInv: 'Pending Expense',
  pendingInvDO: 'Pending Expense Goods Receipt',
  createInv: 'Create Expense',
};

/** The texts of the open tasks of a purchase or a sale, and of their buttons. */
export function todoTexts(isPurchase: boolean, isChina: boolean): TodoTexts {
  if (isPurchase) return isChina ? chinesePurchase : purchase;
  return isChina ? chineseSales : sales;
}
