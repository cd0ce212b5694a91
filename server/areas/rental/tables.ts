import { CONTRACT_TYPES } from '@app/oas/entity/rental-agreement';
import { RentalContract } from '@app/oas/entity/rental-contract';
import { RentalContractInstallItm } from '@app/oas/entity/rental-contract-install-itm';
import { RentalContractItm } from '@app/oas/entity/rental-contract-itm';
import { RentalQuota } from '@app/oas/entity/rental-quota';
import { RentalQuotaItm } from '@app/oas/entity/rental-quota-itm';
import { RentalService, SERVICE_KINDS } from '@app/oas/entity/rental-service';
import { RentalServiceEnquiry } from '@app/oas/entity/rental-service-enquiry';
import { RentalServiceItm } from '@app/oas/entity/rental-service-itm';
import { taxes } from '@server/areas/settings/tables';
import { users } from '@server/channel/tables';
import { Row, table } from '@server/store/table';

export type Quota = Row<typeof rentalQuotas>;
export type Contract = Row<typeof contracts>;
export type ContractLine = Row<typeof contractLines>;
export type Device = Row<typeof devices>;

/** What a quotation and a contract have in common. */
export type Agreement = Omit<Quota, 'quotaDate' | 'expireDate'>;

const AGREEMENT_COLUMNS = {
  owner: 'int',
  userId: 'int',
  toName: 'text',
  ref: 'text',
  curr: 'text',
  mnyTotal: 'real',
  stat: 'int',
  statAudit: 'int',
} as const;

const AGREEMENT_FORM = {
  toId: 'foreignId',
  custRef: 'text',
  kind: CONTRACT_TYPES,
  billCycle: 'int',
  rentalPeriod: 'int',
  termDays: 'int',
  mnyDeposit: 'real',
  a3ToA4: 'real',
  a3ToA4Color: 'real',
  rmk: 'note',
  operator: users,
  auditor: users,
} as const;

const MACHINE_FORM = {
  prodName: 'text',
  qtyProd: 'int',
  mnyRent: 'real',
  qtyBlack: 'int',
  qtyColor: 'int',
  mnyOverBlack: 'real',
  mnyOverColor: 'real',
  taxId: taxes,
  rmk: 'note',
} as const;

export const rentalQuotas = table(
  RentalQuota,
  { rentalQuotaId: 'id', ...AGREEMENT_COLUMNS },
  {
    missing: 'The quotation was not found',
    form: { ...AGREEMENT_FORM, quotaDate: 'day', expireDate: 'day' },
    date: 'quotaDate',
    indexes: [['quotaDate']],
  },
);

export const quotaLines = table(
  RentalQuotaItm,
  { rentalQuotaItmId: 'id', rentalQuotaId: 'int' },
  { form: MACHINE_FORM, indexes: [['rentalQuotaId']] },
);

export const contracts = table(
  RentalContract,
  { rentalContractId: 'id', rentalQuotaId: 'int', ...AGREEMENT_COLUMNS },
  {
    missing: 'The contract was not found',
    form: { ...AGREEMENT_FORM, contractDate: 'day', startDate: 'day', endDate: 'day' },
    date: 'startDate',
    indexes: [['startDate']],
  },
);

/** Machine lines have no product of the catalogue; the products under them name their line. */
export const contractLines = table(
  RentalContractItm,
  {
    rentalContractItmId: 'id',
    rentalContractId: 'int',
    rentalContractItmIdParId: 'int',
    prodId: 'int',
    prodRef: 'text',
  },
  {
    form: { ...MACHINE_FORM, prodBrand: 'text', prodModel: 'text' },
    indexes: [['rentalContractId']],
  },
);

/** A device's site contact is an address of the type `TRANSFADDR_T_RENTAL_CONTRACT_INSTALL_CONTACT`. */
export const devices = table(
  RentalContractInstallItm,
  {
    rentalContractInstallItmId: 'id',
    rentalContractId: 'int',
    rentalContractItmId: 'int',
    toId: 'int',
    prodId: 'int',
    prodName: 'text',
    prodRef: 'text',
  },
  {
    missing: 'The device was not found',
    form: { prodBrand: 'text', prodModel: 'text', qtyProd: 'int', rmk: 'note' },
    indexes: [['rentalContractId']],
  },
);

class ApprovedContract {
  approvedContractId?: number;
  rentalContractId?: number;
  content?: string;
}

/** What was approved of the contracts that have been changed since, as JSON. */
export const approvedContracts = table(
  ApprovedContract,
  { approvedContractId: 'id', rentalContractId: 'int', content: 'text' },
  { indexes: [['rentalContractId']] },
);

class StoredDeviceTrip {
  deviceTripId?: number;
  prodTransfId?: number;
  rentalContractInstallItmId?: number;
  prodId?: number;
  qty?: number;
  text?: string;
}

/**
 * How many machines a delivery brings for a device, and how its message describes that device. The
 * device's id is 0 for machines that no device describes.
 */
export const deviceTrips = table(
  StoredDeviceTrip,
  {
    deviceTripId: 'id',
    prodTransfId: 'int',
    rentalContractInstallItmId: 'int',
    prodId: 'int',
    qty: 'real',
    text: 'text',
  },
  { indexes: [['prodTransfId']] },
);

export type DeviceTrip = Row<typeof deviceTrips>;

/** A customer's request about one device. It holds copies of the contract's and the site's data. */
class StoredEnquiry extends RentalServiceEnquiry {
  rentalContractInstallItmId?: number;
}

export const enquiries = table(
  StoredEnquiry,
  {
    enquiryId: 'id',
    owner: 'int',
    rentalContractInstallItmId: 'int',
    ref: 'text',
    stat: 'int',
    toId: 'int',
    toName: 'text',
    title: 'text',
    descri: 'note',
    rentalContractCustRef: 'text',
    rentalServiceCustRef: 'text',
    contact: 'text',
    text1: 'text',
    text8: 'text',
    engineerName: 'text',
    crtDate: 'text',
  },
  {
    missing: 'The enquiry was not found',
    alias: 'rentalServiceEnquiry',
    date: 'crtDate',
    indexes: [['crtDate'], ['stat']],
  },
);

class StoredServiceOrder extends RentalService {
  ref?: string;
  /** The installed device and the enquiry that it was made from; 0 for none. */
  rentalContractInstallItmId?: number;
  enquiryId?: number;
  /** The sale of its parts, once it is closed. */
  prodTransId?: number;
  /** The user who assigned it last, and gets it back if it is rejected. */
  assigner?: number;
  /** 1 once the engineer has submitted it, which names the day of the visit for good. */
  visited?: number;
}

export const serviceOrders = table(
  StoredServiceOrder,
  {
    rentalServiceId: 'id',
    owner: 'int',
    frId: 'int',
    toId: 'int',
    toName: 'text',
    ref: 'text',
    custRef: 'text',
    type: 'int',
    stat: 'int',
    rentalContractInstallItmId: 'int',
    enquiryId: 'int',
    prodTransId: 'int',
    operator: 'int',
    assigner: 'int',
    visited: 'int',
  },
  {
    missing: 'The service order was not found',
    alias: 'rentalService',
    form: {
      serviceDate: 'day',
      orderDate: 'dateTime',
      respMins: 'int',
      bookDate: 'dateTime',
      receiveDate: 'dateTime',
      startDate: 'dateTime',
      arriveDate: 'dateTime',
      leaveDate: 'dateTime',
      kind: SERVICE_KINDS,
      kindDesc: 'note',
      beforeDesc: 'note',
      processDesc: 'note',
      afterDesc: 'note',
      rmk: 'note',
      engineer: users,
    },
    date: 'serviceDate',
    indexes: [['serviceDate'], ['rentalContractInstallItmId', 'serviceDate']],
  },
);

export type ServiceOrder = Row<typeof serviceOrders>;

/** An order has one line for its device, and any number for parts. A part's line has no type. */
export const serviceLines = table(
  RentalServiceItm,
  {
    rentalServiceItmId: 'id',
    rentalServiceId: 'int',
    type: 'int',
    prodRef: 'text',
    mny: 'real',
    curr: 'text',
  },
  {
    form: {
      prodId: 'foreignId',
      prodName: 'text',
      prodBrand: 'text',
      prodModel: 'text',
      prodSerialNum: 'text',
      prodCode: 'text',
      qtyProd: 'real',
      qtyBlack: 'int',
      qtyColor: 'int',
      qtyA3Black: 'int',
      qtyA3Color: 'int',
      price: 'real',
      rmk: 'note',
    },
    indexes: [['rentalServiceId']],
  },
);

export type ServiceLine = Row<typeof serviceLines>;
