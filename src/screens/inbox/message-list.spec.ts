import { TestBed } from '@angular/core/testing';
import { TypeParam } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { MessageBadge } from '@app/erp/service/message-badge';
import { breakServer, tryAgain } from '@testing/faults';
import { open } from '@testing/open';
import { MessageList } from './message-list';

it('says "No Data" only when nothing waits, not when the server is away', async () => {
  const repair = await breakServer('dead', /NotificationActivityList/);
  const opened = await open(MessageList, { as: 'provider' });
  expect(opened.text()).toBe('Message Request timeout Try Again');
  repair();
  await tryAgain(opened);
  expect(opened.text()).toBe('Message No Data');
});

it('leads an approver to the steps that wait', async () => {
  const { fixture, navigation } = await open(MessageList, { as: 'mei' });
  (fixture.nativeElement as HTMLElement).querySelector('ion-item')!.click();
  expect(navigation.push).toHaveBeenCalledExactlyOnceWith('PendingAuditListForUser');
});

it('opens the notice of a sale, but not that of a quotation', async () => {
  const { fixture, navigation } = await open(MessageList, { as: 'mei' });
  const types = [TypeParam.ACTIVITY_T_QUOTATION, TypeParam.ACTIVITY_T_SALES];
  Object.assign(TestBed.inject(MessageBadge), {
    auditActivityList: [],
    todoActivityList: types.map((type, id) => ({
      ...new Activity(),
      type,
      activityId: id,
      custId: id,
    })),
  });
  fixture.detectChanges();
  for (const row of (fixture.nativeElement as HTMLElement).querySelectorAll('ion-item'))
    row.click();
  expect(navigation.push).toHaveBeenCalledExactlyOnceWith('OrderDetail', { prodTransId: 1 });
});
