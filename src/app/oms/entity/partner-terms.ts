import { dayAfter } from '@app/core/entity/day-after';
import { isQuotationTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from './prod-trans';

type OrderTerms = Pick<ProdTrans, 'payType' | 'termDays' | 'dueDate'>;

/**
 * The terms of an order that goes to a customer or supplier with whom these are agreed, or 0. What the
 * first one hasn't agreed stays as it is; the next one never keeps what was agreed with the former.
 */
export function termsOfNextPartner(
  former: Pick<ProdTrans, 'transType' | 'transDate' | 'frId' | 'toId'> & OrderTerms,
  agreed: Pick<ProdTrans, 'payType' | 'termDays'>,
): OrderTerms {
  const { transType, transDate, frId, toId } = former;
  const kept = frId && toId ? { payType: 0, termDays: 0, dueDate: '' } : former;
  const termDays = agreed.termDays || kept.termDays || 0;
  // Without terms an order is due at once, but a quotation doesn't expire.
  const isDue = termDays || !isQuotationTrans(transType);
  return {
    payType: agreed.payType || kept.payType,
    termDays,
    dueDate: (!agreed.termDays && kept.dueDate) || (isDue ? dayAfter(transDate, termDays) : ''),
  };
}
