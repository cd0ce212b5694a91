import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Call } from '@server/channel/call';
import { now } from '@server/store/days';
import { approvalStateOf, Document, kinds, summaryOf } from './kind';
import { pendingStepOf } from './steps';
import { activities, Recipient, noticeTasks, Task } from './tables';

const { COMMAND_NEW_ACTIVITY, COMMAND_NEW_ACTIVITY_AUDIT } = TypeParam;

/**
 * Brings a document's notice up to date, and puts it on the lists of the user who has to approve it
 * and of those who have something to do with it. It leaves everybody else's. A document has a notice
 * from its first submission on.
 */
export function announce<R extends object>(
  call: Call,
  document: Document<R>,
  recipients: Recipient[] = [],
): void {
  const { kind, id: custId, record, store } = document;
  const { notice: type } = kind;
  if (!type) return;
  const known = store.first(activities, { type, custId });
  if (!known && !kind.isSubmitted(record)) return;
  const summary = summaryOf(document);
  const { activityId } = known ?? store.insert(activities, { type, custId });
  store.update(activities, activityId, { ...summary, custMny1: summary.mny1, crtDate: now() });

  const auditor = pendingStepOf(document)?.auditor;
  const former = store.find(noticeTasks, { activityId });
  // A rejected document is its asker's to-do for as long as it stays rejected.
  const isRejected = approvalStateOf(document) === StatusParam.COMMON_UNACTIVE;
  const task: Task[] = isRejected ? ['audit', 'approved'] : ['audit', 'approved', 'todo'];
  store.delete(noticeTasks, { activityId, task });
  if (auditor) store.insert(noticeTasks, { activityId, userId: auditor, task: 'audit' });
  for (const recipient of recipients) store.insert(noticeTasks, { activityId, ...recipient });
  for (const userId of kind.todoOf?.(call, record) ?? []) {
    store.insert(noticeTasks, { activityId, userId, task: 'todo' });
  }
  const concerned = [...former, ...store.find(noticeTasks, { activityId })].map(
    ({ userId }) => userId,
  );
  call.notify([...new Set(concerned)], auditor ? COMMAND_NEW_ACTIVITY_AUDIT : COMMAND_NEW_ACTIVITY);
}

/** Lists for users who may have got another right what waits for its holders already. */
export function addWaitingTodos(call: Call, userIds: number[]): void {
  const { store } = call;
  for (const { table, notice: type, covers = () => true, todoOf, waiting } of kinds) {
    if (!todoOf || !waiting) continue;
    for (const record of store.find(table, waiting).filter(covers)) {
      const notice = store.first(activities, { type, custId: Number(record[table.key]) });
      if (!notice) continue;
      const { activityId } = notice;
      for (const userId of todoOf(call, record).filter((holder) => userIds.includes(holder))) {
        const todo = { activityId, userId, task: 'todo' as const };
        if (!store.count(noticeTasks, todo)) store.insert(noticeTasks, todo);
      }
    }
  }
  call.notify(userIds, COMMAND_NEW_ACTIVITY);
}

/** Shows a change that another company has made. The notice stays on the lists where it is. */
export function refreshNotice<R extends object>(document: Document<R>): void {
  const { kind, id: custId, store } = document;
  if (kind.notice) store.update(activities, { type: kind.notice, custId }, summaryOf(document));
}

/** Moves a notice to the time of a document that was entered afterwards, as those of the demo are. */
export function backdateNotice<R extends object>(
  { kind, id, store }: Document<R>,
  crtDate: string,
): void {
  if (kind.notice) store.update(activities, { type: kind.notice, custId: id }, { crtDate });
}
