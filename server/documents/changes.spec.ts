/*
 * Takes seven kinds of document through a change from 10 to 4 and checks after each step what they
 * still count for. begin() brings a document into a state by posting the same actions as the
 * forms, and standing() reads it back as one line of text, which is compared with a row of
 * `standings`. The entries of `subjects` hide how the actions differ between kinds, so one test
 * can drive them all. Two shorter tests cover expired quotations and approved documents that
 * refuse a change.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { sumOf } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { StatusKind, statusLabel } from '@app/erp/entity/status-labels';
import { claims } from '@server/areas/claims/tables';
import { orderedLines } from '@server/areas/deliveries/ordered-goods';
import { deliveries, deliveryLines } from '@server/areas/deliveries/tables';
import { billableLines } from '@server/areas/invoices/billable';
import { invoiceLines, invoices } from '@server/areas/invoices/tables';
import { ledgerLines } from '@server/areas/ledger/tables';
import { orderLines, orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { payments } from '@server/areas/payments/tables';
import { prods } from '@server/areas/products/tables';
import { contractLines, contracts, quotaLines, rentalQuotas } from '@server/areas/rental/tables';
import { funcs } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { Above } from '@server/store/store';
import { Table } from '@server/store/table';
import { addClaim } from '@server/testing/claims';
import { submitDelivery } from '@server/testing/deliveries';
import { openDemo } from '@server/testing/demo';
import { submitInvoice } from '@server/testing/invoices';
import { submitOrder } from '@server/testing/orders';
import { writeOther } from '@server/testing/other-money';
import { getDocument } from './access';
import { approvalStateOf } from './kind';
import { activities, audits, noticeTasks, Task } from './tables';
import { nonEmpty } from './wording';

const { COMMON_CREATE } = StatusParam;
const { AUDITREL_T_SALES, AUDITREL_T_SALES_DO, AUDITREL_T_SALES_INV, PRODTRANS_T_S } = TypeParam;

/** wei approves what mei writes, and grace what joyce does. */
let mei: DemoUser, wei: DemoUser, joyce: DemoUser, grace: DemoUser, priya: DemoUser;

// The five users come from a single openDemo() call, since an approver has to find what a writer
// has submitted.
beforeEach(() => {
  [mei, wei, joyce, grace, priya] = openDemo().users('mei', 'wei', 'joyce', 'grace', 'priya');
});

/** A submitted document for a quantity, or an amount, of 10. */
interface Subject {
  /** Which texts its badge has. */
  badge: StatusKind;
  table: Table<object>;
  id: number;
  writer: DemoUser;
  approver: DemoUser;
  decide(by: 'approve' | 'reject'): void;
  /** How much of its order is left for other documents of its kind. */
  open?(): number;
  /** What its form posts when it is opened and another quantity is typed. */
  change(qty: number): void;
  /** What its form posts on "Cancel" after that. */
  cancel?(): void;
  /** What its "Save" posts, if that submits nothing. */
  save?(): void;
  /**
   * Posts no quantity or amount, so it submits whatever the last change has left.
   */
  submit(): void;
}

/** What all subjects of a kind have, given the action that decides on them. */
function document<R extends object>(
  table: Table<R>,
  id: number,
  decision: string,
  writer = mei,
  approver = wei,
) {
  // The action's name is put together from both parts: "reject" and "InvAudit" give
  // "rejectInvAudit".
  const decide = (by: string) => approver.decide(by + decision, table, id);
  // The row type is given up here so that subjects of different tables fit one interface.
  return { table: table as unknown as Table<object>, id, writer, approver, decide };
}

/**
 * Submits a sales order of 10 at a price of 10, hence the "books 100" of its invoice. Whether the
 * order itself waits depends on the approver set before this call: delivery() and invoice() set
 * theirs afterwards, because their order has to be open already.
 */
function sell(): number {
  const { entId: toId } = mei.store.first(members, { fullName: 'Harbour Café' })!;
  const { prodId } = mei.store.first(prods, { name: 'Jasmine Tea, 500 g' })!;
  return submitOrder(mei, { transType: PRODTRANS_T_S, toId }, [{ prodId, qty: 10, price: 10 }]);
}

const qtyOpen = (lines: { qtyOpen: number }[]) => sumOf(lines, (line) => line.qtyOpen);

/**
 * These are functions because the users exist only once beforeEach has run, and because begin()
 * may have to remove the approval switch before anything is submitted.
 */
const subjects = {
  order(): Subject {
    // Has to come before sell(), which submits the order at once and thereby decides who is asked.
    mei.setApprover(AUDITREL_T_SALES, wei);
    const prodTransId = sell();
    const { prodTransItmId } = mei.store.first(orderLines, { prodTransId })!;
    return {
      badge: 'sales',
      ...document(orders, prodTransId, 'ProdTransAudit'),
      open: () => qtyOpen(orderedLines(mei.call(), prodTransId)),
      change: (qty) =>
        mei.do('trans/updateProdTransItmAllData', { prodTransItm: { prodTransItmId, qty } }),
      save: () => mei.do('trans/saveProdTransAllData', { prodTrans: { prodTransId } }),
      submit: () => mei.do('trans/doneProdTransAllData', { prodTrans: { prodTransId } }),
    };
  },
  delivery(): Subject {
    const transId = sell();
    mei.setApprover(AUDITREL_T_SALES_DO, wei);
    const { prodTransfId } = submitDelivery(mei, transId);
    const { prodTransfItmId } = mei.store.first(deliveryLines, { prodTransfId })!;
    const change = (qty: number) =>
      mei.do('transf/updateProdTransfItmQty', { prodTransfItm: { prodTransfItmId, qty } });
    return {
      badge: 'delivery',
      ...document(deliveries, prodTransfId, 'ProdTransfAudit'),
      // Counts on the order, not on the delivery. A delivery of 4 leaves 10 - 4 = 6, even when it
      // is rejected, while one that fell back to a draft takes nothing and leaves 10.
      open: () => qtyOpen(orderedLines(mei.call(), transId)),
      change,
      // Types the old quantity again but submits nothing, so a delivery that was waiting stays a
      // draft: "Pending, prints 10, leaves 10".
      cancel: () => change(10),
      submit: () => mei.do('transf/doneDOWithItms', { prodTransf: { prodTransfId } }),
    };
  },
  invoice(): Subject {
    const transId = sell();
    mei.setApprover(AUDITREL_T_SALES_INV, wei);
    const { invId, statAudit } = submitInvoice(mei, transId);
    const { transItmId } = mei.store.first(invoiceLines, { transId: invId })!;
    const type = (qty: number) =>
      mei.do('trans/updateTransItmQty', { transItm: { transItmId, qty } });
    const submit = () => mei.do('mny/doneInvWithDO', { inv: { invId } });
    return {
      badge: 'salesInvoice',
      ...document(invoices, invId, 'InvAudit'),
      open: () => qtyOpen(billableLines(mei.call(), { transId, prodTransfId: 0 })),
      // The invoice is opened for editing before the quantity is typed. What is typed stays out of
      // its standing until submit(), which is why the second and third texts of the invoice rows
      // equal the first.
      change: (qty) => {
        mei.do('mny/gotoEditInvWithDO', { inv: { invId } });
        type(qty);
      },
      // `statAudit` was read right after the submission. It still matches for an invoice that
      // waits or needs no approval, and differs once the invoice was rejected.
      cancel: () => {
        type(10);
        // The form of a rejected invoice doesn't submit it again.
        if (mei.store.get(invoices, invId)!.statAudit === statAudit) submit();
      },
      submit,
    };
  },
  expense(): Subject {
    mei.setApprover(TypeParam.AUDITREL_T_OTHER_EXPENSE, wei);
    const { mnyTransId } = writeOther(mei, 'doneOtherExpense', 'Rent', { mny: 10 });
    // Without `mny` only the id is posted, as submit() does. Saving a waiting expense turns it
    // into a draft, and "done" asks for approval again.
    const post = (action: string, mny?: number) =>
      mei.do(`mny/${action}OtherExpenseAllData`, { mnyTrans: { mnyTransId, mny } });
    return {
      badge: 'payment',
      ...document(payments, mnyTransId, 'OtherPaymentAudit'),
      change: (mny) => post('save', mny),
      submit: () => post('done'),
    };
  },
  quotation(): Subject {
    // Takes a quotation from the demo data instead of writing one, and relies on grace being
    // joyce's approver there already. The quantity is set to 10 before the submission so that it
    // starts out like the other subjects.
    const { rentalQuotaId } = joyce.store.first(rentalQuotas, { statAudit: COMMON_CREATE })!;
    const rentalQuota = { rentalQuotaId };
    const { rentalQuotaItmId } = joyce.store.first(quotaLines, rentalQuota)!;
    const change = (qtyProd: number) =>
      joyce.do('rental/updateRentalQuotaItm', { rentalQuotaItm: { rentalQuotaItmId, qtyProd } });
    const submit = () => joyce.do('rental/doneRentalQuotaAllData', { rentalQuota });
    change(10);
    submit();
    return {
      badge: 'rentalQuota',
      ...document(rentalQuotas, rentalQuotaId, 'RentalQuotaAudit', joyce, grace),
      change,
      save: () => joyce.do('rental/saveRentalQuotaAllData', { rentalQuota }),
      submit,
    };
  },
  // Works like the quotation but differs once approved: a change to 4 takes away "Approved", yet
  // the contract stays "Confirmed" and its paper prints 10, even after the change is rejected. An
  // approved quotation goes back to "Open" and prints 4.
  contract(): Subject {
    const { rentalContractId } = joyce.store.first(contracts, { statAudit: COMMON_CREATE })!;
    const rentalContract = { rentalContractId };
    const { rentalContractItmId } = joyce.store.first(contractLines, rentalContract)!;
    const change = (qtyProd: number) =>
      joyce.do('rental/updateRentalContractItm', {
        rentalContractItm: { rentalContractItmId, qtyProd },
      });
    const submit = () => joyce.do('rental/doneRentalContractAllData', { rentalContract });
    change(10);
    submit();
    return {
      badge: 'rentalContract',
      ...document(contracts, rentalContractId, 'RentalContractAudit', joyce, grace),
      change,
      save: () => joyce.do('rental/saveRentalContractAllData', { rentalContract }),
      submit,
    };
  },
  claim(): Subject {
    const claimId = addClaim(priya, { mny: 10 });
    // Saving a claim also submits it, so this serves as both change() and submit(). A rejected
    // claim is therefore "Pending Audit" again as soon as it is changed.
    const save = (mny?: number) => priya.do('claim/updateClaim', { claim: { claimId, mny } });
    return {
      badge: 'audit',
      ...document(claims, claimId, '', priya, mei),
      // Replaces the `decide` that the spread brings in, so it has to stay below it.
      decide: (by) => mei.do(`claim/${by}Claim`, { claim: { claimId } }),
      change: save,
      submit: save,
    };
  },
};

/**
 * How a document stands, with as much as it applies to: its badges, the quantity on its paper, what it
 * has in the books, what is open on its order, and on whose list it is.
 */
function standing({ badge, table, id, writer, approver, open }: Subject): string {
  const { store } = writer;
  const found = getDocument(store, table, id);
  const { kind, record } = found;
  const { ref, custStat1 = 0 } = kind.summary(record, store);
  // A kind that keeps its approval in another column gets `false` and so no second badge. A state
  // of 0 is left out below as well, as for documents that need no approval.
  const approval = kind.approval?.column === 'statAudit' && approvalStateOf(found);
  // Kinds without a paper, such as expenses and claims, have no "prints" part. For the others the
  // first paper stands for all.
  const paper = kind.papers?.[0].compose(writer.call(), found);
  // Only amounts above zero are added up, so that negative entries with the same reference can't
  // lower the figure.
  const entries = { ownerCustRef: ref, amount: new Above(0) };
  const [{ amount }] = store.sums(ledgerLines, ['amount'], [], entries);
  // Each subject needs an activity of its kind's notice type; without one this line throws.
  const { activityId } = store.first(activities, { type: kind.notice, custId: id })!;
  const isOnList = ({ user: userId }: DemoUser, task: Task) =>
    store.count(noticeTasks, { activityId, userId, task }) > 0;
  // `open` is tested for being there, not for its result, so "leaves 0" is shown, whereas an
  // amount of 0 is left out.
  return nonEmpty(
    statusLabel(badge, custStat1)?.text,
    !!approval && statusLabel('audit', Number(approval))?.text,
    paper && `prints ${paper.lines[0][1]}`,
    amount > 0 && `books ${amount}`,
    open && `leaves ${open()}`,
    isOnList(approver, 'audit') && 'to audit',
    isOnList(writer, 'todo') && 'to do',
  ).join(', ');
}

type Kind = keyof typeof subjects;
type State = 'waits' | 'is rejected' | 'is approved' | 'needs no approval';

function begin(kind: Kind, state: State): Subject {
  const switches = { val: FuncParam.ORD_AUDIT, roleId: 0 };
  // Has to happen before the subject is made, since making it submits it. "waits" needs no step of
  // its own for the same reason.
  if (state === 'needs no approval') mei.store.delete(funcs, switches);
  const subject = subjects[kind]();
  if (state === 'is rejected') subject.decide('reject');
  if (state === 'is approved') subject.decide('approve');
  return subject;
}

/**
 * How each kind stands before its change from 10 to 4, after one that is left there, after one that is
 * cancelled, and once it was submitted and, if anybody was asked, rejected.
 */
const standings: [
  Kind,
  State,
  before: string,
  left: string,
  cancelled: string,
  rejected: string,
][] = [
  [
    'order',
    'waits',
    'Confirm, Pending Audit, prints 10, leaves 0, to audit',
    'Pre-order, prints 4, leaves 0',
    'Pre-order, prints 4, leaves 0',
    'Confirm, Rejected, prints 4, leaves 0, to do',
  ],
  [
    'order',
    'is rejected',
    'Confirm, Rejected, prints 10, leaves 0, to do',
    'Confirm, Rejected, prints 4, leaves 0, to do',
    'Confirm, Rejected, prints 4, leaves 0, to do',
    'Confirm, Rejected, prints 4, leaves 0, to do',
  ],
  [
    'order',
    'needs no approval',
    'Confirm, prints 10, leaves 10',
    'Confirm, prints 4, leaves 4',
    'Confirm, prints 4, leaves 4',
    'Confirm, prints 4, leaves 4',
  ],
  [
    'delivery',
    'waits',
    'Confirm, Pending Audit, prints 10, leaves 0, to audit',
    'Pending, prints 4, leaves 10',
    'Pending, prints 10, leaves 10',
    'Confirm, Rejected, prints 4, leaves 6, to do',
  ],
  [
    'delivery',
    'is rejected',
    'Confirm, Rejected, prints 10, leaves 0, to do',
    'Confirm, Rejected, prints 4, leaves 6, to do',
    'Confirm, Rejected, prints 10, leaves 0, to do',
    'Confirm, Rejected, prints 4, leaves 6, to do',
  ],
  [
    'delivery',
    'needs no approval',
    'Confirm, prints 10, leaves 0',
    'Confirm, prints 4, leaves 6',
    'Confirm, prints 10, leaves 0',
    'Confirm, prints 4, leaves 6',
  ],
  [
    'invoice',
    'waits',
    'Pending Received, Pending Audit, prints 10, leaves 0, to audit',
    'Pending Received, Pending Audit, prints 10, leaves 0, to audit',
    'Pending Received, Pending Audit, prints 10, leaves 0, to audit',
    'Pending Received, Rejected, prints 4, leaves 6, to do',
  ],
  [
    'invoice',
    'is rejected',
    'Pending Received, Rejected, prints 10, leaves 0, to do',
    'Pending Received, Rejected, prints 10, leaves 0, to do',
    'Pending Received, Rejected, prints 10, leaves 0, to do',
    'Pending Received, Rejected, prints 4, leaves 6, to do',
  ],
  [
    'invoice',
    'needs no approval',
    'Pending Received, prints 10, books 100, leaves 0',
    'Pending Received, prints 10, books 100, leaves 0',
    'Pending Received, prints 10, books 100, leaves 0',
    'Pending Received, prints 4, books 40, leaves 6',
  ],
  [
    'expense',
    'waits',
    'Not-paid, Pending Audit, to audit',
    'Draft',
    'Draft',
    'Not-paid, Rejected, to do',
  ],
  [
    'expense',
    'is rejected',
    'Not-paid, Rejected, to do',
    'Not-paid, Rejected, to do',
    'Not-paid, Rejected, to do',
    'Not-paid, Rejected, to do',
  ],
  [
    'quotation',
    'waits',
    'Open, Pending Audit, prints 10, to audit',
    'Open, prints 4',
    'Open, prints 4',
    'Open, Rejected, prints 4, to do',
  ],
  [
    'quotation',
    'is rejected',
    'Open, Rejected, prints 10, to do',
    'Open, Rejected, prints 4, to do',
    'Open, Rejected, prints 4, to do',
    'Open, Rejected, prints 4, to do',
  ],
  [
    'quotation',
    'is approved',
    'Confirmed, Approved, prints 10',
    'Open, prints 4',
    'Open, prints 4',
    'Open, Rejected, prints 4, to do',
  ],
  [
    'contract',
    'waits',
    'Open, Pending Audit, prints 10, to audit',
    'Open, prints 4',
    'Open, prints 4',
    'Open, Rejected, prints 4, to do',
  ],
  [
    'contract',
    'is rejected',
    'Open, Rejected, prints 10, to do',
    'Open, Rejected, prints 4, to do',
    'Open, Rejected, prints 4, to do',
    'Open, Rejected, prints 4, to do',
  ],
  [
    'contract',
    'is approved',
    'Confirmed, Approved, prints 10',
    'Confirmed, prints 10',
    'Confirmed, prints 10',
    'Confirmed, Rejected, prints 10, to do',
  ],
  [
    'claim',
    'waits',
    'Pending Audit, to audit',
    'Pending Audit, to audit',
    'Pending Audit, to audit',
    'Rejected, to do',
  ],
  [
    'claim',
    'is rejected',
    'Rejected, to do',
    'Pending Audit, to audit',
    'Pending Audit, to audit',
    'Rejected, to do',
  ],
];

it.each(standings)('keeps what counts until the change is finished: %s %s', (...row) => {
  const [kind, state, before, left, cancelled, rejected] = row;
  const subject = begin(kind, state);
  expect(standing(subject)).toBe(before);
  const { store } = subject.writer;
  // Lets the test notice a step that was opened without need, which the standing alone might not
  // show.
  const steps = store.count(audits);
  subject.save?.();
  // Typing the same 10 and submitting it must change nothing and ask nobody again. A rejected
  // document is left out, because submitting it does ask again.
  if (state !== 'is rejected') {
    subject.change(10);
    subject.submit();
  }
  expect([standing(subject), store.count(audits)]).toEqual([before, steps]);
  subject.change(4);
  expect(standing(subject)).toBe(left);
  // For a kind without cancel() nothing happens here, so its third text equals its second.
  subject.cancel?.();
  expect(standing(subject)).toBe(cancelled);
  // The 4 is typed again because cancelling may have put back the 10.
  subject.change(4);
  subject.submit();
  // Without an approval there is no open step to reject.
  if (state !== 'needs no approval') subject.decide('reject');
  expect(standing(subject)).toBe(rejected);
});

it('neither approves nor submits a quotation that has expired', () => {
  const subject = begin('quotation', 'waits');
  const expired = { quotaDate: '2019-12-01', expireDate: '2020-01-01' };
  // The dates go straight into the store, after the quotation was submitted while still valid.
  joyce.store.update(rentalQuotas, subject.id, expired);
  const hasExpired = 'The expiry date has passed';
  expect(() => subject.decide('approve')).toThrow(hasExpired);
  expect(() => subject.submit()).toThrow(hasExpired);
  // Rejecting must still work after expiry. It also shows that the refused approval left the step
  // open, since a decided step can't be decided again.
  subject.decide('reject');
  expect(() => subject.submit()).toThrow(hasExpired);
});

// Approved quotations and contracts aren't listed, because they can be changed, as their rows in
// `standings` show.
it.each(['order', 'delivery', 'invoice', 'expense'] as const)(
  'refuses to change an approved %s',
  (kind) => {
    // Stays outside the expectation, so that a refusal while the document is being prepared fails
    // the test.
    const subject = begin(kind, 'is approved');
    expect(() => subject.change(4)).toThrow('This can no longer be changed');
  },
);
