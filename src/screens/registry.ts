/** Every screen by its name. Its code is fetched when it is first opened. */
export const screens = {
  AddrCreate: () => import('./contact/addr-create').then((m) => m.AddrCreate),
  AssignAudit: () => import('./assign/assign-audit').then((m) => m.AssignAudit),
  BrandSelector: () => import('./brand-selector/brand-selector').then((m) => m.BrandSelector),
  BusinessPage: () => import('./home/business-page').then((m) => m.BusinessPage),
  ComDetail: () => import('./com/com-detail').then((m) => m.ComDetail),
  ContactCreate: () => import('./contact/contact-create').then((m) => m.ContactCreate),
  CustContactSelector: () =>
    import('./contact/cust-contact-selector').then((m) => m.CustContactSelector),
  CustCreate: () => import('./customer/cust-create').then((m) => m.CustCreate),
  CustDetail: () => import('./customer/cust-detail').then((m) => m.CustDetail),
  CustomerSelector: () => import('./customer/customer-selector').then((m) => m.CustomerSelector),
  DistributorSupplierSelector: () =>
    import('./distributor/distributor-supplier-selector').then(
      (m) => m.DistributorSupplierSelector,
    ),
  ForgetPwdByMobilePage: () =>
    import('./password/forget-pwd-by-mobile-page').then((m) => m.ForgetPwdByMobilePage),
  ForgetPwdPage: () => import('./password/forget-pwd-page').then((m) => m.ForgetPwdPage),
  LoginCNPage: () => import('./login/login-cn-page').then((m) => m.LoginCNPage),
  LoginPage: () => import('./login/login-page').then((m) => m.LoginPage),
  LoginQYVEPage: () => import('./login/login-qyve-page').then((m) => m.LoginQYVEPage),
  LoginSGPage: () => import('./login/login-sg-page').then((m) => m.LoginSGPage),
  MessageList: () => import('./message/message-list').then((m) => m.MessageList),
  OrderAudit: () => import('./order/order-audit').then((m) => m.OrderAudit),
  OrderBillEdit: () => import('./order/order-bill-edit').then((m) => m.OrderBillEdit),
  OrderDetail: () => import('./order/order-detail').then((m) => m.OrderDetail),
  OrderDetailForRel: () => import('./order/order-detail-for-rel').then((m) => m.OrderDetailForRel),
  OrderFavoriteMgt: () => import('./order/order-favorite-mgt').then((m) => m.OrderFavoriteMgt),
  OrderFilter: () => import('./order/order-filter').then((m) => m.OrderFilter),
  OrderItmEdit: () => import('./order/order-itm-edit').then((m) => m.OrderItmEdit),
  OrderRmk: () => import('./order/order-rmk').then((m) => m.OrderRmk),
  OrderShippingEdit: () => import('./order/order-shipping-edit').then((m) => m.OrderShippingEdit),
  PartnerSelector: () => import('./customer/partner-selector').then((m) => m.PartnerSelector),
  PhotoViewer: () => import('./shared/photo-viewer').then((m) => m.PhotoViewer),
  ProdAlbum: () => import('./prod-album/prod-album').then((m) => m.ProdAlbum),
  ProdCatgyCreate: () => import('./prod-catgy/prod-catgy-create').then((m) => m.ProdCatgyCreate),
  ProdCatgyMgt: () => import('./prod-catgy/prod-catgy-mgt').then((m) => m.ProdCatgyMgt),
  ProdCreate: () => import('./prod-create/prod-create').then((m) => m.ProdCreate),
  ProdImgCreate: () => import('./prod-album/prod-img-create').then((m) => m.ProdImgCreate),
  ProdMgt: () => import('./prod/prod-mgt').then((m) => m.ProdMgt),
  ProdRelBuildCreate: () =>
    import('./prod-create/prod-rel-build-create').then((m) => m.ProdRelBuildCreate),
  ProdRelPriceCreate: () =>
    import('./prod-create/prod-rel-price-create').then((m) => m.ProdRelPriceCreate),
  ProdSelector: () => import('./prod-selector/prod-selector').then((m) => m.ProdSelector),
  ProdSubPriceCreate: () =>
    import('./prod-create/prod-sub-price-create').then((m) => m.ProdSubPriceCreate),
  Purchase: () => import('./purchase/purchase').then((m) => m.Purchase),
  PurchaseMgt: () => import('./purchase/purchase-mgt').then((m) => m.PurchaseMgt),
  Quotation: () => import('./quotation/quotation').then((m) => m.Quotation),
  QuotationMgt: () => import('./quotation/quotation-mgt').then((m) => m.QuotationMgt),
  RegisterPage: () => import('./register/register-page').then((m) => m.RegisterPage),
  RegisterQYVEPage: () => import('./register/register-qyve-page').then((m) => m.RegisterQYVEPage),
  RelCustSelector: () => import('./rel/rel-cust-selector').then((m) => m.RelCustSelector),
  RelForCust: () => import('./rel/rel-for-cust').then((m) => m.RelForCust),
  RelForSupplier: () => import('./rel/rel-for-supplier').then((m) => m.RelForSupplier),
  RelPurchase: () => import('./purchase/rel-purchase').then((m) => m.RelPurchase),
  RelPurchaseMgt: () => import('./purchase/rel-purchase-mgt').then((m) => m.RelPurchaseMgt),
  RelSupplierSelector: () =>
    import('./rel/rel-supplier-selector').then((m) => m.RelSupplierSelector),
  Sale: () => import('./sales/sale').then((m) => m.Sale),
  SaleToRel: () => import('./sales/sale-to-rel').then((m) => m.SaleToRel),
  SalesMgt: () => import('./sales/sales-mgt').then((m) => m.SalesMgt),
  SettingPage: () => import('./setting/setting-page').then((m) => m.SettingPage),
  SupplierSelector: () => import('./customer/supplier-selector').then((m) => m.SupplierSelector),
  TabsPage: () => import('./home/tabs-page').then((m) => m.TabsPage),
};

export type ScreenName = keyof typeof screens;

/** Whether there is a screen of that name. */
export function isScreen(name: string): name is ScreenName {
  return Object.hasOwn(screens, name);
}

type Screen<N extends ScreenName> = InstanceType<Awaited<ReturnType<(typeof screens)[N]>>>;

/** What a screen can be given: its own public fields. */
export type ScreenParams<N extends ScreenName> = Partial<Screen<N>>;

/** What a screen answers when it closes. */
export type ScreenResult<N extends ScreenName> =
  Screen<N> extends { close(result?: infer R): unknown } ? R : never;
