import { Action, Area, asked, list, one } from '../channel/area';
import { refuse } from '../channel/refusal';
import { activities, Task, turns } from '../store/tables/erp';

/** What is new about documents. `announce` writes it. */
export const activity: Area = {
  getActivityById: (call) =>
    call.store.get(activities, call.number('activityId')) ?? refuse('No Data'),
  getActivityByAttr: one(activities),
  getActivityList: list(activities),
  getNotificationActivityList: own('todo'),
  getPendingAuditNotificationActivityList: own('audit'),
  // An approved document is handed back to be carried on with.
  getApprovedAuditNotificationActivityList: own('todo'),
};

/** The documents that wait for the caller. */
function own(task: Task): Action {
  return (call) => {
    const mine = call.store.find(turns, { userId: call.user, task });
    const activityId = mine.map((turn) => turn.activityId!);
    const criteria = { ...asked(call, activities), activityId };
    return { Activity: call.store.find(activities, criteria, call.page(activities)) };
  };
}
