/*
 * Checks the cards of the message page: what it says when the server fails, refuses or is slow,
 * how it counts and orders what waits, and where the cards lead. Several tests write straight to
 * the shared `MessageBadge`, as the page makes its cards from it at each rendering.
 */
import { TestBed } from '@angular/core/testing';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { MessageBadge } from '@app/erp/service/message-badge';
import { breakServer, tryAgain } from '@testing/faults';
import { open } from '@testing/open';
import { MessageList } from './message-list';

it('says "No Data" only when nothing waits, not when the server is away', async () => {
  // Only the request for notices fails, which is enough for the whole page to offer another try.
  const repair = await breakServer('dead', /NotificationActivityList/);
  const opened = await open(MessageList, { as: 'provider' });
  expect(opened.text()).toBe('Message Request timeout Try Again');
  repair();
  await tryAgain(opened);
  expect(opened.text()).toBe('Message No Data');
});

it('takes a refusal for an empty list, as the central server means it', async () => {
  // Both the notices and the approval steps are refused, and the page must not show an error.
  await breakServer('refusing', /NotificationActivityList|NeedAuditList/);
  expect((await open(MessageList, { as: 'mei' })).text()).toBe('Message No Data');
});

it('shows no card before all are there, since a late one would push the others down', async () => {
  const repair = await breakServer('slow', /NeedAuditList/);
  const { text, fixture, waitForReplies } = await open(MessageList, { as: 'mei' });
  // Waits until the notices have arrived while the approval steps are still held back. Without
  // this, the page would be empty for lack of data, and the next check would prove nothing.
  await vi.waitFor(() => expect(TestBed.inject(MessageBadge).auditActivityList).not.toEqual([]));
  fixture.detectChanges();
  expect(text()).toBe('Message');
  repair();
  await waitForReplies();
  expect(text()).toMatch(/^Message Audit things to do Todo things .* Audit things /);
});

/**
 * Makes one notice for each type given, so a repeated type counts twice. The other fields stay
 * blank, as the counts look at the type alone.
 */
const noticesOf = (...types: number[]) => types.map((type) => ({ ...new Activity(), type }));

it('counts what waits by kind, and leads to the lists without a new request', async () => {
  const { fixture, navigation, text } = await open(MessageList, { as: 'mei' });
  const badge = TestBed.inject(MessageBadge);
  // The other steps are opened from their notices.
  const kinds = new Set(badge.auditList.map(({ type }) => type));
  expect([...kinds]).toEqual([Type.AUDITREL_T_QUOTATION]);
  const { ACTIVITY_T_PURCHASE, ACTIVITY_T_QUOTATION, ACTIVITY_T_LEAVE } = Type;
  // Leave comes first here but last in the expected text: the order of the lines comes from the
  // table of kinds, not from the list.
  badge.todoActivityList = noticesOf(ACTIVITY_T_LEAVE, ACTIVITY_T_PURCHASE, ACTIVITY_T_PURCHASE);
  badge.auditActivityList = noticesOf(ACTIVITY_T_QUOTATION);
  fixture.detectChanges();
  expect(text()).toBe(
    'Message Audit things to do Todo things Purchases: 2 Leave: 1 Audit things Quotation: 1',
  );

  for (const card of (fixture.nativeElement as HTMLElement).querySelectorAll('ion-item'))
    card.click();
  // Tells the lists to show what the badge already holds.
  const local = { action: SystemParam.ACTION_T_READ_LOCAL };
  expect(navigation.push.mock.calls).toEqual([
    ['PendingAuditListForUser', local],
    ['ActivityTodo', local],
    ['ActivityAudit', local],
  ]);
});

it('hides a card without a line, and shows the rental counts', async () => {
  const { fixture, text } = await open(MessageList, { as: 'provider' });
  // The one to-do is of a kind that has no line, so its card stays hidden although the list is not
  // empty.
  Object.assign(TestBed.inject(MessageBadge), {
    todoActivityList: noticesOf(Type.ACTIVITY_T_INV_CHINA_SALES),
    rentalServiceEnquiryCount: 2,
  });
  fixture.detectChanges();
  expect(text()).toBe('Message Rental service enquiry to processs');
});
