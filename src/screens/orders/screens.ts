import { TypeParam as Type } from '@app/core/entity/type-param';
import { preset } from '@screens/base/navigation/preset';
import { dateFilter, documentAudit } from '@screens/shared/screens';

const addressEdit = () => import('./form/order-address-edit').then((m) => m.OrderAddressEdit);
const orderList = () => import('./list/order-list').then((m) => m.OrderList);
const processOrders = () => import('./stock/process-order-list').then((m) => m.ProcessOrderList);
const processOrder = () => import('./stock/process-order-page').then((m) => m.ProcessOrderPage);

export const screens = {
  OrderAudit: preset(documentAudit, {
    approval: 'approveProdTransAudit',
    rejection: 'rejectProdTransAudit',
  }),
  OrderBillEdit: preset(addressEdit, { isBill: true }),
  OrderDetail: () => import('./detail/order-detail').then((m) => m.OrderDetail),
  OrderDetailForRel: () => import('./detail/order-detail-for-rel').then((m) => m.OrderDetailForRel),
  OrderEditPopover: () => import('./detail/order-edit-popover').then((m) => m.OrderEditPopover),
  OrderFavoriteMgt: () => import('./list/order-favorite-mgt').then((m) => m.OrderFavoriteMgt),
  OrderFilter: dateFilter,
  OrderItmEdit: () => import('./form/order-itm-edit').then((m) => m.OrderItmEdit),
  OrderItmEditForBuild: () =>
    import('./stock/order-itm-edit-for-build').then((m) => m.OrderItmEditForBuild),
  OrderItmEditForTransfer: () =>
    import('./stock/order-itm-edit-for-transfer').then((m) => m.OrderItmEditForTransfer),
  OrderRmk: () => import('./form/order-rmk').then((m) => m.OrderRmk),
  OrderShippingEdit: preset(addressEdit, { isBill: false }),
  ProdBuild: preset(processOrder, { isBuild: true }),
  ProdBuildMgt: preset(processOrders, {
    title: 'Build List',
    transType: Type.PRODTRANS_T_BUILD,
    editor: 'ProdBuild',
  }),
  ProdDecompose: preset(processOrder, { isBuild: false }),
  ProdDecomposeMgt: preset(processOrders, {
    title: 'Decompose List',
    transType: Type.PRODTRANS_T_DECOMPOSE,
    editor: 'ProdDecompose',
  }),
  Purchase: () => import('./form/purchase').then((m) => m.Purchase),
  PurchaseMgt: preset(orderList, { title: 'Purchase List', transType: Type.PRODTRANS_T_P }),
  Quotation: () => import('./form/quotation').then((m) => m.Quotation),
  QuotationMgt: preset(orderList, { title: 'Quotation List', transType: Type.PRODTRANS_T_Q }),
  RelPurchase: () => import('./form/rel-purchase').then((m) => m.RelPurchase),
  RelPurchaseMgt: preset(orderList, {
    title: 'Distribute Purchase List',
    transType: Type.PRODTRANS_T_P_REL,
  }),
  RentalSalesDetail: () => import('./detail/rental-sales-detail').then((m) => m.RentalSalesDetail),
  Sale: () => import('./form/sale').then((m) => m.Sale),
  SalesMgt: preset(orderList, { title: 'Sales List', transType: Type.PRODTRANS_T_S }),
  SaleToRel: () => import('./form/sale-to-rel').then((m) => m.SaleToRel),
  TransferOrderDetail: () =>
    import('./stock/transfer-order-detail').then((m) => m.TransferOrderDetail),
  TransferOrderMgt: () => import('./stock/transfer-order-mgt').then((m) => m.TransferOrderMgt),
  TransferToRel: () => import('./stock/transfer-to-rel').then((m) => m.TransferToRel),
};
