import { dateFilter } from '@screens/shared/screens';

export const screens = {
  RentalDeviceDetail: () =>
    import('./device/rental-device-detail').then((m) => m.RentalDeviceDetail),
  RentalDeviceFilter: dateFilter,
  RentalDeviceMgt: () => import('./device/rental-device-mgt').then((m) => m.RentalDeviceMgt),
  RentalDeviceNeedService: () =>
    import('./device/rental-device-need-service').then((m) => m.RentalDeviceNeedService),
  RentalServiceCreate: () =>
    import('./service/rental-service-create').then((m) => m.RentalServiceCreate),
  RentalServiceCreateWithoutContract: () =>
    import('./service/rental-service-create-without-contract').then(
      (m) => m.RentalServiceCreateWithoutContract,
    ),
  RentalServiceDetail: () =>
    import('./service/rental-service-detail').then((m) => m.RentalServiceDetail),
  RentalServiceEnquiryDetail: () =>
    import('./enquiry/rental-service-enquiry-detail').then((m) => m.RentalServiceEnquiryDetail),
  RentalServiceEnquiryFilter: dateFilter,
  RentalServiceEnquiryMgt: () =>
    import('./enquiry/rental-service-enquiry-mgt').then((m) => m.RentalServiceEnquiryMgt),
  RentalServiceFilter: dateFilter,
  RentalServiceItmEdit: () =>
    import('./service/rental-service-itm-edit').then((m) => m.RentalServiceItmEdit),
  RentalServiceMgt: () => import('./service/rental-service-mgt').then((m) => m.RentalServiceMgt),
  RentalAudit: () => import('./agreement/rental-audit').then((m) => m.RentalAudit),
  RentalContractCreate: () =>
    import('./contract/rental-contract-create').then((m) => m.RentalContractCreate),
  RentalContractDetail: () =>
    import('./contract/rental-contract-detail').then((m) => m.RentalContractDetail),
  RentalContractFilter: dateFilter,
  RentalContractInstallItmEdit: () =>
    import('./contract/rental-contract-install-itm-edit').then(
      (m) => m.RentalContractInstallItmEdit,
    ),
  RentalContractItmEdit: () =>
    import('./contract/rental-contract-itm-edit').then((m) => m.RentalContractItmEdit),
  RentalContractItmProdEdit: () =>
    import('./contract/rental-contract-itm-prod-edit').then((m) => m.RentalContractItmProdEdit),
  RentalContractMgt: () =>
    import('./contract/rental-contract-mgt').then((m) => m.RentalContractMgt),
  RentalQuotaCreate: () =>
    import('./quotation/rental-quota-create').then((m) => m.RentalQuotaCreate),
  RentalQuotaDetail: () =>
    import('./quotation/rental-quota-detail').then((m) => m.RentalQuotaDetail),
  RentalQuotaFilter: dateFilter,
  RentalQuotaItmEdit: () =>
    import('./quotation/rental-quota-itm-edit').then((m) => m.RentalQuotaItmEdit),
  RentalQuotaMgt: () => import('./quotation/rental-quota-mgt').then((m) => m.RentalQuotaMgt),
  RentalSalesMgt: () => import('./sales/rental-sales-mgt').then((m) => m.RentalSalesMgt),
};
