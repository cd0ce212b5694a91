/*
 * Creates blank drafts of payments and receipts, and provides the handlers that cancel or delete
 * listed ones. A draft action first works out the payer and the payee through `partiesOf`, then
 * hands both to `createDraft`. The company itself pays in a payment and receives in a receipt, and
 * 0 stands for a side that nobody has chosen yet.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isMnyTransCancelable, isMnyTransDeleteable } from '@app/core/entity/status-rules';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { settlingCompanyName } from '@server/areas/partners/companies';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { createDocument, setListedState } from '@server/documents/changes';
import { Payment, payments } from './tables';

const { COMMON_CREATING, MNY_CANCEL, MNY_DELETE } = StatusParam;

export type Parties = Pick<Payment, 'frId' | 'frName' | 'toId' | 'toName'>;

/**
 * Clears `statAudit` together with the change of status, so a cancelled record keeps no approval
 * state.
 */
export const cancelListed = setListedState(
  payments,
  isMnyTransCancelable,
  { stat: MNY_CANCEL, statAudit: 0 },
  'Cancelled',
);
export const deleteListed = setListedState(payments, isMnyTransDeleteable, { stat: MNY_DELETE });

/** Beginning a payment or receipt, with or without the company on the other side; taking it back. */
export const draftActions: Area = {
  ...requireRight([FuncParam.PAYEDIT], {
    gotoMnyTransPayment: (call) =>
      createDraft(call, partiesOf(call, call.owner, call.number('mnyTrans.toId'))),
    gotoMnyTransPaymentWithoutPayee: (call) => createDraft(call, partiesOf(call, call.owner, 0)),
    gotoMnyTransReceiving: (call) =>
      createDraft(call, partiesOf(call, call.number('mnyTrans.frId'), call.owner)),
    gotoMnyTransReceivingWithoutPayer: (call) => createDraft(call, partiesOf(call, 0, call.owner)),

    cancelMnyTransList: cancelListed,
  }),
  // The form of an "other" expense or income discards its draft by this action, too.
  ...requireRight([FuncParam.PAYEDIT, FuncParam.EXPENSEMGT, FuncParam.INCOMEMGT], {
    deleteMnyTransListByStat: deleteListed,
  }),
};

/**
 * Payments and receipts get the same `type` and `transType` here, so only the order of the parties
 * tells them apart.
 */
export function createDraft(call: Call, parties: Parties): Payment {
  return createDocument(call, payments, {
    ...parties,
    type: TypeParam.MNYTRANS_T_EE,
    transType: TypeParam.MNYTRANS_TT_PAYMENT,
    transDate: today(),
    crtDate: today(),
    stat: COMMON_CREATING,
  });
}

/**
 * Refuses two equal ids, so a company can't pay itself: with owner 5, a posted `toId` of 5 is
 * refused, while 0 passes as not chosen yet.
 */
export function partiesOf(call: Call, frId: number, toId: number): Parties {
  if (frId === toId) refuse('Something that you selected does not exist');
  return {
    frId,
    frName: settlingCompanyName(call, frId),
    toId,
    toName: settlingCompanyName(call, toId),
  };
}
