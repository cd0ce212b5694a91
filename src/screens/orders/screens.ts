/*
 * Maps screen names to the functions that load them. Entries that share a component differ only in
 * the values given to preset, while the others load a component of their own. The keys are the
 * names that navigation and the editor fields use, so renaming one means changing those places
 * too.
 */
import { TypeParam as Type } from '@app/core/entity/type-param';
import { code } from '@screens/base/navigation/code';
import { preset } from '@screens/base/navigation/preset';
import { dateFilter, documentAudit } from '@screens/shared/screens';

const addressEdit = () => code().then((m) => m.OrderAddressEdit);
/**
 * Serves the purchase, quotation, distributor purchase and sales lists, which differ in the title
 * and transType that OrderList needs.
 */
const orderList = () => code().then((m) => m.OrderList);
/**
 * The presets of a list must agree: ProcessOrderList picks its service calls by transType, but
 * opens the form named by editor.
 */
const processOrders = () => code().then((m) => m.ProcessOrderList);
/**
 * The isBuild preset selects both the title and the confirming call of ProcessOrderPage.
 */
const processOrder = () => code().then((m) => m.ProcessOrderPage);

export const screens = {
  OrderAudit: preset(documentAudit, {
    approval: 'approveProdTransAudit',
    rejection: 'rejectProdTransAudit',
  }),
  OrderBillEdit: preset(addressEdit, { isBill: true }),
  // OrderList pushes this name with a prodTransId when an order is opened.
  OrderDetail: () => code().then((m) => m.OrderDetail),
  OrderDetailForRel: () => code().then((m) => m.OrderDetailForRel),
  OrderEditPopover: () => code().then((m) => m.OrderEditPopover),
  OrderFavoriteMgt: () => code().then((m) => m.OrderFavoriteMgt),
  OrderFilter: dateFilter,
  OrderItmEdit: () => code().then((m) => m.OrderItmEdit),
  OrderItmEditForBuild: () => code().then((m) => m.OrderItmEditForBuild),
  OrderItmEditForTransfer: () => code().then((m) => m.OrderItmEditForTransfer),
  OrderRmk: () => code().then((m) => m.OrderRmk),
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
  // Like Quotation, RelPurchase, Sale and SaleToRel, this key is an editor value in OrderSide and
  // must be spelled the same there.
  Purchase: () => code().then((m) => m.Purchase),
  PurchaseMgt: preset(orderList, { title: 'Purchase List', transType: Type.PRODTRANS_T_P }),
  Quotation: () => code().then((m) => m.Quotation),
  QuotationMgt: preset(orderList, { title: 'Quotation List', transType: Type.PRODTRANS_T_Q }),
  RelPurchase: () => code().then((m) => m.RelPurchase),
  RelPurchaseMgt: preset(orderList, {
    title: 'Distribute Purchase List',
    transType: Type.PRODTRANS_T_P_REL,
  }),
  RentalSalesDetail: () => code().then((m) => m.RentalSalesDetail),
  Sale: () => code().then((m) => m.Sale),
  SalesMgt: preset(orderList, { title: 'Sales List', transType: Type.PRODTRANS_T_S }),
  SaleToRel: () => code().then((m) => m.SaleToRel),
  TransferOrderDetail: () => code().then((m) => m.TransferOrderDetail),
  TransferOrderMgt: () => code().then((m) => m.TransferOrderMgt),
  TransferToRel: () => code().then((m) => m.TransferToRel),
};
