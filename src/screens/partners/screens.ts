import { SystemParam } from '@app/core/entity/system-param';
import { preset } from '@screens/base/navigation/preset';

const customers = () => import('./customer/customer-selector').then((m) => m.CustomerSelector);

export const screens = {
  AddrCreate: () => import('./contact/addr-create').then((m) => m.AddrCreate),
  ComDetail: () => import('./company/com-detail').then((m) => m.ComDetail),
  ContactCreate: () => import('./contact/contact-create').then((m) => m.ContactCreate),
  CustContactSelector: () =>
    import('./contact/cust-contact-selector').then((m) => m.CustContactSelector),
  CustCreate: () => import('./customer/cust-create').then((m) => m.CustCreate),
  CustDetail: () => import('./customer/cust-detail').then((m) => m.CustDetail),
  CustomerSelector: preset(customers, {
    title: 'Customer List',
    query: { cust: SystemParam.RS_YES },
  }),
  DistributeSupplierPublicRequest: () =>
    import('./distributor/distribute-supplier-public-request').then(
      (m) => m.DistributeSupplierPublicRequest,
    ),
  DistributeSupplierSetting: () =>
    import('./distributor/distribute-supplier-setting').then((m) => m.DistributeSupplierSetting),
  DistributorCreate: () =>
    import('./distributor/distributor-create').then((m) => m.DistributorCreate),
  DistributorDetail: () =>
    import('./distributor/distributor-detail').then((m) => m.DistributorDetail),
  DistributorRequest: () =>
    import('./distributor/distributor-request').then((m) => m.DistributorRequest),
  DistributorSelector: () =>
    import('./distributor/distributor-selector').then((m) => m.DistributorSelector),
  DistributorSetting: () =>
    import('./distributor/distributor-setting').then((m) => m.DistributorSetting),
  DistributorSupplierDetail: () =>
    import('./distributor/distributor-supplier-detail').then((m) => m.DistributorSupplierDetail),
  DistributorSupplierSelector: () =>
    import('./distributor/distributor-supplier-selector').then(
      (m) => m.DistributorSupplierSelector,
    ),
  PartnerSelector: () => import('./customer/partner-selector').then((m) => m.PartnerSelector),
  RelCustSelector: () => import('./relation/rel-cust-selector').then((m) => m.RelCustSelector),
  RelDistributorCreate: () =>
    import('./distributor/rel-distributor-create').then((m) => m.RelDistributorCreate),
  RelForCust: () => import('./relation/rel-for-cust').then((m) => m.RelForCust),
  RelForDistributor: () =>
    import('./distributor/rel-for-distributor').then((m) => m.RelForDistributor),
  RelForDistributorSupplier: () =>
    import('./distributor/rel-for-distributor-supplier').then((m) => m.RelForDistributorSupplier),
  RelForSupplier: () => import('./relation/rel-for-supplier').then((m) => m.RelForSupplier),
  RelSupplierSelector: () =>
    import('./relation/rel-supplier-selector').then((m) => m.RelSupplierSelector),
  SupplierSelector: preset(customers, {
    title: 'Supplier List',
    query: { supplier: SystemParam.RS_YES },
  }),
};
