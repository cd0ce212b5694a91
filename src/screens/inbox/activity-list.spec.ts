/*
 * Tests the notice screens against a demo server: what they list, which reminders they set, who
 * gets to read a remark, and which documents open on a tap. Some tests act as several demo users,
 * where one causes a notice and another opens the screen that should show it. Others replace
 * single replies or put notices straight into the screen. The device reminders are spied on
 * throughout, so their calls can be counted.
 */
import { Type as Class } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Notifications } from '@app/core/device/notifications';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { Leve } from '@app/crm/entity/leve';
import { Payroll } from '@app/crm/entity/payroll';
import { Activity } from '@app/erp/entity/activity';
import { AUDIT_REMINDER, MessageBadge, TODO_REMINDER } from '@app/erp/service/message-badge';
import { addClaim } from '@server/testing/claims';
import { changeNextReply } from '@testing/awkward-replies';
import { demoUsers, open, OpenedScreen, openNamed } from '@testing/open';
import { ActivityAudit } from './activity-audit';
import { ActivityBase } from './activity-base';
import { ActivityMgt } from './activity-mgt';
import { ActivityTodo } from './activity-todo';

/**
 * Spying on the prototype reaches whichever instance Angular injects, and keeps the tests away
 * from real device notifications.
 */
const remind = vi.spyOn(Notifications.prototype, 'remind').mockResolvedValue();
const cancel = vi.spyOn(Notifications.prototype, 'cancel').mockResolvedValue();
// Clears the recorded calls but keeps the resolved promises. Without it, the checks for exactly
// one call would also count calls of earlier tests.
beforeEach(() => [remind, cancel].forEach((spy) => spy.mockClear()));

/**
 * Makes `fetch` answer from the shared list instead of the server.
 */
const local = { action: SystemParam.ACTION_T_READ_LOCAL };

const all = ({ fixture }: OpenedScreen<unknown>, selector: string) => [
  ...(fixture.nativeElement as HTMLElement).querySelectorAll<HTMLElement>(selector),
];

/**
 * The position becomes the `custId`: two types give the notices N-0 and N-1. Tests rely on this to
 * tell which notice was opened.
 */
const noticesOf = (...types: number[]) =>
  types.map((type, custId) => ({
    ...new Activity(),
    type,
    custId,
    ref: `N-${custId}`,
    curr: 'SGD',
    mny1: 1250,
    crtDate: '2018-03-05 10:22',
  }));

it('shows the to-dos that were loaded last, and after a pull the approved documents', async () => {
  const opened = await open(ActivityTodo, { as: 'provider', params: local });
  const { screen, text, posted, waitForReplies } = opened;
  const badge = TestBed.inject(MessageBadge);
  badge.todoActivityList = noticesOf(Type.ACTIVITY_T_LEAVE, Type.ACTIVITY_T_CLAIM);
  // The list was set after the screen had opened, so the screen is entered again by hand to read
  // it.
  screen.ionViewWillEnter();
  await waitForReplies();
  // Both notices carry the amount 1250, but only the claim shows it. The date 2018-03-05 is shown
  // day first.
  expect(text()).toBe('To Do List Leave: N-0 05-03-2018 Claim: N-1 SGD 1,250.00 05-03-2018');
  const loads = () => posted('activity/getApprovedAuditNotificationActivityList');
  // No request so far proves that the rows came from the shared list.
  expect(loads()).toEqual([]);

  const [refresher] = all(opened, 'ion-refresher');
  // Stands in for a pull: the event is fired by hand, on an element given a stub of `complete`.
  Object.assign(refresher, { complete: vi.fn() }).dispatchEvent(new Event('ionRefresh'));
  await waitForReplies();
  expect(loads()).toMatchObject([{ 'activity.ordering': ' activity.crtDate DESC ' }]);
  expect([text(), badge.msgCount]).toEqual(['To Do List No Data', 0]);
  expect(cancel).toHaveBeenCalledExactlyOnceWith(TODO_REMINDER);
  expect(remind).not.toHaveBeenCalled();
});

it('lists an approved document among the to-dos, but does not count it as one', async () => {
  const [todo, approved] = noticesOf(Type.ACTIVITY_T_LEAVE, Type.ACTIVITY_T_CLAIM);
  // Mimics a server reply, in which `data` is itself a JSON string.
  const answer = (...Activity: object[]) => ({ code: '0', data: JSON.stringify({ Activity }) });
  // The to-do is in both replies, the approved document only in the second. That makes three
  // entries but two documents, hence 2 rows, of which 1 is counted and reminded of.
  changeNextReply('activity/getNotificationActivityList', () => answer(todo));
  changeNextReply('activity/getApprovedAuditNotificationActivityList', () =>
    answer(todo, approved),
  );
  const { screen } = await open(ActivityTodo, { as: 'provider' });
  expect([screen.rows!.length, TestBed.inject(MessageBadge).msgCount]).toEqual([2, 1]);
  expect(remind).toHaveBeenCalledExactlyOnceWith(TODO_REMINDER, 'Todo things', 1);
});

it('tells whoever asked, and nobody else, why their request was rejected', async () => {
  const [mei, arun] = demoUsers('mei', 'arun');
  const staffId = arun.user;
  const days = { startDate: '2041-03-04', endDate: '2041-03-05' };
  const { leveId } = arun.do('leave/createLeve', { leve: { staffId, type: 1, ...days } }) as Leve;
  // The angle brackets must come out as plain text, not as markup, and the line break is expected
  // as a space.
  const rmk = 'Your <class> needs you.\nTake the week after.';
  mei.do('leave/rejectLeve', { leve: { leveId }, rmk: { rmk1: rmk } });

  const { text } = await open(ActivityTodo, { as: 'arun' });
  expect(text()).toContain('Rejected Your <class> needs you. Take the week after.');
  // 51 is the code of leave. The reply must contain this leave before the missing remark means
  // anything; an empty reply would lack the remark too.
  const seenByOthers = mei.do('activity/getActivityList', { activity: { type: 51 } });
  expect(JSON.stringify(seenByOthers)).toContain(`"custId":${leveId}`);
  expect(JSON.stringify(seenByOthers)).not.toContain('needs you');
});

it('tells whoever prepares the pay why a payroll was rejected', async () => {
  const [mei, wei, arun] = demoUsers('mei', 'wei', 'arun');
  const { payrollId } = mei.do('payroll/createDefaultPayroll', {}) as Payroll;
  const payroll = { payrollId, staffId: arun.user, bizDate: '2041-03-01', mnyBase: 3600 };
  mei.do('payroll/saveDefaultPayroll', { payroll });
  // The remark is written by wei but expected on the screen of mei, who prepared the payroll.
  wei.do('payroll/rejectPayroll', { payroll: { payrollId }, rmk: { rmk1: 'He left in May.' } });
  const { text } = await open(ActivityTodo, { as: 'mei' });
  expect(text()).toMatch(/Payroll: \S+ Arun .*Rejected .*3,600\.00 He left in May\./);
});

it('tells an approver why a claim was verified at less, and its claimant what the approver says', async () => {
  const [mei, wei, arun] = demoUsers('mei', 'wei', 'arun');
  arun.setApprover(Type.AUDITREL_T_CLAIM, wei);
  // Claimed at 30 and verified at 25, so both screens below must show 25.00.
  const claim = { claimId: addClaim(arun, { mny: 30 }), mnyClaim: 25 };
  mei.do('claim/verifyClaim', { claim, rmk: { rmk1: 'Tips are not paid' } });
  const waiting = await open(ActivityAudit, { as: 'wei' });
  expect(waiting.text()).toMatch(/Claim: \S+ Arun Pillai SGD 25\.00 Tips are not paid/);
  // 52 is the code of claims. As with the leave, the claim itself must be found while its remark
  // stays hidden.
  const seenByOthers = mei.do('activity/getActivityList', { activity: { type: 52 } });
  expect(JSON.stringify(seenByOthers)).toContain(`"custId":${claim.claimId}`);
  expect(JSON.stringify(seenByOthers)).not.toContain('Tips');

  // Approving brings a remark of its own, and this is the one the claimant should read, not that
  // of the verifier.
  wei.do('claim/approveClaim', { claim, rmk: { rmk1: 'Without the tips' } });
  const approved = await open(ActivityTodo, { as: 'arun' });
  expect(approved.text()).toMatch(/Claim: \S+ Arun Pillai SGD 25\.00 Without the tips/);
});

it('reminds an approver of what waits, and narrows it to a kind', async () => {
  const opened = await open(ActivityAudit, { as: 'mei' });
  // Filtering gives the loader a new array, so this one still holds the full list for the
  // comparisons below.
  const waiting = opened.screen.rows!;
  expect(remind).toHaveBeenCalledExactlyOnceWith(AUDIT_REMINDER, 'Audit things', waiting.length);
  // Plays the user's choice: the mocked modal answers `kind`, and a click on the first icon button
  // asks for it.
  const filter = async (kind?: number) => {
    opened.navigation.modal.mockResolvedValue(kind);
    all(opened, 'icon-button')[0].click();
    await opened.waitForReplies();
    return opened.screen.rows;
  };
  const sales = waiting.filter(({ type }) => type === Type.ACTIVITY_T_SALES);
  expect(await filter(Type.ACTIVITY_T_SALES)).toEqual(sales);
  // Closing the filter without a choice keeps the sales. The 0 after it brings everything back,
  // which works because `showFilter` starts from the shared list and not from the rows already
  // narrowed.
  expect(await filter(undefined)).toEqual(sales);
  expect(await filter(0)).toEqual(waiting);
});

it('answers the kind whose button is tapped', async () => {
  const opened = await openNamed('ActivityFilter', { as: 'mei' });
  for (const button of all(opened, '.kinds ion-button')) button.click();
  // One code for each button, in the order of `KINDS`, with 0 for 'All' first.
  expect(opened.navigation.close.mock.calls.flat()).toEqual([
    0, 1, 2, 3, 11, 12, 21, 22, 31, 32, 51, 52, 53,
  ]);
});

/**
 * The id is 1 because the sale is the second of the three notices below, counted from 0.
 */
const ORDER = ['OrderDetail', { prodTransId: 1 }];

// All three rows are tapped in both lists. The quotation opens nothing in either, the sale opens
// in both, and the payment, with id 2, opens only from the audit list.
it.each<[Class<ActivityBase>, unknown[]]>([
  [ActivityAudit, [ORDER, ['PaymentDetail', { mnyTransId: 2 }]]],
  [ActivityMgt, [ORDER]],
])('opens the documents of the kinds that it has a screen for (%#)', async (list, pushed) => {
  const opened = await open(list, { as: 'mei' });
  const { ACTIVITY_T_QUOTATION, ACTIVITY_T_SALES, ACTIVITY_T_MNY_PAYMENT } = Type;
  // Set directly on the loader, so the rows are these three kinds whatever the server holds for
  // the user.
  opened.screen.loader.value = noticesOf(
    ACTIVITY_T_QUOTATION,
    ACTIVITY_T_SALES,
    ACTIVITY_T_MNY_PAYMENT,
  );
  await opened.waitForReplies();
  for (const row of all(opened, 'ion-item')) row.click();
  expect(opened.navigation.push.mock.calls).toEqual(pushed);
});
