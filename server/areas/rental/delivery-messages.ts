import { totalQty } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import { linesOf, setMessage, UNDER_WAY } from '@server/areas/deliveries/deliveries';
import { deliveries, Delivery } from '@server/areas/deliveries/tables';
import { orderLines, orders } from '@server/areas/orders/tables';
import { Call } from '@server/channel/call';
import { ReadonlyStore, Store } from '@server/store/store';
import { describeDevice } from './agreement-paper';
import { ContractInForce } from './approved-contracts';
import { MessageLine, readMessage, writeMessage } from './message-lines';
import { contracts, DeviceTrip, deviceTrips } from './tables';

/** Machines of a contract that go to one device; for those that no device describes, its id is 0. */
interface Place {
  rentalContractInstallItmId: number;
  prodId: number;
  qty: number;
  text: string;
}

/** What one delivery brings for one place. */
type Trip = Omit<DeviceTrip, 'deviceTripId'>;

/** The product of trips that were stored before these had one. */
const UNKNOWN = 0;

/** The lines of the messages that are up to date, by delivery. */
type Messages = Map<number, MessageLine[]>;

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
  takeOverTrips(store, waiting.at(-1), sourceIds);

  const places = placesOf(contract);
  const devices = places.filter(hasDevice);
  // The messages of those that left earlier may name former places.
  const leaving = left.filter(({ prodTransfId }) => sourceIds.includes(prodTransfId));
  const messages: Messages = new Map();
  for (const { prodTransfId, rmk } of [...leaving, ...waiting]) {
    const known = [...store.find(deviceTrips, { prodTransfId }), ...devices];
    messages.set(prodTransfId, readMessage(rmk, known.filter(hasDevice)));
  }

  const all = [...left, ...waiting];
  const trips = planTrips(store, all, places, messages);
  store.delete(deviceTrips, { prodTransfId: all.map((delivery) => delivery.prodTransfId) });
  for (const trip of trips) store.insert(deviceTrips, trip);
  writeMessages(store, messages, trips.filter(hasDevice));
}

function takeOverTrips(store: Store, newest: Delivery | undefined, sourceIds: number[]): void {
  if (!newest || store.count(deviceTrips, { prodTransfId: newest.prodTransfId })) return;
  for (const trip of store.find(deviceTrips, { prodTransfId: sourceIds })) {
    store.insert(deviceTrips, { ...trip, prodTransfId: newest.prodTransfId });
  }
}

function hasDevice({ rentalContractInstallItmId: id }: Pick<Place, 'rentalContractInstallItmId'>) {
  return id > 0;
}

/** Where a contract's machines go: first those that no device describes, then the devices. */
function placesOf(contract: ContractInForce): Place[] {
  const devices = contract.devices.map((device) => ({
    ...device,
    qty: device.qtyProd,
    text: describeDevice(device, contract.siteOf(device)),
  }));
  const products = contract.lines.map(({ prodId, qtyProd: qty }) => ({ prodId, qty }));
  const others = [...new Set(products.map(({ prodId }) => prodId))].map((prodId) => {
    const isOfProduct = (one: { prodId: number }) => one.prodId === prodId;
    const qty = totalQty(products.filter(isOfProduct)) - totalQty(devices.filter(isOfProduct));
    return { rentalContractInstallItmId: 0, prodId, qty, text: '' };
  });
  return [...others, ...devices];
}

/**
 * Each delivery keeps its places. If it has become smaller, it first keeps those that its message
 * still names, then the machines that no device describes, and then the first devices.
 */
function planTrips(
  store: ReadonlyStore,
  all: Delivery[],
  places: Place[],
  messages: Messages,
): Trip[] {
  const lacking = places.map((place) => ({ ...place }));
  const tripsByLoad = loadsOf(store, all).map((load) => {
    const { prodTransfId, isSmaller } = load;
    const message = isSmaller ? messages.get(prodTransfId) : undefined;
    const goods = lacking.filter(({ prodId }) => prodId === load.prodId);
    return goods.map((place) => {
      const { rentalContractInstallItmId, prodId } = place;
      const brought = { prodTransfId, rentalContractInstallItmId, prodId: [prodId, UNKNOWN] };
      const stored = totalQty(store.find(deviceTrips, brought));
      const named = message?.filter((line) => line.deviceId === rentalContractInstallItmId);
      return { load, place, qty: 0, stored, named: named ? totalQty(named) : stored };
    });
  });
  const trips = tripsByLoad.flat();
  const assign = (trip: (typeof trips)[number], most: number) => {
    const qty = Math.min(most - trip.qty, trip.load.qty, trip.place.qty);
    trip.qty += qty;
    trip.load.qty -= qty;
    trip.place.qty -= qty;
  };
  for (const ofLoad of tripsByLoad) {
    for (const trip of ofLoad) assign(trip, Math.min(trip.stored, trip.named));
    for (const trip of ofLoad) assign(trip, trip.stored);
  }
  for (const trip of trips) assign(trip, Infinity);
  return trips
    .filter(({ qty }) => qty)
    .map(({ load: { prodTransfId }, place, qty }) => {
      const { rentalContractInstallItmId, prodId, text } = place;
      return { prodTransfId, rentalContractInstallItmId, prodId, text, qty };
    });
}

/** How many machines of each product the deliveries bring, without those that came back. */
function loadsOf(store: ReadonlyStore, all: Delivery[]) {
  const ordered = store.find(orderLines, { prodTransId: all.map(({ transId }) => transId) });
  const lines = all.flatMap((delivery) => linesOf(store, delivery));
  return lines.map(({ prodTransfId, prodTransItmId, prodId, qty, qtyAsked }) => {
    const line = ordered.find((one) => one.prodTransItmId === prodTransItmId)!;
    const returned = Math.min(qty, line.backQty);
    line.backQty -= returned;
    return { prodTransfId, prodId, qty: qty - returned, isSmaller: qty < qtyAsked };
  });
}

function writeMessages(store: Store, messages: Messages, trips: Trip[]): void {
  const tripsOf = (id: number) => trips.filter(({ prodTransfId }) => prodTransfId === id);
  const dropped = [...messages].flatMap(([id, lines]) => {
    const kept = tripsOf(id).map((trip) => trip.rentalContractInstallItmId);
    return lines.filter(({ deviceId }) => deviceId && !kept.includes(deviceId));
  });
  for (const [id, lines] of messages) {
    setMessage(store, id, writeMessage(lines, tripsOf(id), dropped));
  }
}
