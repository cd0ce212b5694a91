import { dateFilter } from '@screens/shared/screens';

export const screens = {
  BankTransfer: () => import('./bank-transfer/bank-transfer').then((m) => m.BankTransfer),
  BankTransferFilter: dateFilter,
  BankTransferMgt: () => import('./bank-transfer/bank-transfer-mgt').then((m) => m.BankTransferMgt),
  InvPayment: () => import('./payment/inv-payment').then((m) => m.InvPayment),
  OtherExpenseMgt: () => import('./other/other-expense-mgt').then((m) => m.OtherExpenseMgt),
  OtherIncomeMgt: () => import('./other/other-income-mgt').then((m) => m.OtherIncomeMgt),
  OtherMnyTransCreate: () =>
    import('./other/other-mny-trans-create').then((m) => m.OtherMnyTransCreate),
  OtherMnyTransDetail: () =>
    import('./other/other-mny-trans-detail').then((m) => m.OtherMnyTransDetail),
  Payment: () => import('./payment/payment').then((m) => m.Payment),
  PaymentAudit: () => import('./payment-audit').then((m) => m.PaymentAudit),
  PaymentDetail: () => import('./payment/payment-detail').then((m) => m.PaymentDetail),
  PaymentFilter: dateFilter,
  PaymentMgt: () => import('./payment/payment-mgt').then((m) => m.PaymentMgt),
  PaymentReceiving: () => import('./payment/payment-receiving').then((m) => m.PaymentReceiving),
  PaymentReceivingMgt: () =>
    import('./payment/payment-receiving-mgt').then((m) => m.PaymentReceivingMgt),
};
