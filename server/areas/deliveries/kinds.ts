/*
 * Describes deliveries and pick orders as document kinds: who reads and writes them, how they are
 * summed up and printed, and what follows a change. All deliveries share one table, so each kind
 * recognises its own rows by type and direction. A table of differences is laid over common
 * defaults to build the delivery kinds. The afterChange hooks drive the follow-ups, such as
 * picking, returning goods to a sender or delivering a rest.
 */
import { FuncParam as Func } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isProdTransfEditable } from '@app/core/entity/status-rules';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { isOutgoing } from '@app/wms/entity/prod-transf';
import { orders } from '@server/areas/orders/tables';
import { updateMessages } from '@server/areas/rental/delivery-messages';
import { releaseSerialNumbers } from '@server/areas/stock/serial-numbers';
import { Call } from '@server/channel/call';
import { holderIds } from '@server/channel/rights';
import { documentKind, DocumentKind } from '@server/documents/kind';
import { isCleared } from '@server/store/codes';
import { dropPreparations } from './cancellation';
import { isPending, isSubmitted, isWithdrawn, UNDER_WAY } from './deliveries';
import { deliver } from './delivering';
import { deliverRest } from './drafts';
import { returnRest } from './incoming-transfers';
import { deliveryPaper, pickPaper } from './paper';
import { afterPickChange } from './pick-orders';
import { PICKERS, updatePicking } from './picking';
import { deliveries, Delivery, pickOrders } from './tables';

/** What differs between the types of delivery. */
interface DeliveryType extends Partial<DocumentKind<Delivery>> {
  /**
   * Not unique by itself: delivery orders and goods receipts have the same type and differ in
   * isSale.
   */
  type: number;
  isSale: boolean;
  title: string;
  /**
   * The approval type under which a delivery of this kind is audited.
   */
  step: number;
  readers: number[];
}

// Deliveries are also read by those who write or invoice their orders.
const outgoing = {
  type: Type.PRODTRANSF_T_DO,
  isSale: true,
  title: 'Delivery Order',
  prefix: 'DO-',
  readers: [Func.DOMGT, Func.SALE, Func.SALE_TO_REL, Func.RENTAL_SALES, Func.INVMGT],
  step: Type.AUDITREL_T_SALES_DO,
  notice: Type.ACTIVITY_T_DO_SALES,
  bookmark: Type.FAVORITE_T_DO_SALES,
  afterChange: updatePickingOnceCleared,
};

/**
 * It names no afterChange, so a plain receipt gets the default, endPreparations.
 */
const incoming = {
  type: Type.PRODTRANSF_T_DO,
  isSale: false,
  title: 'Goods Receipt',
  prefix: 'GR-',
  readers: [Func.DOPURCHASEMGT, Func.PURCHASE, Func.ORD_REL_PURCHASE, Func.INV_EXPENSE],
  step: Type.AUDITREL_T_PURCHASE_DO,
  notice: Type.ACTIVITY_T_DO_PURCHASE,
  bookmark: Type.FAVORITE_T_DO_PURCHASE,
};

/**
 * For those whose order no screen shows: the delivery itself is the storekeepers' to-do. A changed one
 * is asked for at once, since nobody would have it to do as a draft.
 */
const todoOfStorekeepers: Partial<DocumentKind<Delivery>> = {
  reopened: undefined,
  waiting: { stat: UNDER_WAY },
  // Once the delivery is no longer pending the list is empty, which leaves it as nobody's to-do.
  todoOf: (call, delivery) => (isPending(delivery) ? holderIds(call, Func.DOCREATE) : []),
};

/**
 * Within an entry the order of the spreads matters, since later keys replace earlier ones. No two
 * entries may agree in both type and isSale, or both would cover the same delivery.
 */
const deliveryTypes: DeliveryType[] = [
  outgoing,
  incoming,
  // Its notice tells what the goods are worth, which the receiver takes over.
  {
    ...incoming,
    type: Type.PRODTRANSF_T_RO_TRANSFER,
    ...todoOfStorekeepers,
    // The amount and currency come from the order, as a delivery has no prices to show. The order
    // must exist in the same store.
    summary: ({ custRef: ref, frId: entId, frName: entName, stat: custStat1, transId }, store) => {
      const { curr, mnySale: mny1 } = store.get(orders, transId)!;
      return { ref, entId, entName, custStat1, curr, mny1 };
    },
    afterChange: returnRestOnceDecided,
  },
  // Its goods leave as soon as they are picked. No screen shows its order, on which the rest is open.
  {
    ...outgoing,
    type: Type.PRODTRANSF_T_RENTAL_DO,
    title: 'Rental Delivery Order',
    prefix: 'RD-',
    writers: [Func.DOCREATE, Func.RENTAL_DO],
    readers: [Func.DOMGT],
    ...todoOfStorekeepers,
    afterChange: deliverOncePicked,
  },
];

export const deliveryKinds = deliveryTypes.map(({ type, isSale, title, step, ...differences }) =>
  documentKind({
    table: deliveries,
    covers: (delivery) => delivery.type === type && isOutgoing(delivery) === isSale,
    writers: [Func.DOCREATE],
    isEditable: isProdTransfEditable,
    isSubmitted,
    reopened: { stat: StatusParam.PRODTRANSF_CREATE, statAudit: 0 },
    approval: {
      type: step,
      switch: Func.ORD_AUDIT,
      column: 'statAudit',
      nextRights: [Func.DOCREATE],
    },
    // Names the other party: the customer of a sale, the supplier of a receipt.
    summary: (delivery) => ({
      ref: delivery.custRef,
      entId: isSale ? delivery.toId : delivery.frId,
      entName: isSale ? delivery.toName : delivery.frName,
      custStat1: delivery.stat,
    }),
    memo: Type.RMK_T_TRANSF,
    papers: [
      { type: Type.REPORT_T_DO, compose: (call, { record }) => deliveryPaper(call, record, title) },
    ],
    afterChange: endPreparations,
    ...differences,
  }),
);

/** Drops what was begun for a delivery that is no longer under way, and frees its serial numbers. */
function endPreparations(call: Call, delivery: Delivery): void {
  if (!isPending(delivery)) dropPreparations(call, delivery);
  // Delivered goods keep their serial numbers, so this needs a narrower test than the line above.
  if (isWithdrawn(delivery.stat)) releaseSerialNumbers(call.store, delivery.prodTransfId);
}

function updatePickingOnceCleared(call: Call, delivery: Delivery, before?: Delivery): void {
  endPreparations(call, delivery);
  // A new delivery has no state before, and one that was already cleared is skipped, so later
  // changes to it don't start this again.
  if (before && !isCleared(before)) updatePicking(call, delivery);
}

function returnRestOnceDecided(call: Call, receipt: Delivery, before?: Delivery): void {
  endPreparations(call, receipt);
  // Acts on the step into a decided state, not on the state itself. Going from under way to
  // delivered returns the rest, but a further change to the delivered receipt doesn't, as the same
  // goods would go back to the sender twice.
  if (isDecided(receipt) && before && !isDecided(before)) returnRest(call, receipt);
}

/**
 * Withdrawn counts as decided too: nothing more will be taken in, so the sender can have the
 * remainder back.
 */
function isDecided({ stat }: Delivery): boolean {
  return isWithdrawn(stat) || stat === StatusParam.PRODTRANSF_DLV;
}

function deliverOncePicked(call: Call, delivery: Delivery): void {
  // Returns before endPreparations, so that what was picked is still there for deliver to use. The
  // steps below are for the other states, and the last two for a delivered one.
  if (delivery.stat === StatusParam.PRODTRANSF_PICKED) return deliver(call, delivery);
  endPreparations(call, delivery);
  if (delivery.stat !== StatusParam.PRODTRANSF_DLV) return;
  deliverRest(call, delivery);
  updateMessages(call, delivery.transId, [delivery]);
}

export const pickOrderKind = documentKind({
  table: pickOrders,
  prefix: 'PK-',
  writers: PICKERS,
  readers: [],
  // Its contents can't be edited as a document, whatever its status.
  isEditable: () => false,
  isSubmitted: ({ stat }) => stat === StatusParam.PICKTRANS_PICKED,
  summary: ({ ref, stat }) => ({ ref, custStat1: stat }),
  statusKind: 'pickOrder',
  papers: [{ type: Type.REPORT_T_PO, compose: (call, { record }) => pickPaper(call, record) }],
  afterChange: afterPickChange,
});
