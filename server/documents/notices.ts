import { Activity } from '@app/erp/entity/activity';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { list, listCriteria, one } from '@server/channel/standard-actions';
import { activities, Task, turns } from './tables';

/** What is new about documents. `announce` writes it. */
export const noticeActions: Area = signedIn({
  getActivityById: (call) =>
    call.store.get(activities, call.number('activityId')) ?? refuse('No Data'),
  getActivityByAttr: one(activities),
  getActivityList: list(activities),
  getNotificationActivityList,
  getPendingAuditNotificationActivityList: (call) => ({ Activity: waitingNotices(call, 'audit') }),
  // An approved document is handed back to be carried on with.
  getApprovedAuditNotificationActivityList: (call) => ({ Activity: waitingNotices(call, 'todo') }),
});

/** By a refusal, clients know that there is no to-do list to show. */
function getNotificationActivityList(call: Call) {
  const todo = waitingNotices(call, 'todo');
  return todo.length ? { Activity: todo } : refuse('No Data');
}

/** The documents that wait for the caller. */
function waitingNotices(call: Call, task: Task): Activity[] {
  const mine = call.store.find(turns, { userId: call.user, task });
  const activityId = mine.map((turn) => turn.activityId!);
  return call.store.find(
    activities,
    { ...listCriteria(call, activities), activityId },
    call.page(activities),
  );
}
