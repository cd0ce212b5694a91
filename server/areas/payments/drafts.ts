import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { companyName } from '@server/areas/partners/companies';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { createDocument } from '@server/documents/changes';
import { payments } from './tables';

/** New payments and receipts, with or without the company on the other side. */
export const paymentDraftActions: Area = requireRight([FuncParam.PAYEDIT], {
  gotoMnyTransPayment: (call) => createDraft(call, call.owner, call.number('mnyTrans.toId')),
  gotoMnyTransPaymentWithoutPayee: (call) => createDraft(call, call.owner, 0),
  gotoMnyTransReceiving: (call) => createDraft(call, call.number('mnyTrans.frId'), call.owner),
  gotoMnyTransReceivingWithoutPayer: (call) => createDraft(call, 0, call.owner),
});

function createDraft(call: Call, frId: number, toId: number): MnyTrans {
  return createDocument(call, payments, {
    type: TypeParam.MNYTRANS_T_EE,
    transType: TypeParam.MNYTRANS_TT_PAYMENT,
    frId,
    frName: companyName(call, frId),
    toId,
    toName: companyName(call, toId),
    transDate: today(),
    crtDate: today(),
    stat: StatusParam.COMMON_CREATING,
  });
}
