/*
 * Serves the list of payments and receipts, single records and their lines. The list needs the
 * right to edit payments, whereas reading by id needs only a sign-in here and leaves the decision
 * on each record to `readDocument`.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { list } from '@server/channel/standard-actions';
import { readDocument } from '@server/documents/access';
import { linesOf } from './payments';
import { Payment, payments } from './tables';

export const listActions: Area = {
  ...requireRight([FuncParam.PAYEDIT], {
    getMnyTransList: list(payments, { transType: TypeParam.MNYTRANS_TT_PAYMENT }),
  }),
  ...signedIn({
    getMnyTransById: (call) => readPayment(call, 'mnyTransId'),
    getMnyTransEntToEntById: (call) => readPayment(call, 'mnyTransId'),
    getMnyTransDetList: listPaymentLines,
    getMnyTransDetListWithInv: listPaymentLines,
  }),
};

/**
 * Reads the payment first, so whoever is refused the record doesn't get its lines either.
 */
function listPaymentLines(call: Call) {
  return { MnyTransDet: linesOf(call.store, readPayment(call, 'mnyTransDet.mnyTransId')) };
}

function readPayment(call: Call, idField: string): Payment {
  return readDocument(call, payments, call.number(idField)).record;
}
