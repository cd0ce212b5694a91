/*
 * Maps the name of each POS screen to a function that loads its class. Nothing is fetched when the
 * map is built, since the promise comes from calling an entry. The keys are the strings that
 * screens pass on to open one another, such as 'TimeslotCreate' in `navigation.modal`.
 */
import { code } from '@screens/base/navigation/code';

export const screens = {
  BookingSalesDetail: () => code().then((m) => m.BookingSalesDetail),
  BookingSalesMgt: () => code().then((m) => m.BookingSalesMgt),
  BookingSalesTimeslotMgt: () => code().then((m) => m.BookingSalesTimeslotMgt),
  KichenJobs: () => code().then((m) => m.KichenJobs),
  OrderTable: () => code().then((m) => m.OrderTable),
  POS: () => code().then((m) => m.POS),
  POSHoldOrder: () => code().then((m) => m.POSHoldOrder),
  POSOrder: () => code().then((m) => m.POSOrder),
  POSPayment: () => code().then((m) => m.POSPayment),
  POSPendingPaymentOrder: () => code().then((m) => m.POSPendingPaymentOrder),
  POSPlacingOrder: () => code().then((m) => m.POSPlacingOrder),
  POSSetting: () => code().then((m) => m.POSSetting),
  POSTodayOrder: () => code().then((m) => m.POSTodayOrder),
  // Has its own dynamic import instead of going through `code`, so a bundler can keep this screen
  // in a separate chunk.
  POSTodaySales: () => import('./counter/pos-today-sales').then((m) => m.POSTodaySales),
  TakeawaySalesDetail: () => code().then((m) => m.TakeawaySalesDetail),
  TimeslotCreate: () => code().then((m) => m.TimeslotCreate),
  TodayBookingSalesMgt: () => code().then((m) => m.TodayBookingSalesMgt),
  TodayTakeawaySalesMgt: () => code().then((m) => m.TodayTakeawaySalesMgt),
  TransSeqSales: () => code().then((m) => m.TransSeqSales),
  TransSeqSalesMgt: () => code().then((m) => m.TransSeqSalesMgt),
};
