import { StatusParam } from '@app/core/entity/status-param';
import { linesOf, setMessage, UNDER_WAY } from '@server/areas/deliveries/deliveries';
import { deliveries, Delivery } from '@server/areas/deliveries/tables';
import { orderLines, orders } from '@server/areas/orders/tables';
import { Call } from '@server/channel/call';
import { ReadonlyStore } from '@server/store/store';
import { describeDevice } from './agreement-paper';
import { ContractInForce, formerContract } from './approved-contracts';
import { contracts, Device } from './tables';

const { PRODTRANSF_DLV } = StatusParam;

/** How many machines of a product a place needs. */
interface Need {
  prodId: number;
  qty: number;
  /** What a message says of them behind their number: " × Mono Copier A4 · Library". */
  text: string;
}

/** How many machines of a product a delivery brings, and what its message says so far. */
interface Load {
  delivery: Delivery;
  prodId: number;
  qty: number;
  message: Line[];
}

/** A line of a message: the `text` of a need, or none, and what somebody has typed behind it. */
interface Line {
  qty: number;
  text: string;
  typed: string;
}

/** How many machines a delivery brings to a place. */
interface Trip {
  load: Load;
  need: Need;
  qty: number;
}

/**
 * Has the messages of a contract's waiting deliveries, and of one that is just leaving, say where their
 * machines go as last approved.
 */
export function updateMessages({ store }: Call, transId: number, leavingId?: number): void {
  const { ref } = store.get(orders, transId)!;
  const contract = store.first(contracts, { ref })!;
  const present = new ContractInForce(store, contract);
  const needs = needsOf(present);
  const loads = loadsOf(store, transId, knownTexts(present, formerContract(store, contract)));
  const trips = planTrips(loads, needs);
  for (const { delivery, message } of loads) {
    const { stat, prodTransfId } = delivery;
    if (stat === PRODTRANSF_DLV && prodTransfId !== leavingId) continue;
    const brought = trips.filter(({ load, qty }) => load.delivery === delivery && qty);
    setMessage(store, prodTransfId, writeMessage(message, brought));
  }
}

/** Each delivery keeps the places that its message names, and else gets the first that need machines. */
function planTrips(loads: Load[], needs: Need[]): Trip[] {
  const trips = loads.flatMap((load) =>
    needs.filter(({ prodId }) => prodId === load.prodId).map((need) => ({ load, need, qty: 0 })),
  );
  const assign = (trip: Trip, wanted: number) => {
    const { load, need } = trip;
    const qty = Math.min(wanted, load.qty, need.qty);
    trip.qty += qty;
    load.qty -= qty;
    need.qty -= qty;
  };
  for (const trip of trips) {
    const named = trip.load.message.filter(({ text }) => text === trip.need.text);
    for (const { qty } of named) assign(trip, qty);
  }
  for (const trip of trips) assign(trip, Infinity);
  return trips;
}

/** Equal machines for one place are one need. */
function needsOf(contract: ContractInForce): Need[] {
  const needs: Need[] = [];
  for (const device of contract.devices) {
    const { prodId, qtyProd: qty } = device;
    const text = textOf(contract, device);
    const same = needs.find((need) => need.prodId === prodId && need.text === text);
    if (same) same.qty += qty;
    else needs.push({ prodId, qty, text });
  }
  return needs;
}

function textOf(contract: ContractInForce, device: Device): string {
  return describeDevice(device, contract.siteOf(device)).slice(`${device.qtyProd}`.length);
}

/** What messages say of each device, with what they are to say of it now. */
function knownTexts(present: ContractInForce, former: ContractInForce): Map<string, string> {
  const texts = new Map<string, string>();
  for (const contract of [former, present]) {
    for (const device of contract.devices) {
      const { rentalContractInstallItmId: id } = device;
      const now = present.devices.find((one) => one.rentalContractInstallItmId === id);
      texts.set(textOf(contract, device), now ? textOf(present, now) : '');
    }
  }
  return texts;
}

/** The machines that a contract's deliveries bring or have brought, without those that came back. */
function loadsOf(store: ReadonlyStore, transId: number, known: Map<string, string>): Load[] {
  const ordered = store.find(orderLines, { prodTransId: transId });
  const stat = [...UNDER_WAY, PRODTRANSF_DLV];
  return store.find(deliveries, { transId, stat }).flatMap((delivery) => {
    const message = readMessage(delivery.rmk, known);
    return linesOf(store, delivery).map(({ prodTransItmId, prodId, qty }) => {
      const line = ordered.find((one) => one.prodTransItmId === prodTransItmId)!;
      const returned = Math.min(qty, line.backQty);
      line.backQty -= returned;
      return { delivery, prodId, qty: qty - returned, message };
    });
  });
}

function readMessage(message: string, known: Map<string, string>): Line[] {
  // The longest first, since "Room 12" begins with "Room 1".
  const texts = [...known.keys()].sort((one, other) => other.length - one.length);
  return message.split('\n').map((line) => {
    const [number] = /^[\d.]*/.exec(line)!;
    const found = texts.find((text) => line.startsWith(text, number.length));
    if (!found) return { qty: 0, text: '', typed: line };
    const typed = line.slice(number.length + found.length);
    return { qty: Number(number), text: known.get(found)!, typed };
  });
}

/** Replaces what a message says of machines. What somebody has typed stays. */
function writeMessage(message: Line[], trips: Trip[]): string {
  const lines = trips.map(({ qty, need: { text } }) => {
    const typed = message.find((line) => line.text === text)?.typed ?? '';
    return `${qty}${text}${typed}`;
  });
  const others = message
    .filter(({ text }) => !trips.some(({ need }) => need.text === text))
    .map(({ typed }) => typed.replace(/^[\s,，]+/, ''));
  return [...lines, ...others.filter(Boolean)].join('\n');
}
