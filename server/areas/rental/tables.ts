import { RentalContract } from '@app/oas/entity/rental-contract';
import { RentalContractInstallItm } from '@app/oas/entity/rental-contract-install-itm';
import { RentalContractItm } from '@app/oas/entity/rental-contract-itm';
import { RentalQuota } from '@app/oas/entity/rental-quota';
import { RentalQuotaItm } from '@app/oas/entity/rental-quota-itm';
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
  stat: 'int',
  statAudit: 'int',
} as const;

const AGREEMENT_FORM = {
  toId: 'foreignId',
  custRef: 'text',
  kind: [1, 2],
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
    form: { prodBrand: 'text', prodModel: 'text', qtyProd: 'int', rmk: 'note' },
    indexes: [['rentalContractId']],
  },
);
