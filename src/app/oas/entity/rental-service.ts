import { BaseEntity } from '@app/core/entity/base-entity';
import { FuncParam } from '@app/core/entity/func-param';
import { schema } from '@app/core/entity/schema';
import { TypeParam } from '@app/core/entity/type-param';

/** A service order: one visit of an engineer to a customer's device. */
export class RentalService extends BaseEntity {
  rentalServiceId?: number;
  owner?: number;
  /** The company that performs the service. */
  frId?: number;
  /** The customer. */
  toId?: number;
  toName = '';
  custRef = '';
  type?: number;
  stat?: number;
  /** The day on which the meters were read. */
  serviceDate = '';
  orderDate = '';
  /** The response time in minutes, as the user types it. */
  respMins?: number;
  bookDate = '';
  receiveDate = '';
  startDate = '';
  arriveDate = '';
  leaveDate = '';
  /** One of `SERVICE_KINDS`. */
  kind?: number;
  /** What the customer asked for. */
  kindDesc = '';
  /** The problems that were found. */
  beforeDesc = '';
  /** What was done. */
  processDesc = '';
  /** The result. */
  afterDesc = '';
  rmk = '';
  /** The user who last posted it. */
  operator?: number;
  engineer?: number;

  static readonly schema = schema<RentalService>('RentalService', {
    rentalServiceId: 'int',
    owner: 'int',
    frId: 'int',
    toId: 'int',
    type: 'int',
    stat: 'int',
    respMins: 'int',
    kind: 'int',
    operator: 'int',
    engineer: 'int',
  });
}

/** The service types; `typeLabel('rentalService', kind)` names them. */
export const SERVICE_KINDS = [1, 2, 3, 4, 5, 6, 10];

/** The date-times of a visit with their labels, in the order in which they are shown. */
export const SERVICE_TIMES = [
  { field: 'orderDate', label: 'Dispatch Time' },
  { field: 'bookDate', label: 'Booking Time' },
  { field: 'receiveDate', label: 'Receiving Time' },
  { field: 'startDate', label: 'Departure Time' },
  { field: 'arriveDate', label: 'Arrival Time' },
  { field: 'leaveDate', label: 'Leave Time' },
] as const;

/** The record of the work, with its labels. */
export const SERVICE_NOTES = [
  { field: 'beforeDesc', label: 'Issues/Problems' },
  { field: 'processDesc', label: 'Actions Taken' },
  { field: 'afterDesc', label: 'Service Result' },
] as const;

/** Any one of these rights allows to change a service order. */
export const SERVICE_WRITERS = [
  FuncParam.RENTAL_SERVICE_CREATE,
  FuncParam.RENTAL_SERVICE_EDIT,
  FuncParam.RENTAL_SERVICE_ENGINEER,
  FuncParam.RENTAL_SERVICE_DONE,
];

export function isWithoutContract({ type }: Pick<RentalService, 'type'>): boolean {
  return type === TypeParam.RENTALSERVICE_T_WITHOUT_CONTRACT;
}

/** The office changes any order; an engineer none that is with another one. */
export function isWithOtherEngineer(
  { engineer }: Pick<RentalService, 'engineer'>,
  user: number,
  hasAnyRight: (rights: number[]) => boolean,
): boolean {
  const { RENTAL_SERVICE_CREATE, RENTAL_SERVICE_DONE, RENTAL_SERVICE_ENGINEER } = FuncParam;
  const isOffice = hasAnyRight([RENTAL_SERVICE_CREATE, RENTAL_SERVICE_DONE]);
  return !!engineer && engineer !== user && !isOffice && hasAnyRight([RENTAL_SERVICE_ENGINEER]);
}
