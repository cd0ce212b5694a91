import { BaseEntity } from '@app/core/entity/base-entity';
import { FieldTypes } from '@app/core/entity/schema';

/** Rental, and meter reading. */
export const CONTRACT_TYPES = [1, 2];

/** What a rental quotation and a rental contract have in common. */
export class RentalAgreement extends BaseEntity {
  owner?: number;
  /** The user who made it. */
  userId?: number;
  /** The issuing company. */
  frId?: number;
  /** The customer's company, and its name. */
  toId?: number;
  toName?: string;
  ref = '';
  custRef = '';
  /** One of the `CONTRACT_TYPES`. */
  kind?: number;
  /** Months */
  billCycle?: number;
  /** Months */
  rentalPeriod?: number;
  termDays?: number;
  mnyDeposit?: number;
  /** The rent of all its machines, with tax. */
  mnyTotal?: number;
  curr?: string;
  /** How many A4 pages one A3 page counts as, in black and in colour. */
  a3ToA4?: number;
  a3ToA4Color?: number;
  /** The message to the customer. */
  rmk = '';
  /** The user who looks after it, and the one who is to approve it. */
  operator?: number;
  auditor?: number;
  stat?: number;
  statAudit?: number;
}

export const AGREEMENT_TYPES: FieldTypes<RentalAgreement> = {
  owner: 'int',
  userId: 'int',
  frId: 'int',
  toId: 'int',
  kind: 'int',
  billCycle: 'real',
  rentalPeriod: 'real',
  termDays: 'real',
  mnyDeposit: 'real',
  mnyTotal: 'real',
  a3ToA4: 'real',
  a3ToA4Color: 'real',
  operator: 'int',
  auditor: 'int',
  stat: 'int',
  statAudit: 'int',
};
