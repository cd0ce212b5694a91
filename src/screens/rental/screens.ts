/*
 * Maps the names of the rental screens to functions that give their components. The pages navigate
 * by such names, as in push('RentalQuotaDetail'), and so need not import one another. The
 * components are taken from the one module that code() delivers, while the filter names all share
 * dateFilter.
 */
import { code } from '@screens/base/navigation/code';
import { dateFilter } from '@screens/shared/screens';

/**
 * Each entry is a function, so nothing is fetched until a screen is asked for. A key must equal
 * the name passed to push or modal, so renaming one means changing its callers as well.
 */
export const screens = {
  RentalDeviceDetail: () => code().then((m) => m.RentalDeviceDetail),
  RentalDeviceFilter: dateFilter,
  RentalDeviceMgt: () => code().then((m) => m.RentalDeviceMgt),
  RentalDeviceNeedService: () => code().then((m) => m.RentalDeviceNeedService),
  // For a stored order, openForm chooses between this screen and the next by whether the order is
  // without a contract.
  RentalServiceCreate: () => code().then((m) => m.RentalServiceCreate),
  RentalServiceCreateWithoutContract: () =>
    code().then((m) => m.RentalServiceCreateWithoutContract),
  RentalServiceDetail: () => code().then((m) => m.RentalServiceDetail),
  RentalServiceEnquiryDetail: () => code().then((m) => m.RentalServiceEnquiryDetail),
  RentalServiceEnquiryFilter: dateFilter,
  RentalServiceEnquiryMgt: () => code().then((m) => m.RentalServiceEnquiryMgt),
  RentalServiceFilter: dateFilter,
  RentalServiceItmEdit: () => code().then((m) => m.RentalServiceItmEdit),
  RentalServiceMgt: () => code().then((m) => m.RentalServiceMgt),
  RentalAudit: () => code().then((m) => m.RentalAudit),
  RentalContractCreate: () => code().then((m) => m.RentalContractCreate),
  RentalContractDetail: () => code().then((m) => m.RentalContractDetail),
  RentalContractFilter: dateFilter,
  RentalContractInstallItmEdit: () => code().then((m) => m.RentalContractInstallItmEdit),
  RentalContractItmEdit: () => code().then((m) => m.RentalContractItmEdit),
  RentalContractItmProdEdit: () => code().then((m) => m.RentalContractItmProdEdit),
  RentalContractMgt: () => code().then((m) => m.RentalContractMgt),
  RentalQuotaCreate: () => code().then((m) => m.RentalQuotaCreate),
  RentalQuotaDetail: () => code().then((m) => m.RentalQuotaDetail),
  RentalQuotaFilter: dateFilter,
  // Opened with modal from the quotation's lines and not pushed like the detail page.
  RentalQuotaItmEdit: () => code().then((m) => m.RentalQuotaItmEdit),
  RentalQuotaMgt: () => code().then((m) => m.RentalQuotaMgt),
  RentalSalesMgt: () => code().then((m) => m.RentalSalesMgt),
};
