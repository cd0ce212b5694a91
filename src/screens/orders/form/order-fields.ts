/*
 * Turns an order's head and its addresses into request fields under the prefixes that the server
 * expects. Both use a fixed list of names, so a property outside the list isn't sent.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { fields, Params } from '@app/core/util/fields';
import { POSTAL_FIELDS } from '@app/erp/entity/addr';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { TransfAddr } from '@app/wms/entity/transf-addr';

/** The prefixes of an order's two addresses in a request. */
type AddressName = 'transBillAddr' | 'transShippingAddr';

/**
 * A new field of the head must be added here to be saved.
 */
const HEAD: (keyof ProdTrans)[] = [
  'prodTransId',
  'frId',
  'toId',
  'custRef',
  'transDate',
  'transLocationId',
  'transClassId',
  'rmk',
  'amtType',
  'payType',
  'dueDate',
  'termDays',
  'curr',
  'otherCurr',
  'toCurr',
  'toCurrRate',
];

const ADDRESS = [
  'company',
  'contact',
  'tel',
  'mobile',
  'email',
  ...POSTAL_FIELDS,
] satisfies (keyof TransfAddr)[];

/** The request fields of an order's head, without the locked ones. */
export function headForm(order: ProdTrans, locked: (keyof ProdTrans)[] = []): Params {
  // With `curr` locked, for example, the request leaves out the currency but keeps its rate.
  const names = HEAD.filter((name) => !locked.includes(name));
  return {
    ...fields('prodTrans', order, names),
    'prodTransf.shipType': TypeParam.SHIP_T_SHIPMENT_LATER,
  };
}

/**
 * Callers choose between billing and shipping by the prefix alone; the fields are the same.
 */
export function addressForm(name: AddressName, addr: TransfAddr): Params {
  return fields(name, addr, ADDRESS);
}
