import { isQuotationTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { custAttrs, members } from '@server/areas/partners/tables';
import { terms } from '@server/areas/settings/tables';
import { dayAfter } from '@server/store/days';
import { Store } from '@server/store/store';
import { partnerOf } from './orders';
import { Order } from './tables';

/**
 * The payment terms and currency agreed with the order's customer or supplier. Terms that were
 * disabled since count as before.
 */
export function usualTerms(store: Store, order: Order): Partial<ProdTrans> {
  const { entId } = partnerOf(order);
  const member = entId ? store.first(members, { entId }) : undefined;
  const agreed = member && store.first(custAttrs, { owner: member.userId });
  if (!agreed) return {};
  const { num1: payType, num2, num4, val4: curr } = agreed;
  const termDays = num4 || (store.get(terms, num2)?.days ?? 0);
  // Without terms an order is due at once, but a quotation doesn't expire.
  if (!termDays && isQuotationTrans(order.transType)) return { payType, curr };
  return { payType, curr, termDays, dueDate: dayAfter(order.transDate, termDays) };
}

/** What an order takes over when it goes to another customer or supplier. Its currency stays. */
export function termsOfNext(store: Store, order: Order): Partial<ProdTrans> {
  const { payType = 0, termDays = 0, dueDate = '' } = usualTerms(store, order);
  return { payType, termDays, dueDate };
}
