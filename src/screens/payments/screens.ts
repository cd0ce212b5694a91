export const screens = {
  InvPayment: () => import('./payment/inv-payment').then((m) => m.InvPayment),
  Payment: () => import('./payment/payment').then((m) => m.Payment),
  PaymentAudit: () => import('./payment-audit').then((m) => m.PaymentAudit),
  PaymentDetail: () => import('./payment/payment-detail').then((m) => m.PaymentDetail),
  PaymentFilter: () => import('@screens/shared/list/date-filter').then((m) => m.DateFilter),
  PaymentMgt: () => import('./payment/payment-mgt').then((m) => m.PaymentMgt),
  PaymentReceiving: () => import('./payment/payment-receiving').then((m) => m.PaymentReceiving),
  PaymentReceivingMgt: () =>
    import('./payment/payment-receiving-mgt').then((m) => m.PaymentReceivingMgt),
};
