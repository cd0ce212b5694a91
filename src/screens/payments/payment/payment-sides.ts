import { TypeParam } from '@app/core/entity/type-param';
import { MessageText } from '@app/erp/entity/message-text';

/** Money that the company pays to a supplier. */
export const PAYMENT = {
  title: MessageText.l_payment,
  listTitle: 'Payment List',
  stmtLabel: MessageText.l_payment_account,
  form: 'Payment',
  companyId: 'frId',
  partnerId: 'toId',
  partnerName: 'toName',
  status: 'payment',
  audit: TypeParam.AUDITREL_T_PURCHASE_PAYMENT,
} as const;

/** Money that the company receives from a customer. */
export const RECEIPT = {
  title: MessageText.l_payment_receiving,
  listTitle: 'Payment Receiving List',
  stmtLabel: MessageText.l_deposit_account,
  form: 'PaymentReceiving',
  companyId: 'toId',
  partnerId: 'frId',
  partnerName: 'frName',
  status: 'receipt',
  audit: TypeParam.AUDITREL_T_SALES_PAYMENT,
} as const;

/** The texts, fields and codes in which the screens of payments and of receipts differ. */
export type PaymentSide = typeof PAYMENT | typeof RECEIPT;
