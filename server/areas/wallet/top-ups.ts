/*
 * Keeps a company's wallet: top-ups are created unpaid, paid through a charge, and added up into a
 * balance. `createTopUpMnyTrans` stores the row, `getAppPaymentForTopUpByAlipay` opens a charge
 * for it, and the charge calls `payTopUp` when the payer pays. The status of the row is the only
 * record of the payment, and both the balance and `checkPayment` read it.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { isTopUpMnyTransDeleteable } from '@app/core/entity/status-rules';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Rel } from '@app/crm/entity/rel';
import { homeCurr } from '@server/areas/company/profile';
import { systemProvider } from '@server/areas/cross-company';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse, requireAmount } from '@server/channel/refusal';
import { postedRow } from '@server/channel/rows';
import { findPage, setStatus } from '@server/channel/standard-actions';
import { nextNumber } from '@server/documents/numbers';
import { Store } from '@server/store/store';
import { Row } from '@server/store/table';
import { openCharge } from './played-provider';
import { topUps } from './tables';

type TopUp = Row<typeof topUps>;

const { COMMON_CREATING: UNPAID, MNY_FINISH: PAID, MNY_DELETE } = StatusParam;

export const walletActions: Area = requireRight([FuncParam.AMDIN_ACCOUNT], {
  createTopUpMnyTrans,
  getTopUpMnyTransList: (call) => ({ MnyTrans: findPage(call, topUps) }),
  deleteTopUpMnyTransList: setStatus(topUps, MNY_DELETE, (stat) =>
    isTopUpMnyTransDeleteable({ stat }),
  ),
  // The balance is added up whenever it is read, so there is nothing to bring up to date.
  saveAndUpdateRelComData: () => 'Done',
  getRelComByAttr: readWallet,
});

export const topUpPaymentActions: Area = requireRight([FuncParam.AMDIN_ACCOUNT], {
  getAppPaymentForTopUpByAlipay,
  checkingPaymentForTopUpByAlipay: checkPayment,
  checkPaymentTopUpMnyTransList: checkPayment,
});

export function addTopUp(
  store: Store,
  topUp: Pick<TopUp, 'frId' | 'toId' | 'toName' | 'mny' | 'transDate'>,
): TopUp {
  return store.insert(topUps, {
    ...topUp,
    ref: nextNumber(store, 'TU-'),
    type: TypeParam.MNYTRANS_T_EE,
    curr: homeCurr(store),
    stat: UNPAID,
  });
}

/** Refuses a top-up that is already paid, or deleted. */
export function payTopUp(store: Store, mnyTransId: number): void {
  // The status is part of the condition, so a row changes only while it is unpaid. Of two charges
  // for one top-up, the second finds no such row and is refused, and so is a charge whose top-up
  // was deleted meanwhile.
  if (!store.update(topUps, { mnyTransId, stat: UNPAID }, { stat: PAID })) {
    refuse('This can no longer be changed');
  }
}

function readWallet(call: Call): Partial<Rel> {
  const { store, owner: frId } = call;
  const { entId: toId, name: toName } = systemProvider(call);
  if (call.number('rel.toId') !== toId) refuse('The company was not found');
  // Only paid rows count: with 200 and 100 paid and 80 unpaid, the sum is 300.
  const [{ mny }] = store.sums(topUps, ['mny'], [], { stat: PAID });
  return { frId, toId, toName, curr: homeCurr(store), mnyTransTot: cents(mny) };
}

function createTopUpMnyTrans(call: Call): TopUp {
  const { entId: toId, name: toName } = systemProvider(call);
  if (call.number('mnyTrans.toId') !== toId) refuse('A top-up must go to the provider of the app');
  const mny = requireAmount(call.field('mnyTrans.mny', 'real'));
  // Only the amount is taken from the form. The payer is the caller's own company, and the
  // receiver's name comes from the provider's record.
  return addTopUp(call.store, { frId: call.owner, toId, toName, mny, transDate: today() });
}

/** The order for the payment app. Its values are percent-encoded, since "&" and "=" divide them. */
function getAppPaymentForTopUpByAlipay(call: Call): string {
  const { mnyTransId, ref, toName, mny, stat } = postedRow(call, topUps);
  // No charge is opened for a top-up that is closed already. `payTopUp` checks again, because the
  // status can change between this request and the payment.
  if (stat !== UNPAID) refuse('This can no longer be changed');
  const { address } = openCharge(call, { mny, settle: () => payTopUp(call.store, mnyTransId) });
  const order = {
    app_id: 'played',
    out_trade_no: ref,
    subject: toName,
    total_amount: mny.toFixed(2),
    pay_url: address,
  };
  // A subject "A&B" becomes "subject=A%26B", and an amount of 5 is sent as "total_amount=5.00".
  return Object.entries(order)
    .map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
    .join('&');
}

function checkPayment(call: Call): string {
  if (postedRow(call, topUps).stat !== PAID) refuse('The payment has not arrived yet');
  return 'Payment successfully';
}
