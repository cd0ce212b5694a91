import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { withCountry } from '@server/channel/countries';
import { notFound } from '@server/channel/refusal';
import { ReadonlyStore, Store } from '@server/store/store';
import { ExtraKey, readOwner } from './extras';
import { transfAddrs } from './tables';

export const addressActions: Area = signedIn({ getTransfAddrByAttr });

/** The fields of which one must be filled. The country doesn't count, since forms prefill it. */
const CONTENT = Object.keys(transfAddrs.form).filter((name) => name !== 'country');

function getTransfAddrByAttr(call: Call): TransfAddr {
  const key = {
    type: call.number('transfAddr.transfType'),
    owner: call.number('transfAddr.transfId'),
  };
  const { store } = readOwner(call, 'addresses', key);
  return withCountry(call, findAddress(store, key) ?? notFound(transfAddrs));
}

export function findAddress(
  store: ReadonlyStore,
  { type, owner }: ExtraKey,
): TransfAddr | undefined {
  return store.first(transfAddrs, { transfType: type, transfId: owner });
}

/**
 * Nothing is kept of an empty address, so that screens go on offering the usual one. Call it inside
 * `editDocument`.
 */
export function saveAddress(store: Store, key: ExtraKey, addr: Partial<TransfAddr> = {}): void {
  const link = { transfType: key.type, transfId: key.owner };
  const isFilled = Object.entries(addr).some(([name, value]) => value && CONTENT.includes(name));
  if (isFilled) store.upsert(transfAddrs, link, { ...transfAddrs.blank, ...addr });
  else store.delete(transfAddrs, link);
}

/** Saves the fields that a form carries under an alias ("transBillAddr"), and keeps the others. */
export function savePostedAddress(call: Call, key: ExtraKey, alias: string): void {
  const { store } = call;
  saveAddress(store, key, { ...findAddress(store, key), ...call.record(transfAddrs, alias) });
}
