import { StatusParam } from '@app/core/entity/status-param';
import { linesOf, setMessage, UNDER_WAY } from '@server/areas/deliveries/deliveries';
import { deliveries, Delivery } from '@server/areas/deliveries/tables';
import { orderLines, orders } from '@server/areas/orders/tables';
import { Call } from '@server/channel/call';
import { ReadonlyStore } from '@server/store/store';
import { describeDevice } from './agreement-paper';
import { ContractInForce } from './approved-contracts';
import { contracts, Device, DeviceTrip, deviceTrips } from './tables';

/**
 * Works out which devices each delivery of a contract is for, as last approved, and has its message
 * say so until it has left. A new one takes over the messages and devices of its `sources`: of those
 * that it replaces, or of the one that is just leaving, whose rest it brings.
 */
export function updateMessages({ store }: Call, transId: number, sources: Delivery[]): void {
  const { ref } = store.get(orders, transId)!;
  const contract = new ContractInForce(store, store.first(contracts, { ref })!);
  const left = store.find(deliveries, { transId, stat: StatusParam.PRODTRANSF_DLV });
  const waiting = store.find(deliveries, { transId, stat: UNDER_WAY });
  const sourceIds = sources.map((source) => source.prodTransfId);
  const newest = waiting.at(-1)?.prodTransfId;
  if (newest && !store.count(deviceTrips, { prodTransfId: newest })) {
    const taken = store.find(deviceTrips, { prodTransfId: sourceIds });
    for (const trip of taken) store.insert(deviceTrips, { ...trip, prodTransfId: newest });
  }

  const all = [...left, ...waiting];
  const plan = planTrips(store, all, contract.devices);
  for (const delivery of all) {
    const { prodTransfId, rmk } = delivery;
    const before = store.find(deviceTrips, { prodTransfId });
    store.delete(deviceTrips, { prodTransfId });
    const trips = plan.filter(({ load, qty }) => load.prodTransfId === prodTransfId && qty);
    const after = trips.map(({ device, qty }) => {
      const { rentalContractInstallItmId } = device;
      const text = describeDevice({ ...device, qtyProd: qty }, contract.siteOf(device));
      return store.insert(deviceTrips, { prodTransfId, rentalContractInstallItmId, qty, text });
    });
    if (left.includes(delivery) && !sourceIds.includes(prodTransfId)) continue;
    setMessage(store, prodTransfId, writeMessage(rmk, before, after));
  }
}

/** Each delivery keeps its devices as far as they need machines, and else gets the first that do. */
function planTrips(store: ReadonlyStore, all: Delivery[], devices: Device[]) {
  const lacking = devices.map((device) => ({ ...device, qty: device.qtyProd }));
  const trips = loadsOf(store, all).flatMap((load) =>
    lacking
      .filter(({ prodId }) => prodId === load.prodId)
      .map((device) => ({ load, device, qty: 0 })),
  );
  const assign = (trip: (typeof trips)[number], most: number) => {
    const qty = Math.min(most, trip.load.qty, trip.device.qty);
    trip.qty += qty;
    trip.load.qty -= qty;
    trip.device.qty -= qty;
  };
  for (const trip of trips) {
    const { prodTransfId } = trip.load;
    const { rentalContractInstallItmId } = trip.device;
    const stored = store.find(deviceTrips, { prodTransfId, rentalContractInstallItmId });
    for (const { qty } of stored) assign(trip, qty);
  }
  for (const trip of trips) assign(trip, Infinity);
  return trips;
}

/** How many machines of each product the deliveries bring, without those that came back. */
function loadsOf(store: ReadonlyStore, all: Delivery[]) {
  const ordered = store.find(orderLines, { prodTransId: all.map(({ transId }) => transId) });
  const lines = all.flatMap((delivery) => linesOf(store, delivery));
  return lines.map(({ prodTransfId, prodTransItmId, prodId, qty }) => {
    const line = ordered.find((one) => one.prodTransItmId === prodTransItmId)!;
    const returned = Math.min(qty, line.backQty);
    line.backQty -= returned;
    return { prodTransfId, prodId, qty: qty - returned };
  });
}

/** Replaces the lines about devices. What somebody has typed stays, also behind such a line. */
function writeMessage(message: string, before: DeviceTrip[], after: DeviceTrip[]): string {
  const others = message.split('\n').filter(Boolean);
  const typed: Record<number, string> = {};
  // The longest first, since "Room 12" begins with "Room 1".
  const known = [...before, ...after].sort((one, other) => other.text.length - one.text.length);
  for (const { rentalContractInstallItmId: id, text } of known) {
    const at = others.findIndex((line) => line.startsWith(text));
    if (at < 0) continue;
    const [line] = others.splice(at, 1);
    typed[id] = (typed[id] ?? '') + line.slice(text.length);
  }
  const lines = after.map(({ rentalContractInstallItmId: id, text }) => text + (typed[id] ?? ''));
  return [...lines, ...others].join('\n');
}
