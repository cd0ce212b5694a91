import { cents } from '@app/core/entity/money';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { isIssued } from '@app/fms/entity/inv';
import { COUNTING } from '@server/areas/invoices/invoices';
import { Invoice, invoices } from '@server/areas/invoices/tables';
import { backdateOrder } from '@server/areas/orders/demo';
import { orders } from '@server/areas/orders/tables';
import { banks } from '@server/areas/settings/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { dayAfter } from '@server/store/days';
import { addOtherMoney } from './demo-other';
import { payments } from './tables';

/** Days by which payment follows the due date; the invoices take them in turn. */
const DELAYS = [0, 3, 12, 40];
/** Of so many invoices, one is paid only by half. */
const HALF_PAID = 7;
const FIRST_CHEQUE = 300_100;

export function demo(user: DemoUsers): void {
  const mei = user('mei');
  payDueInvoices(mei);
  payDueInvoices(user('chen'));
  askForApproval(user('wei'), mei);
  addOtherMoney(user);
}

function payDueInvoices(user: DemoUser): void {
  user.store
    .find(invoices, COUNTING, { ordering: 'crtDate' })
    .map((invoice, at) => ({
      invoice,
      mny: at % HALF_PAID ? invoice.amt : cents(invoice.amt / 2),
      payday: dayAfter(invoice.dueDate, DELAYS[at % DELAYS.length]),
    }))
    .filter(({ payday }) => payday <= today())
    .sort((one, other) => one.payday.localeCompare(other.payday))
    .forEach(({ invoice, mny, payday }) => pay(user, invoice, mny, payday));
}

/** One member of the staff enters a receipt, which another one has to approve. */
function askForApproval(asker: DemoUser, approver: DemoUser): void {
  asker.setApprover(TypeParam.AUDITREL_T_SALES_PAYMENT, approver);
  const unpaid = asker.store.find(invoices, { ...COUNTING, amtRcvd: 0 }).findLast(isIssued)!;
  pay(asker, unpaid, unpaid.amt, today());
}

/** Pays in the mode that the order names, and leaves the notices at their documents' times. */
export function pay(user: DemoUser, invoice: Invoice, mny: number, transDate: string): void {
  const { store } = user;
  const { invId, transId, crtDate } = invoice;
  const { payType } = store.get(orders, transId)!;
  const cheque = { val1: store.first(banks, {})?.labelName, val2: FIRST_CHEQUE + invId };
  const mnyTrans = { mny, transDate, payType, ...cheque };
  user.do('mny/payInvByMnyTrans', { mnyTrans, inv: { invId } });

  backdateOrder(user, transId);
  user.backdate(invoices, invId, `${crtDate} 11:00`);
  user.backdate(payments, user.latest(payments).mnyTransId, `${transDate} 11:30`);
}
