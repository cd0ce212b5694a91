import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { isOutgoing } from '@app/wms/entity/prod-transf';
import { orders } from '@server/areas/orders/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuseIfEmpty } from '@server/channel/refusal';
import { getRow } from '@server/channel/rows';
import { findPage } from '@server/channel/standard-actions';
import { readDocument } from '@server/documents/access';
import { Criteria, Except } from '@server/store/store';
import { isPending, linesOf } from './deliveries';
import { stockedLines } from './ordered-goods';
import { deliveries, Delivery, DeliveryLine, deliveryLines } from './tables';

/** Finding deliveries and their lines. */
export const listActions: Area = {
  ...requireRight([FuncParam.DOMGT], {
    getSalesProdTransfList: (call) => listDeliveries(call, { frId: call.owner }),
  }),
  ...requireRight([FuncParam.DOPURCHASEMGT], {
    getPurchaseProdTransfList: (call) =>
      listDeliveries(call, {
        type: [TypeParam.PRODTRANSF_T_DO, TypeParam.PRODTRANSF_T_RO_TRANSFER],
        toId: call.owner,
      }),
  }),
  ...signedIn({
    getProdTransfByAttr: (call) => readDocument(call, deliveries, call.id(deliveries)).record,
    getProdTransfList: (call) => ({ ProdTransf: deliveriesOfOrder(call) }),
    getProdTransfListForPendingDlvy,
    getProdTransfItmList,
    getProdTransfItmListWithExpireDate,
    getProdTransfItmById: (call) => readDeliveryLine(call, call.number('prodTransfItmId')),
  }),
};

export function listDeliveries(call: Call, fixed: Criteria<Delivery>) {
  return { ProdTransf: findPage(call, deliveries, { type: TypeParam.PRODTRANSF_T_DO, ...fixed }) };
}

/** The company's deliveries for the order that the form names, the newest first. */
export function deliveriesOfOrder(call: Call): Delivery[] {
  const { id: transId } = readDocument(call, orders, call.number('prodTransf.transId'));
  const stat = new Except(StatusParam.PRODTRANSF_DELETE);
  const found = call.store.find(deliveries, { transId, stat });
  return found.reverse().sort((a, b) => b.transfDate.localeCompare(a.transfDate));
}

/** By a refusal, clients know that there is no such task. */
function getProdTransfListForPendingDlvy(call: Call): { ProdTransf: Delivery[] } {
  return { ProdTransf: refuseIfEmpty(deliveriesOfOrder(call).filter(isPending)) };
}

function getProdTransfItmList(call: Call): { ProdTransfItm: DeliveryLine[] } {
  const delivery = readHead(call, call.number('prodTransfItm.prodTransfId'));
  return { ProdTransfItm: linesOf(call.store, delivery) };
}

/** What is to be picked of a delivery order, or to be received of a goods receipt. */
function getProdTransfItmListWithExpireDate(call: Call): { ProdTransfItm: DeliveryLine[] } {
  const delivery = readHead(call, call.number('prodTransfItm.prodTransfId'));
  const isPicked = isOutgoing(delivery);
  return { ProdTransfItm: isPicked ? stockedLines(call, delivery) : linesOf(call.store, delivery) };
}

/** A line of a delivery or a receiving order that the caller may read. */
export function readDeliveryLine(call: Call, prodTransfItmId: number): DeliveryLine {
  const line = getRow(call.store, deliveryLines, prodTransfItmId);
  readHead(call, line.prodTransfId);
  return line;
}

/** Whoever may read a goods receipt may read its receiving orders. */
function readHead(call: Call, prodTransfId: number): Delivery {
  const head = getRow(call.store, deliveries, prodTransfId);
  readDocument(call, deliveries, head.parId || prodTransfId);
  return head;
}
