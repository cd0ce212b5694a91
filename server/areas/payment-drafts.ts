/*
 * Starts a payment or receipt by storing a row at once, before the user has entered an amount. The
 * four actions differ only in the number series and in who stands on which side; `draft` does the
 * rest.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { Area } from '../channel/area';
import { Call } from '../channel/call';
import { payments } from '../store/tables/fms';
import { companyName } from './companies';
import { only } from './rights';
import { nextInSequence } from './system';

/** New payments and receipts, with or without the company on the other side. */
export const paymentDrafts: Area = only([FuncParam.PAYEDIT], {
  // The company itself is the payer for "PV-" and the payee for "RC-". A side that isn't known yet
  // is 0.
  gotoMnyTransPayment: (call) => draft(call, 'PV-', call.owner, call.number('mnyTrans.toId')),
  gotoMnyTransPaymentWithoutPayee: (call) => draft(call, 'PV-', call.owner, 0),
  gotoMnyTransReceiving: (call) => draft(call, 'RC-', call.number('mnyTrans.frId'), call.owner),
  gotoMnyTransReceivingWithoutPayer: (call) => draft(call, 'RC-', 0, call.owner),
});

function draft(call: Call, code: string, frId: number, toId: number): MnyTrans {
  // The code is part of the sequence's key, so payments and receipts are numbered independently.
  // `COMMON_CREATING` marks the row as unfinished.
  return call.store.insert(payments, {
    owner: call.owner,
    type: TypeParam.MNYTRANS_T_EE,
    transType: TypeParam.MNYTRANS_TT_PAYMENT,
    custRef: nextInSequence(call, `payment.${code}`, code),
    frId,
    frName: companyName(call, frId),
    toId,
    toName: companyName(call, toId),
    transDate: today(),
    crtDate: today(),
    stat: StatusParam.COMMON_CREATING,
  });
}
