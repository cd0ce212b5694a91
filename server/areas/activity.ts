import { Activity } from '@app/erp/entity/activity';
import { Area, asked, list, one } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { activities, Task, turns } from '../store/tables/erp';

/** What is new about documents. `announce` writes it. */
export const activity: Area = {
  getActivityById: (call) =>
    call.store.get(activities, call.number('activityId')) ?? refuse('No Data'),
  getActivityByAttr: one(activities),
  getActivityList: list(activities),
  getNotificationActivityList,
  getPendingAuditNotificationActivityList: (call) => ({ Activity: waiting(call, 'audit') }),
  // An approved document is handed back to be carried on with.
  getApprovedAuditNotificationActivityList: (call) => ({ Activity: waiting(call, 'todo') }),
};

/** By a refusal, clients know that there is no to-do list to show. */
function getNotificationActivityList(call: Call) {
  const todo = waiting(call, 'todo');
  return todo.length ? { Activity: todo } : refuse('No Data');
}

/** The documents that wait for the caller. */
function waiting(call: Call, task: Task): Activity[] {
  const mine = call.store.find(turns, { userId: call.user, task });
  const activityId = mine.map((turn) => turn.activityId!);
  return call.store.find(
    activities,
    { ...asked(call, activities), activityId },
    call.page(activities),
  );
}
