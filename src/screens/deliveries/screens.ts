/*
 * Ties the names of the delivery screens to functions that fetch their components. Most entries
 * pick one class out of a shared code module when they are called, so importing this table loads
 * none of them. The receiving and shipping lists are one component with different presets, and the
 * audit screen is a shared one given its two request names.
 */
import { code } from '@screens/base/navigation/code';
import { preset } from '@screens/base/navigation/preset';
import { documentAudit } from '@screens/shared/screens';

/**
 * Shared by the two list presets below, which differ only in title and status.
 */
const deliveries = () => code().then((m) => m.DOMgt);

export const screens = {
  DOAudit: preset(documentAudit, {
    approval: 'approveProdTransfAudit',
    rejection: 'rejectProdTransfAudit',
  }),
  DODetail: () => code().then((m) => m.DODetail),
  DOPicking: () => code().then((m) => m.DOPicking),
  DOReceiving: () => code().then((m) => m.DOReceiving),
  DOReceivingItmAdd: () => code().then((m) => m.DOReceivingItmAdd),
  DOReceivingItmEdit: () => code().then((m) => m.DOReceivingItmEdit),
  DOReceivingMgt: preset(deliveries, {
    title: 'Receiving List',
    status: 'goodsReceipt',
  }),
  DOShippingMgt: preset(deliveries, {
    title: 'Shipping List',
    status: 'delivery',
  }),
  DOWithInv: () => code().then((m) => m.DOWithInv),
  PickingDetail: () => code().then((m) => m.PickingDetail),
  PickingMgt: () => code().then((m) => m.PickingMgt),
  ProdSerialNumListForDeliveryOrder: () => code().then((m) => m.ProdSerialNumListForDeliveryOrder),
  RentalDOMgt: () => code().then((m) => m.RentalDOMgt),
};
