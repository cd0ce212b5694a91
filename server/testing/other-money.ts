import { MnyTrans } from '@app/fms/entity/mny-trans';
import { payItms, Payment, payments } from '@server/areas/payments/tables';
import { DemoUser } from '@server/demo/demo-user';

/** Saves or submits a new expense or income on the pay item with this name, as the form posts it. */
export function writeOther(
  user: DemoUser,
  action: `${'save' | 'done'}Other${'Expense' | 'Income'}`,
  payItem: string,
  form: Partial<MnyTrans>,
): Payment {
  const { store, owner: frId } = user;
  const { mnyTransId, toId } = user.do(
    `mny/createDefault${action.slice(4)}MnyTrans`,
    {},
  ) as Payment;
  user.do(`mny/${action}AllData`, {
    mnyTrans: { mnyTransId, frId, toId, text2: 'Office', ...form },
    mnyTransDet: { invId: store.first(payItms, { name: payItem })?.payItmId },
  });
  return store.get(payments, mnyTransId)!;
}
