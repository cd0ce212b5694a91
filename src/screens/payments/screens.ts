/*
 * Maps screen names to functions that load them. Apart from the two filter entries, which share
 * one imported value, each entry calls code() only when it is itself called, and then picks one
 * member of the module, so building this map does not yet ask for a screen.
 */
import { code } from '@screens/base/navigation/code';
import { dateFilter } from '@screens/shared/screens';

export const screens = {
  BankTransfer: () => code().then((m) => m.BankTransfer),
  BankTransferFilter: dateFilter,
  BankTransferMgt: () => code().then((m) => m.BankTransferMgt),
  InvPayment: () => code().then((m) => m.InvPayment),
  OtherExpenseMgt: () => code().then((m) => m.OtherExpenseMgt),
  OtherIncomeMgt: () => code().then((m) => m.OtherIncomeMgt),
  OtherMnyTransCreate: () => code().then((m) => m.OtherMnyTransCreate),
  OtherMnyTransDetail: () => code().then((m) => m.OtherMnyTransDetail),
  Payment: () => code().then((m) => m.Payment),
  PaymentAudit: () => code().then((m) => m.PaymentAudit),
  PaymentDetail: () => code().then((m) => m.PaymentDetail),
  PaymentFilter: dateFilter,
  PaymentMgt: () => code().then((m) => m.PaymentMgt),
  PaymentReceiving: () => code().then((m) => m.PaymentReceiving),
  PaymentReceivingMgt: () => code().then((m) => m.PaymentReceivingMgt),
};
