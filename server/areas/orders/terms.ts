import { ProdTrans } from '@app/oms/entity/prod-trans';
import { termsOfNextPartner } from '@app/oms/entity/partner-terms';
import { custAttrs, members } from '@server/areas/partners/tables';
import { terms } from '@server/areas/settings/tables';
import { ReadonlyStore, Store } from '@server/store/store';
import { partnerOf } from './orders';
import { Order } from './tables';

/** The payment terms and currency of a new order, as agreed with its customer or supplier. */
export function usualTerms(store: Store, order: Order): Partial<ProdTrans> {
  return {
    ...termsOfNext(store, order, order),
    curr: paymentDetails(store, partnerOf(order).entId)?.val4,
  };
}

/** What an order takes over from the customer or supplier to whom it goes next. Its currency stays. */
export function termsOfNext(store: Store, former: Order, next: Order): Partial<ProdTrans> {
  const agreed = paymentDetails(store, partnerOf(next).entId);
  if (!agreed) return {};
  const { num1: payType, num2, num4 } = agreed;
  // Terms that were disabled since count as before.
  const termDays = num4 || (store.get(terms, num2)?.days ?? 0);
  return termsOfNextPartner({ ...former, transDate: next.transDate }, { payType, termDays });
}

export function paymentDetails(store: ReadonlyStore, entId: number) {
  const member = entId ? store.first(members, { entId }) : undefined;
  return member && store.first(custAttrs, { owner: member.userId });
}
