/*
 * Follows one order's notice from approver to employee in the demo data, checking after each step
 * whose list shows it and who is notified. Both calls of announce use the same type and custId, so
 * the second has to move and update the notice, not add another.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { DemoUser } from '@server/demo/demo-user';
import { openDemo } from '@server/testing/demo';
import { announce } from './announce';

const { ACTIVITY_T_SALES, COMMAND_NEW_ACTIVITY, COMMAND_NEW_ACTIVITY_AUDIT } = TypeParam;

it('hands a document from one user to the next', () => {
  const [mei, arun, chen] = openDemo().users('mei', 'arun', 'chen');
  const [meiId, arunId] = [mei.user, arun.user];
  // Filtered by reference because the demo has notices of its own. Returning amounts shows both
  // presence and freshness: [12] means one notice, already updated from 10.
  const waiting = (user: DemoUser, action: string) => {
    const { Activity: rows } = user.do(`activity/${action}`, {}) as { Activity: Activity[] };
    return rows.filter(({ ref }) => ref === 'SO-7').map(({ mny1 }) => mny1);
  };
  const notify = vi.fn();
  const order = { type: ACTIVITY_T_SALES, custId: 7000, ref: 'SO-7' };

  announce({ store: mei.store, notify }, { ...order, mny1: 10 }, { audit: [meiId] });
  expect(waiting(mei, 'getPendingAuditNotificationActivityList')).toEqual([10]);
  expect(notify).toHaveBeenLastCalledWith([meiId], COMMAND_NEW_ACTIVITY_AUDIT);

  announce({ store: mei.store, notify }, { ...order, mny1: 12 }, { todo: [arunId] });
  expect(waiting(mei, 'getPendingAuditNotificationActivityList')).toEqual([]);
  expect(waiting(arun, 'getNotificationActivityList')).toEqual([12]);
  // Mei is notified too, although nothing waits for her any more, since her list has changed as
  // well.
  expect(notify).toHaveBeenLastCalledWith([meiId, arunId], COMMAND_NEW_ACTIVITY);

  const scanned = { activity: { ref: 'SO-7' } };
  expect(arun.do('activity/getActivityByAttr', scanned)).toMatchObject({ custId: 7000, mny1: 12 });
  expect(() => chen.do('activity/getActivityByAttr', scanned)).toThrow('No Data');
});
