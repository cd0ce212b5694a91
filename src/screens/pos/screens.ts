export const screens = {
  BookingSalesDetail: () =>
    import('./booking/booking-sales-detail').then((m) => m.BookingSalesDetail),
  BookingSalesMgt: () => import('./booking/booking-sales-mgt').then((m) => m.BookingSalesMgt),
  BookingSalesTimeslotMgt: () =>
    import('./timeslot/booking-sales-timeslot-mgt').then((m) => m.BookingSalesTimeslotMgt),
  KichenJobs: () => import('./kitchen/kichen-jobs').then((m) => m.KichenJobs),
  OrderTable: () => import('./counter/order-table').then((m) => m.OrderTable),
  POS: () => import('./counter/pos').then((m) => m.POS),
  POSHoldOrder: () => import('./counter/pos-hold-order').then((m) => m.POSHoldOrder),
  POSOrder: () => import('./counter/pos-order').then((m) => m.POSOrder),
  POSPayment: () => import('./counter/pos-payment').then((m) => m.POSPayment),
  POSPendingPaymentOrder: () =>
    import('./counter/pos-pending-payment-order').then((m) => m.POSPendingPaymentOrder),
  POSPlacingOrder: () => import('./counter/pos-placing-order').then((m) => m.POSPlacingOrder),
  POSSetting: () => import('./switches/pos-setting').then((m) => m.POSSetting),
  POSTodayOrder: () => import('./counter/pos-today-order').then((m) => m.POSTodayOrder),
  POSTodaySales: () => import('./counter/pos-today-sales').then((m) => m.POSTodaySales),
  TakeawaySalesDetail: () =>
    import('./takeaway/takeaway-sales-detail').then((m) => m.TakeawaySalesDetail),
  TimeslotCreate: () => import('./timeslot/timeslot-create').then((m) => m.TimeslotCreate),
  TodayBookingSalesMgt: () =>
    import('./booking/today-booking-sales-mgt').then((m) => m.TodayBookingSalesMgt),
  TodayTakeawaySalesMgt: () =>
    import('./takeaway/today-takeaway-sales-mgt').then((m) => m.TodayTakeawaySalesMgt),
  TransSeqSales: () => import('./queue/trans-seq-sales').then((m) => m.TransSeqSales),
  TransSeqSalesMgt: () => import('./queue/trans-seq-sales-mgt').then((m) => m.TransSeqSalesMgt),
};
