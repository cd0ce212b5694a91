import { FuncParam } from '@app/core/entity/func-param';
import { totalQty } from '@app/core/entity/quantity';
import { StatusParam } from '@app/core/entity/status-param';
import {
  isProdSerialNumLogDeleteable,
  isProdSerialNumLogEditable,
  isProdSerialNumLogTransferOutable,
} from '@app/core/entity/status-rules';
import { prodName } from '@app/pms/entity/prod-name';
import { prods } from '@server/areas/products/tables';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { listedIds, postedRow } from '@server/channel/rows';
import { setStatus } from '@server/channel/standard-actions';
import { NOT_DELETED } from '@server/store/codes';
import { now } from '@server/store/days';
import { Except, Store } from '@server/store/store';
import { batches, serialNumbers } from './tables';

const { COMMON_ASSIGNED, COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;
const { INVTMGT, PRODSERIALNUMMGT, PRODSERIALNUMEDIT } = FuncParam;

const IN_STOCK = [COMMON_ACTIVE, COMMON_UNACTIVE];

/** The serial numbers of the pieces in stock. */
export const serialNumberActions: Area = {
  ...requireRight([INVTMGT, PRODSERIALNUMMGT], {
    // The id of the company's stock record is the product's.
    getProdSerialNumLogListForInvt: listBy('prodId', 'prodSerialNumLog.toIdOwner'),
    getProdSerialNumLogListForInvtItm: listBy('invtItmId', 'prodSerialNumLog.toId'),
  }),
  ...requireRight([PRODSERIALNUMEDIT], {
    registerProdSerialNumForInvtItm,
    assignedProdSerialNumLogList: changeTo(COMMON_ASSIGNED, isProdSerialNumLogTransferOutable),
    enableProdSerialNumLogList: changeTo(COMMON_ACTIVE, isProdSerialNumLogEditable),
    disableProdSerialNumLogList: changeTo(COMMON_UNACTIVE, isProdSerialNumLogEditable),
    deleteProdSerialNumLogList: changeTo(COMMON_DELETE, isProdSerialNumLogDeleteable),
  }),
};

function listBy(column: 'prodId' | 'invtItmId', field: string): Action {
  return (call) => ({
    ProdSerialNumLog: call.store.find(serialNumbers, {
      [column]: call.number(field),
      stat: NOT_DELETED,
    }),
  });
}

/**
 * A piece that comes back gets its number again. If it had left without being scanned, the number still
 * stands at its former batch, and moves.
 */
function registerProdSerialNumForInvtItm(call: Call): string {
  const { store } = call;
  const { invtItmId, prodId, qty } = postedRow(call, batches);
  const prodSerialNum = postedSerialNumber(call);
  const inStock = store.first(serialNumbers, { prodSerialNum, stat: IN_STOCK });
  if (inStock?.prodTransfId) refuse('This serial number belongs to a delivery order');
  if (inStock && (inStock.invtItmId === invtItmId || inStock.prodId !== prodId)) {
    refuse('This serial number is already registered');
  }
  const others = { invtItmId, stat: NOT_DELETED, prodSerialNum: new Except(prodSerialNum) };
  if (store.sums(serialNumbers, [], ['prodSerialNum'], others).length >= qty) {
    refuse('Every piece already has a serial number');
  }
  if (inStock) store.update(serialNumbers, inStock.prodSerialNumLogId, { invtItmId });
  else {
    store.insert(serialNumbers, {
      prodSerialNum,
      prodId,
      prodName: prodName(store.first(prods, { prodId }) ?? notFound(prods)),
      invtItmId,
      crtDate: now(),
      stat: COMMON_ACTIVE,
    });
  }
  return 'Save successfully';
}

function postedSerialNumber(call: Call): string {
  return call.text('prodSerialNum.serialNum').trim() || refuse('Please enter the serial number');
}

/** A serial number that a delivery order holds is changed only through that order. */
function changeTo(stat: number, isAllowed: (stat: number) => boolean): Action {
  const change = setStatus(serialNumbers, stat, isAllowed);
  return (call) =>
    call.store.count(serialNumbers, {
      prodSerialNumLogId: listedIds(call, serialNumbers),
      prodTransfId: new Except(0),
    })
      ? refuse('This serial number belongs to a delivery order')
      : change(call);
}

/** Gives the form's serial number to a delivery order that has these lines. */
export function assignSerialNumber(
  call: Call,
  prodTransfId: number,
  lines: { prodId: number; qty: number }[],
): void {
  const { store } = call;
  const { prodSerialNumLogId, prodId, ...serial } =
    store.first(serialNumbers, { prodSerialNum: postedSerialNumber(call), stat: COMMON_ACTIVE }) ??
    refuse('No piece in stock has this serial number');
  if (serial.prodTransfId) refuse('This serial number belongs to a delivery order');
  const pieces = totalQty(lines.filter((line) => line.prodId === prodId));
  if (!pieces) refuse('This serial number belongs to {{name}}', { name: serial.prodName });
  if (store.count(serialNumbers, { prodTransfId, prodId }) >= pieces) {
    refuse('Every piece already has a serial number');
  }
  store.update(serialNumbers, prodSerialNumLogId, { prodTransfId });
}

/** Takes some or all of its serial numbers from a delivery order that has not gone out. */
export function releaseSerialNumbers(store: Store, prodTransfId: number, ids?: number[]): void {
  const held = { prodTransfId, stat: COMMON_ACTIVE, ...(ids && { prodSerialNumLogId: ids }) };
  store.update(serialNumbers, held, { prodTransfId: 0 });
}

/** Notes that the pieces of a delivery order have left the company. */
export function transferOutSerialNumbers(store: Store, prodTransfId: number): void {
  store.update(serialNumbers, { prodTransfId }, { stat: COMMON_ASSIGNED });
}
