/*
 * Maps the names of the partner screens to functions that load their classes. The loading starts
 * when such a function is called, not when the map is created. The partner lists pass these names
 * to `navigation.push`, so a renamed key has to be changed there too.
 */
import { SystemParam } from '@app/core/entity/system-param';
import { code } from '@screens/base/navigation/code';
import { preset } from '@screens/base/navigation/preset';

/**
 * Shared by the customer and the supplier selector, which are one class with a different title and
 * query.
 */
const customers = () => code().then((m) => m.CustomerSelector);

export const screens = {
  AddrCreate: () => code().then((m) => m.AddrCreate),
  ComDetail: () => code().then((m) => m.ComDetail),
  ContactCreate: () => code().then((m) => m.ContactCreate),
  CustContactSelector: () => code().then((m) => m.CustContactSelector),
  // Serves new and existing companies: the lists pass `forCust` or `forSupplier` to add one, and
  // `entId` to edit one.
  CustCreate: () => code().then((m) => m.CustCreate),
  CustDetail: () => code().then((m) => m.CustDetail),
  CustomerSelector: preset(customers, {
    title: 'Customer List',
    query: { cust: SystemParam.RS_YES },
  }),
  DistributeSupplierPublicRequest: () => code().then((m) => m.DistributeSupplierPublicRequest),
  DistributeSupplierSetting: () => code().then((m) => m.DistributeSupplierSetting),
  DistributorCreate: () => code().then((m) => m.DistributorCreate),
  DistributorDetail: () => code().then((m) => m.DistributorDetail),
  DistributorRequest: () => code().then((m) => m.DistributorRequest),
  DistributorSelector: () => code().then((m) => m.DistributorSelector),
  DistributorSetting: () => code().then((m) => m.DistributorSetting),
  DistributorSupplierDetail: () => code().then((m) => m.DistributorSupplierDetail),
  DistributorSupplierSelector: () => code().then((m) => m.DistributorSupplierSelector),
  PartnerSelector: () => code().then((m) => m.PartnerSelector),
  // Picks from relations with their open amounts, whereas `CustomerSelector` loads a different
  // class.
  RelCustSelector: () => code().then((m) => m.RelCustSelector),
  RelDistributorCreate: () => code().then((m) => m.RelDistributorCreate),
  RelForCust: () => code().then((m) => m.RelForCust),
  RelForDistributor: () => code().then((m) => m.RelForDistributor),
  RelForDistributorSupplier: () => code().then((m) => m.RelForDistributorSupplier),
  RelForSupplier: () => code().then((m) => m.RelForSupplier),
  RelSupplierSelector: () => code().then((m) => m.RelSupplierSelector),
  SupplierSelector: preset(customers, {
    title: 'Supplier List',
    query: { supplier: SystemParam.RS_YES },
  }),
};
