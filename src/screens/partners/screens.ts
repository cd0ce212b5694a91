export const screens = {
  AddrCreate: () => import('./contact/addr-create').then((m) => m.AddrCreate),
  ComDetail: () => import('./company/com-detail').then((m) => m.ComDetail),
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
  PartnerSelector: () => import('./customer/partner-selector').then((m) => m.PartnerSelector),
  RelCustSelector: () => import('./relation/rel-cust-selector').then((m) => m.RelCustSelector),
  RelForCust: () => import('./relation/rel-for-cust').then((m) => m.RelForCust),
  RelForSupplier: () => import('./relation/rel-for-supplier').then((m) => m.RelForSupplier),
  RelSupplierSelector: () =>
    import('./relation/rel-supplier-selector').then((m) => m.RelSupplierSelector),
  SupplierSelector: () => import('./customer/supplier-selector').then((m) => m.SupplierSelector),
};
