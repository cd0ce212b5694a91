import { TypeParam } from '@app/core/entity/type-param';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { withCountry } from '@server/areas/partners/addresses';
import { addrs } from '@server/areas/partners/tables';
import { Action, Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { Store } from '@server/store/store';
import { editableOrder, readOrder } from './orders';
import { transfAddrs } from './tables';

const { TRANSFADDR_T_TRANS_BILL: BILL, TRANSFADDR_T_TRANS_SHIPPING: SHIPPING } = TypeParam;

/** The prefixes of the two addresses in a form. */
const FORMS: Record<number, string> = { [BILL]: 'transBillAddr', [SHIPPING]: 'transShippingAddr' };

/** An address counts as empty if none of these fields is set. */
const CONTENT: (keyof TransfAddr)[] = [
  'company',
  'contact',
  'tel',
  'mobile',
  'email',
  'blockNo',
  'stName',
  'levl',
  'unitNo',
  'region',
  'city',
  'line1',
  'line2',
  'postalCode',
  'warehouseId',
];

export const orderAddressActions: Area = signedIn({
  saveProdTransBillInfo: save(BILL),
  saveProdTransShippingInfo: save(SHIPPING),
});

export const documentAddressActions: Area = signedIn({ getTransfAddrByAttr });

function getTransfAddrByAttr(call: Call): TransfAddr {
  const transfId = call.number('transfAddr.transfId');
  const transfType = call.number('transfAddr.transfType');
  readOrder(call, transfId);
  const addr = findAddress(call.store.everywhere, transfId, transfType) ?? refuse('No Data');
  return withCountry(call, addr);
}

/** Whom an order is billed to, or where it goes, with the postal address. */
export function findAddress(
  store: Store,
  transfId: number,
  transfType: number,
): TransfAddr | undefined {
  const found = store.first(transfAddrs, { transfId, transfType });
  return found && { ...store.get(addrs, found.addrId!), ...found };
}

function save(transfType: number): Action {
  return (call) => {
    const { prodTransId = 0 } = editableOrder(call, call.number('prodTrans.prodTransId'));
    savePostedAddress(call, prodTransId, transfType);
    return 'Save successfully';
  };
}

/** Keeps both addresses as far as the form carries them. */
export function saveAddresses(call: Call, prodTransId: number): void {
  for (const transfType of [BILL, SHIPPING]) savePostedAddress(call, prodTransId, transfType);
}

function savePostedAddress(call: Call, transfId: number, transfType: number): void {
  const known = findAddress(call.store, transfId, transfType);
  const form = FORMS[transfType];
  const posted = { ...call.record(addrs, form), ...call.record(transfAddrs, form) };
  saveAddress(call.store, transfId, transfType, { ...known, ...posted });
}

/** Replaces an order's address. An empty one isn't stored, so screens still propose the default. */
export function saveAddress(
  store: Store,
  transfId: number,
  transfType: number,
  addr: Partial<TransfAddr>,
): void {
  const { addrId } = store.first(transfAddrs, { transfId, transfType }) ?? {};
  if (addrId) {
    store.delete(transfAddrs, { transfId, transfType });
    store.delete(addrs, addrId);
  }
  if (!CONTENT.some((name) => addr[name])) return;
  // The postal address bears the same type as its link to the order.
  const place = store.insert(addrs, { ...addr, owner: transfId, type: transfType });
  store.insert(transfAddrs, { ...addr, transfId, transfType, addrId: place.addrId });
}
