import { TypeParam } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { Call } from '@server/channel/call';
import { now } from '@server/store/days';
import { activities, Task, turns } from './tables';

/** A document as notices show it. Its kind (an `ACTIVITY_T_` code) and its id say which it is. */
export type Notice = Partial<Activity> & { type: number; custId: number };

/**
 * Says how a document stands now, and whose turn it is: `{ audit: approvers }`, `{ todo: [seller] }`
 * or nobody's. Whoever had something to do with it before, and isn't named any more, is done.
 */
export function announce(
  call: Pick<Call, 'store' | 'notify'>,
  notice: Notice,
  turn: Partial<Record<Task, number[]>> = {},
): void {
  const { store } = call;
  const { type, custId } = notice;
  const state = { crtDate: now(), ...notice };
  const { activityId } =
    store.first(activities, { type, custId }) ?? store.insert(activities, state);
  store.update(activities, activityId!, state);

  const concerned = store.find(turns, { activityId }).map(({ userId }) => userId!);
  store.delete(turns, { activityId });
  for (const task of ['audit', 'todo'] as const) {
    for (const userId of turn[task] ?? []) {
      store.insert(turns, { activityId, userId, task });
      concerned.push(userId);
    }
  }
  const { COMMAND_NEW_ACTIVITY, COMMAND_NEW_ACTIVITY_AUDIT } = TypeParam;
  call.notify(concerned, turn.audit ? COMMAND_NEW_ACTIVITY_AUDIT : COMMAND_NEW_ACTIVITY);
}
