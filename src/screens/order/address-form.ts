/*
 * Turns an address into request parameters under the name of the order's billing or shipping
 * address.
 */
import { fields, Params } from '@app/core/util/fields';
import { TransfAddr } from '@app/wms/entity/transf-addr';

/** What the forms of an order call its two addresses. */
export type AddressName = 'transBillAddr' | 'transShippingAddr';

/**
 * Only the fields listed here are passed on. `satisfies` rejects a name that `TransfAddr` lacks,
 * but doesn't report a field missing from the list.
 */
const NAMES = [
  'company',
  'contact',
  'tel',
  'mobile',
  'email',
  'blockNo',
  'stName',
  'levl',
  'unitNo',
  'city',
  'postalCode',
  'region',
  'line1',
  'line2',
  'country',
] satisfies (keyof TransfAddr)[];

export function addressForm(name: AddressName, addr: TransfAddr): Params {
  return fields(name, addr, NAMES);
}
