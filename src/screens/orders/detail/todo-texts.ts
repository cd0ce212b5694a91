/*
 * Holds the wording of each open task and of its button, in four sets: for sales and purchases,
 * each in general and for China. The Chinese sets copy the general ones and replace only the
 * invoice texts. A single function picks the set, so callers need to know just the side and the
 * country.
 */
import { Todo } from './todo-finder';

interface TodoText {
  text: string;
  /** The text of the task's button. */
  label: string;
}

/**
 * A record needs an entry for every task, so a new task must be worded in `sales` and `purchase`.
 */
type TodoTexts = Record<Todo['task'], TodoText>;

const sales: TodoTexts = {
  invoice: { text: 'Pending Invoice', label: 'Create Invoice' },
  invoiceDeliveries: { text: 'Pending Invoice Delivery Order', label: 'Create Invoice' },
  pay: { text: 'Pending Receiving Invoices', label: 'Payment Receiving' },
  createDelivery: {
    text: 'Some products had not been created as delivery order.',
    label: 'Create DO',
  },
  deliver: { text: 'Some delivery order had not been delivered.', label: 'Delivery' },
};

const purchase: TodoTexts = {
  invoice: { text: 'Pending Invoice', label: 'Create Invoice' },
  invoiceDeliveries: { text: 'Pending Invoice Goods Receipt', label: 'Create Invoice' },
  pay: { text: 'Pending Paid Invoices', label: 'Payment' },
  createDelivery: {
    text: 'Some products had not been created as goods receipt.',
    label: 'Create Goods Receipt',
  },
  deliver: { text: 'Some goods receipt had not been received.', label: 'Receiving' },
};

// In China "invoice" means the tax invoice, so bills are called income and expense.

const chineseSales: TodoTexts = {
  ...sales,
  invoice: { text: 'Pending Income', label: 'Create Income' },
  invoiceDeliveries: { text: 'Pending Income Delivery Order', label: 'Create Income' },
};

/**
 * The spread has to come first, or it would overwrite the texts below. Payment and goods receipt
 * keep the general wording.
 */
const chinesePurchase: TodoTexts = {
  ...purchase,
  invoice: { text: 'Pending Expense', label: 'Create Expense' },
  invoiceDeliveries: { text: 'Pending Expense Goods Receipt', label: 'Create Expense' },
};

/** The texts of the open tasks of a purchase or a sale. */
export function todoTexts(isPurchase: boolean, isChina: boolean): TodoTexts {
  // The side is decided first, then the country: a purchase in China gets 'Create Expense', a sale
  // there 'Create Income'.
  if (isPurchase) return isChina ? chinesePurchase : purchase;
  return isChina ? chineseSales : sales;
}
