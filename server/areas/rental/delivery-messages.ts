import { StatusParam } from '@app/core/entity/status-param';
import { linesOf, setMessage, UNDER_WAY } from '@server/areas/deliveries/deliveries';
import { deliveries, Delivery } from '@server/areas/deliveries/tables';
import { orderLines, orders } from '@server/areas/orders/tables';
import { Call } from '@server/channel/call';
import { ReadonlyStore } from '@server/store/store';
import { describeDevice } from './agreement-paper';
import { ContractInForce } from './approved-contracts';
import { contracts } from './tables';

const { PRODTRANSF_DLV } = StatusParam;

/** A line that `describeDevice` has written. A typed one has an "x", if any. */
const DEVICE_LINE = /^\d+ × /;

/** How many machines of one product a delivery brings, and the lines that its message has about them. */
interface Load {
  delivery: Delivery;
  prodId: number;
  qty: number;
  lines: string[];
}

/**
 * Has the messages of a contract's waiting deliveries, and of one that is just leaving, say which devices each
 * is for, and where these go as last approved. A delivery keeps the devices that it names already, and else
 * gets the first that no other has.
 */
export function updateMessages({ store }: Call, transId: number, leavingId?: number): void {
  const { ref } = store.get(orders, transId)!;
  const contract = new ContractInForce(store, store.first(contracts, { ref })!);
  const devices = contract.devices.map((device) => ({
    prodId: device.prodId,
    qty: device.qtyProd,
    text: describeDevice(device, contract.siteOf(device)).replace(/^\d+/, ''),
  }));
  const loads = loadsOf(store, transId);
  const pairs = loads.flatMap((load) =>
    devices.filter(({ prodId }) => prodId === load.prodId).map((device) => ({ load, device })),
  );
  // First what a message names, then whatever is left.
  const named = pairs.filter(({ load, device }) => load.delivery.rmk.includes(device.text));
  for (const { load, device } of [...named, ...pairs]) {
    const qty = Math.min(load.qty, device.qty);
    if (!qty) continue;
    load.qty -= qty;
    device.qty -= qty;
    load.lines.push(`${qty}${device.text}`);
  }
  for (const delivery of new Set(loads.map((load) => load.delivery))) {
    const { stat, prodTransfId, rmk } = delivery;
    if (stat === PRODTRANSF_DLV && prodTransfId !== leavingId) continue;
    const lines = loads.filter((load) => load.delivery === delivery).flatMap((load) => load.lines);
    setMessage(store, prodTransfId, renew(rmk, lines));
  }
}

/** The machines that a contract's deliveries bring or have brought, without those that came back. */
function loadsOf(store: ReadonlyStore, transId: number): Load[] {
  const ordered = store.find(orderLines, { prodTransId: transId });
  const stat = [...UNDER_WAY, PRODTRANSF_DLV];
  return store.find(deliveries, { transId, stat }).flatMap((delivery) =>
    linesOf(store, delivery).map(({ prodTransItmId, prodId, qty }) => {
      const line = ordered.find((one) => one.prodTransItmId === prodTransItmId)!;
      const returned = Math.min(qty, line.backQty);
      line.backQty -= returned;
      return { delivery, prodId, qty: qty - returned, lines: [] };
    }),
  );
}

/** Replaces what a message says of devices. Typed lines stay, and so does a remark behind a line that stays. */
function renew(message: string, lines: string[]): string {
  const former = message.split('\n');
  const kept = lines.map(
    (line) =>
      former.find((one) => one === line) ?? former.find((one) => one.startsWith(line)) ?? line,
  );
  return [...kept, ...former.filter((line) => line && !DEVICE_LINE.test(line))].join('\n');
}
