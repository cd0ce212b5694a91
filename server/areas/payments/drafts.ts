import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { companyName } from '@server/areas/partners/companies';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { nextInSequence } from '@server/documents/numbers';
import { payments } from './tables';

/** New payments and receipts, with or without the company on the other side. */
export const paymentDraftActions: Area = requireRight([FuncParam.PAYEDIT], {
  gotoMnyTransPayment: (call) => insertDraft(call, 'PV-', call.owner, call.number('mnyTrans.toId')),
  gotoMnyTransPaymentWithoutPayee: (call) => insertDraft(call, 'PV-', call.owner, 0),
  gotoMnyTransReceiving: (call) =>
    insertDraft(call, 'RC-', call.number('mnyTrans.frId'), call.owner),
  gotoMnyTransReceivingWithoutPayer: (call) => insertDraft(call, 'RC-', 0, call.owner),
});

function insertDraft(call: Call, code: string, frId: number, toId: number): MnyTrans {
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
