import { FuncParam } from '@app/core/entity/func-param';
import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { isInvPayable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { openAmount } from '@app/fms/entity/inv';
import { isOutgoing } from '@app/fms/entity/mny-trans';
import { counts } from '@server/areas/invoices/invoices';
import { Invoice, invoices } from '@server/areas/invoices/tables';
import { checkMoneyAccount } from '@server/areas/ledger/chosen-account';
import { listedRate } from '@server/areas/settings/exchange-rates';
import { checkPayMode } from '@server/areas/settings/settings-lists';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse, requireAmount } from '@server/channel/refusal';
import { getRow } from '@server/channel/rows';
import { submitDocument } from '@server/documents/changes';
import { savePostedMemo } from '@server/documents/memo';
import { createDraft, Parties } from './drafts';
import { moneyAccount } from './money-account';
import { totalOf } from './payments';
import { Payment, paymentLines, payments } from './tables';

/** An invoice, and how much of it is to be paid. */
type Settled = Invoice & { mnyInv: number };

export const payingActions: Area = requireRight([FuncParam.PAYEDIT], {
  donePaymentAllData,
  payInvByMnyTrans,
});

/** Submits a draft that pays all that is open of the listed invoices. */
function donePaymentAllData(call: Call): string {
  submitDocument(call, payments, call.id(payments), (draft) => {
    if (draft.transType !== TypeParam.MNYTRANS_TT_PAYMENT) notFound(payments);
    const settled = postedInvoices(call, draft).map((one) => ({ ...one, mnyInv: openAmount(one) }));
    // The form's amount is what the user saw. Somebody may have paid or cancelled since.
    const shown = cents(call.field('mnyTrans.mny', 'real'));
    if (shown > totalOf(settled)) refuse('This is more than is left to pay');
    if (shown && shown < totalOf(settled)) refuse('This has been changed in the meantime');
    submit(call, draft, settled);
    savePostedMemo(call, { type: TypeParam.RMK_T_MNY, owner: draft.mnyTransId }, 'mnyRmk');
  });
  return 'Submitted';
}

/** The listed invoices: at least one, all of the form's partner and in one currency. */
function postedInvoices(call: Call, draft: Payment): Invoice[] {
  const isOut = isOutgoing(draft);
  const partner = call.number(isOut ? 'mnyTrans.toId' : 'mnyTrans.frId');
  if (!partner) refuse(isOut ? 'Please select the payee' : 'Please select the payer');
  const listed = call.ids('invIdList').map((invId) => payableInvoice(call, invId));
  if (!listed.length) refuse('Please select an invoice');
  const [seller, buyer] = isOut ? [partner, call.owner] : [call.owner, partner];
  if (listed.some(({ frId, toId }) => frId !== seller || toId !== buyer)) {
    refuse('This invoice belongs to another customer or supplier');
  }
  if (listed.some(({ curr }) => curr !== listed[0].curr)) {
    refuse('The invoices of a payment must be in one currency');
  }
  return listed;
}

/** Makes and submits a payment of one invoice, or of a part of it. */
function payInvByMnyTrans(call: Call): string {
  const invoice = payableInvoice(call, call.id(invoices));
  const mnyInv = requireAmount(call.field('mnyTrans.mny', 'real'));
  const { mnyTransId } = createDraft(call, payerAndPayee(invoice));
  submitDocument(call, payments, mnyTransId, (draft) =>
    submit(call, draft, [{ ...invoice, mnyInv }]),
  );
  return 'Submitted';
}

function payableInvoice({ store }: Call, invId: number): Invoice {
  const invoice = getRow(store, invoices, invId);
  if (invoice.stat === StatusParam.COMMON_SELECTION) {
    refuse('A payment of this invoice is waiting for approval');
  }
  if (!counts(invoice)) refuse('This invoice can not be paid');
  return isInvPayable(invoice) ? invoice : refuse('This is more than is left to pay');
}

/** The money goes from the invoice's buyer to its seller. */
function payerAndPayee({ frId, frName, toId, toName }: Invoice): Parties {
  return { frId: toId, frName: toName, toId: frId, toName: frName };
}

/** Call it inside `submitDocument`. */
function submit(call: Call, { mnyTransId }: Payment, settled: Settled[]): void {
  const { store } = call;
  const [first] = settled;
  const { curr } = first;
  store.update(payments, mnyTransId, {
    ...postedHead(call, curr),
    ...payerAndPayee(first),
    curr,
    // An order may be in a currency that the company's list lacks.
    toCurrRate: listedRate(store, curr) ?? first.toCurrRate,
    mny: totalOf(settled),
    stat: StatusParam.MNY_CREATE,
  });
  for (const { invId, custRef: invCustRef, transCustRef, mnyInv } of settled) {
    store.insert(paymentLines, { mnyTransId, invId, invCustRef, transCustRef, mnyInv });
  }
}

/** How and when the money is paid. */
function postedHead(call: Call, curr: string): Partial<Payment> {
  const { stmtId = 0, payType = 0, val1 = '', val2 = '', transDate, rmk } = call.record(payments);
  if (!transDate) refuse('Please select the date');
  checkPayMode(call.store, payType);
  checkMoneyAccount(call.store, moneyAccount({ stmtId, payType }), curr);
  const head = { stmtId, payType, transDate, rmk };
  // Forms send the bank and the number also after the user has left the cheque mode.
  if (payType !== TypeParam.PRODTRANS_PT_CHEQUE) return head;
  if (!val1.trim() || !val2.trim()) refuse('Please enter the bank and the cheque number');
  return { ...head, val1, val2 };
}
