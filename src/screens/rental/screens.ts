export const screens = {
  RentalDeviceDetail: () =>
    import('./device/rental-device-detail').then((m) => m.RentalDeviceDetail),
  RentalDeviceFilter: () => import('@screens/shared/list/date-filter').then((m) => m.DateFilter),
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
  RentalServiceEnquiryFilter: () =>
    import('@screens/shared/list/date-filter').then((m) => m.DateFilter),
  RentalServiceEnquiryMgt: () =>
    import('./enquiry/rental-service-enquiry-mgt').then((m) => m.RentalServiceEnquiryMgt),
  RentalServiceFilter: () => import('@screens/shared/list/date-filter').then((m) => m.DateFilter),
  RentalServiceItmEdit: () =>
    import('./service/rental-service-itm-edit').then((m) => m.RentalServiceItmEdit),
  RentalServiceMgt: () => import('./service/rental-service-mgt').then((m) => m.RentalServiceMgt),
};
