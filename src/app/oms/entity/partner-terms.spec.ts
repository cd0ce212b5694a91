/*
 * Checks which terms an order ends up with when its partner is chosen or replaced. The table
 * starts from an order that already has terms, the second test from one that has none.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { termsOfNextPartner } from './partner-terms';

const { PRODTRANS_T_S, PRODTRANS_T_Q } = TypeParam;

it.each([
  ['the first one with terms', 0, PRODTRANS_T_S, [2, 30], [2, 30, '2024-02-14']],
  ['the first one without', 0, PRODTRANS_T_S, [0, 0], [1, 14, '2024-01-29']],
  ['the next one with terms', 5, PRODTRANS_T_S, [2, 30], [2, 30, '2024-02-14']],
  ['the next one without', 5, PRODTRANS_T_S, [0, 0], [0, 0, '2024-01-15']],
  ['the next one without, on a quotation', 5, PRODTRANS_T_Q, [0, 0], [0, 0, '']],
])('an order gets the terms of %s', (_, toId, transType, [payType, termDays], expected) => {
  // The typed date fits the typed days: 14 days after 2024-01-15 is 2024-01-29.
  const typed = { payType: 1, termDays: 14, dueDate: '2024-01-29' };
  // As frId is set in each row, toId decides: 0 keeps the typed terms as a fallback, 5 drops them.
  const former = { transType, transDate: '2024-01-15', frId: 4, toId, ...typed };
  const terms = termsOfNextPartner(former, { payType, termDays });
  expect([terms.payType, terms.termDays, terms.dueDate]).toEqual(expected);
});

it('makes an order without terms due at once, but no quotation', () => {
  // No terms are given here at all, so termDays is undefined and has to come out as 0.
  const blank = { transDate: '2024-01-15', frId: 4, toId: 0 };
  const dueDate = (transType: number) =>
    termsOfNextPartner({ ...blank, transType }, { payType: 0, termDays: 0 }).dueDate;
  expect([dueDate(PRODTRANS_T_S), dueDate(PRODTRANS_T_Q)]).toEqual(['2024-01-15', '']);
});
