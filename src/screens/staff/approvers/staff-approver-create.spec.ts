/*
 * Opens the approvers screen for demo staff and checks which rows it offers, how they are named in
 * China mode, that a choice is saved at once or turned back, and that a failed load can be
 * repeated. `openFor` opens the screen, `choicesOf` finds its selects by their labels, and
 * `choose` acts as a user who picks an option.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { funcs } from '@server/channel/tables';
import { breakServer, REFUSAL, tryAgain } from '@testing/faults';
import { demoUsers, open, OpenedScreen } from '@testing/open';
import { StaffApproverCreate } from './staff-approver-create';

const { COMMON_ACTIVE } = StatusParam;
const [mei, arun, wei, chen] = demoUsers('mei', 'arun', 'wei', 'chen');

/**
 * `userId` is the staff member whose approvers are chosen, `as` the one who is signed in.
 */
const openFor = (userId: number, as = 'mei') =>
  open(StaffApproverCreate, { as, params: { userId } });

/** The choices by their labels. */
function choicesOf({ fixture }: OpenedScreen<unknown>) {
  const choices = (fixture.nativeElement as HTMLElement).querySelectorAll('ion-select');
  const labelOf = (choice: Element) => choice.querySelector('[slot=label]')!.textContent.trim();
  return Object.fromEntries([...choices].map((choice) => [labelOf(choice), choice]));
}

async function choose(opened: OpenedScreen<unknown>, label: string, value: number) {
  // The event is sent by hand with the value in its detail, as Ionic does it, so no list of
  // options has to be opened.
  choicesOf(opened)[label].dispatchEvent(new CustomEvent('ionChange', { detail: { value } }));
  // The choice is posted at once, and its outcome shows only after the reply.
  await opened.waitForReplies();
}

it("offers the kinds that the staff member's rights and the site's features allow", async () => {
  // Opens a new screen at each call, because the rows are worked out when it loads.
  const labels = async () => Object.keys(choicesOf(await openFor(arun.user)));
  const own = [
    'Leave Approver',
    'Attendance Approver',
    'Non-HR Claim Verifier',
    'Non-HR Claim Approver',
    'HR Claim Verifier',
    'HR Claim Approver',
    'Payroll Preparer',
  ];
  const sales = ['Quotation Approver', 'Sales Approver'];
  expect(await labels()).toEqual([...own, ...sales]);
  // `arun` already holds the right for refunds, since "Sales Approver" needs the same one. Only
  // the site's feature is lacking, and this row adds it.
  const refunds = { roleId: 0, val: FuncParam.ORD_AUDIT_SALES_RETURN };
  mei.store.insert(funcs, { ...refunds, statFunc: COMMON_ACTIVE });
  expect(await labels()).toEqual([...own, ...sales, 'Sales Refund Approver']);
  mei.store.delete(funcs, refunds);
  // Nobody is asked to approve these until the company has opened that module.
  const feature = { roleId: 0, val: FuncParam.ORD_AUDIT };
  mei.store.update(funcs, feature, { statFunc: 0 });
  // Runs even if the expectation below fails; the later tests choose a sales approver and need the
  // feature.
  onTestFinished(() => void mei.store.update(funcs, feature, { statFunc: COMMON_ACTIVE }));
  const ofOwner = Object.keys(choicesOf(await openFor(mei.user)));
  // The last two rows need rights that `arun` lacks, on the same site.
  expect(ofOwner).toEqual([...own, 'Payroll Approver', 'Fund Approver']);
});

it('names the invoices differently in China mode', async () => {
  // The two rows with a China label are shown only with this feature.
  chen.store.insert(funcs, { val: FuncParam.ORD_AUDIT, statFunc: COMMON_ACTIVE });
  const { text } = await openFor(chen.user, 'chen');
  expect(text()).toMatch(/Purchase Expense Approver.*Sales Income Approver/);
  expect((await openFor(mei.user)).text()).not.toContain('Sales Income Approver');
});

it('saves a choice at once, and turns a refused one back', async () => {
  const opened = await openFor(arun.user);
  await choose(opened, 'Sales Approver', wei.user);
  expect(opened.dialogs.showSuccess).toHaveBeenCalledExactlyOnceWith('Save successfully');
  // The array must match in length too, so exactly one save was posted. Numbers arrive as text.
  expect(opened.posted('staff/saveAuditRel')).toMatchObject([
    { 'auditRel.type': `${TypeParam.AUDITREL_T_SALES}`, 'auditRel.frId': `${arun.user}` },
  ]);

  // A new screen takes its value from the server, so the expectation of `wei` below also proves
  // that the first choice was stored.
  const reopened = await openFor(arun.user);
  await breakServer('refusing', /saveAuditRel/);
  await choose(reopened, 'Sales Approver', mei.user);
  expect(reopened.dialogs.alertError).toHaveBeenCalledWith(REFUSAL);
  expect(choicesOf(reopened)['Sales Approver'].value).toBe(wei.user);
  // The neighbouring row has its own loader and isn't touched by the refusal.
  expect(choicesOf(reopened)['Quotation Approver'].value).toBe(mei.user);
});

it('tells that the candidates could not be loaded, and tries again', async () => {
  // Only the candidates fail. The rows themselves still load, and each shows the refusal beside
  // its label.
  const repair = await breakServer('refusing', /getStaffListByAuditType/);
  const opened = await openFor(arun.user);
  await opened.waitForReplies();
  expect(opened.text()).toContain(`Quotation Approver ${REFUSAL}`);
  repair();
  await tryAgain(opened);
  expect(choicesOf(opened)['Quotation Approver'].value).toBe(mei.user);
});
