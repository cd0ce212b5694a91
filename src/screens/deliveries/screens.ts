import { preset } from '@screens/base/navigation/preset';
import { documentAudit } from '@screens/shared/screens';

const deliveries = () => import('./delivery/do-mgt').then((m) => m.DOMgt);

export const screens = {
  DOAudit: preset(documentAudit, {
    approval: 'approveProdTransfAudit',
    rejection: 'rejectProdTransfAudit',
  }),
  DODetail: () => import('./delivery/do-detail').then((m) => m.DODetail),
  DOPicking: () => import('./picking/do-picking').then((m) => m.DOPicking),
  DOReceiving: () => import('./receiving/do-receiving').then((m) => m.DOReceiving),
  DOReceivingItmAdd: () =>
    import('./receiving/do-receiving-itm-add').then((m) => m.DOReceivingItmAdd),
  DOReceivingItmEdit: () =>
    import('./receiving/do-receiving-itm-edit').then((m) => m.DOReceivingItmEdit),
  DOReceivingMgt: preset(deliveries, {
    title: 'Receiving List',
    status: 'goodsReceipt',
  }),
  DOShippingMgt: preset(deliveries, {
    title: 'Shipping List',
    status: 'delivery',
  }),
  DOWithInv: () => import('./delivery/do-with-inv').then((m) => m.DOWithInv),
  PickingDetail: () => import('./picking/picking-detail').then((m) => m.PickingDetail),
  PickingMgt: () => import('./picking/picking-mgt').then((m) => m.PickingMgt),
  ProdSerialNumListForDeliveryOrder: () =>
    import('./delivery/prod-serial-num-list-for-delivery-order').then(
      (m) => m.ProdSerialNumListForDeliveryOrder,
    ),
  RentalDOMgt: () => import('./delivery/rental-do-mgt').then((m) => m.RentalDOMgt),
};
