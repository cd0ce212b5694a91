import { TypeParam } from '@app/core/entity/type-param';
import { fields, Params } from '@app/core/util/fields';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { TransfAddr } from '@app/wms/entity/transf-addr';

/** What the forms of an order call its two addresses. */
export type AddressName = 'transBillAddr' | 'transShippingAddr';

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

/** What an order says of itself, but for what is settled already. */
export function headForm(order: ProdTrans, locked: (keyof ProdTrans)[] = []): Params {
  const names = HEAD.filter((name) => !locked.includes(name));
  return {
    ...fields('prodTrans', order, names),
    'prodTransf.shipType': TypeParam.SHIP_T_SHIPMENT_LATER,
  };
}

export function addressForm(name: AddressName, addr: TransfAddr): Params {
  return fields(name, addr, ADDRESS);
}
