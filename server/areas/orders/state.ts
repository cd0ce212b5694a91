import { Action } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { setDocumentState, setListedState } from '@server/documents/changes';
import { Order, orders } from './tables';

/** What another domain may note on an order. Its parties and its lines aren't among that. */
type OrderState = Partial<
  Pick<
    Order,
    | 'stat'
    | 'statMny'
    | 'payType'
    | 'transDate'
    | 'rmk'
    | 'redm'
    | 'mnyAfDisc'
    | 'vouch'
    | 'mnyVal2'
    | 'mnySale'
  >
>;

export function setOrderState(call: Call, prodTransId: number, state: OrderState): void {
  setDocumentState(call, orders, prodTransId, state);
}

/** An action that sets the state of the listed orders, which have to be of this type and allow it. */
export function setListedOrders(
  transType: number,
  isAllowed: (order: Order) => boolean,
  state: OrderState,
): Action {
  return setListedState(
    orders,
    (order) => order.transType === transType && isAllowed(order),
    state,
  );
}
