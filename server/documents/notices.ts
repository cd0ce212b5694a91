import { StatusParam } from '@app/core/entity/status-param';
import { Activity } from '@app/erp/entity/activity';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuseIfEmpty } from '@server/channel/refusal';
import { readPaperCode } from '@server/print/paper-code';
import { dayAfter, now } from '@server/store/days';
import { All, Page } from '@server/store/store';
import { findReadable, kindsInUse, mayReadAny, stepsOf } from './access';
import { kinds } from './kind';
import { Step } from './steps';
import { activities, audits, Notice, Task, noticeTasks } from './tables';

const { COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;

/** For how many days an approval is listed, since some documents never change after it. */
const APPROVAL_NOTICE_DAYS = 7;

/** The notices of documents. `announce` writes them. */
export const noticeActions: Area = signedIn({
  getActivityByAttr,
  getActivityList: (call) => ({ Activity: readableNotices(call, call.page(activities)) }),
  getNotificationActivityList,
  getPendingAuditNotificationActivityList,
  getApprovedAuditNotificationActivityList,
});

/** Finds a document by its number, or by the code on its paper, which may be a distributor's. */
function getActivityByAttr(call: Call): Activity {
  const { reference: ref, entId = call.owner } = readPaperCode(call.text('activity.ref'));
  const notices =
    entId === call.owner
      ? call.store.find(activities, { ref })
      : receivedNotices(call, entId).filter((notice) => notice.ref === ref);
  const isReadable = ({ type, custId }: Notice) => !!findReadable(call, 'notice', type, custId);
  return notices.find(isReadable) ?? notFound(activities);
}

/** One page of the notices that the form asks for, of the documents that the caller may read. */
function readableNotices(call: Call, { index = 0, size, ...range }: Page): Activity[] {
  const end = size ? index + size : Infinity;
  // Notices of the other kinds are skipped without reading their documents.
  const types = kinds.filter((kind) => mayReadAny(call, kind)).map(({ notice }) => notice);
  const readable: Activity[] = [];
  for (const notice of findNotices(call, range, size && end)) {
    if (readable.length >= end) break;
    const { type, custId } = notice;
    if (types.includes(type) && findReadable(call, 'notice', type, custId)) readable.push(notice);
  }
  return readable.slice(index);
}

/** The history with one company also has what that company has placed with the caller. */
function findNotices(call: Call, range: Page, needed?: number): Notice[] {
  const own = call.store.find(activities, call.criteria(activities), range);
  const entId = call.number('activity.entId');
  return merge(call, own, entId ? receivedNotices(call, entId, needed) : []);
}

function receivedNotices(call: Call, entId: number, size?: number): Notice[] {
  return kinds.flatMap((kind) => kind.receivedNotices?.(call, entId, size) ?? []);
}

/** Adds those of the received notices that are of the type that the form asks for. */
function merge(call: Call, own: Notice[], received: Notice[]): Notice[] {
  const wanted = call.number('activity.type');
  const added = received.filter(({ type }) => !wanted || type === wanted);
  if (!added.length) return own;
  return [...own, ...added].sort((a, b) => b.crtDate.localeCompare(a.crtDate));
}

/** By a refusal, clients know that there is no to-do list to show. */
function getNotificationActivityList(call: Call) {
  return { Activity: refuseIfEmpty(findTodos(call)) };
}

/** An approver also reads the last remark, such as why a claim was verified at less. */
function getPendingAuditNotificationActivityList(call: Call) {
  const decided = [COMMON_ACTIVE, COMMON_UNACTIVE];
  const notices = waitingNotices(call, 'audit');
  return { Activity: notices.map((one) => ({ ...one, rmk: lastStep(call, one, decided)?.rmk })) };
}

/** Clients replace their to-do list by this one when it is pulled, so it holds the to-dos too. */
function getApprovedAuditNotificationActivityList(call: Call) {
  const todos = findTodos(call);
  const oldest = dayAfter(now(), -APPROVAL_NOTICE_DAYS);
  const approved = waitingNotices(call, 'approved')
    .filter(
      ({ activityId, crtDate }) =>
        crtDate >= oldest && !todos.some((todo) => todo.activityId === activityId),
    )
    .map((notice) => withAnswer(call, notice));
  return { Activity: merge(call, todos, approved) };
}

function findTodos(call: Call): Notice[] {
  const entId = call.number('activity.entId') || undefined;
  const received = kinds.flatMap((kind) => kind.receivedTodos?.(call, entId) ?? []);
  const own = waitingNotices(call, 'todo').map((notice) => withAnswer(call, notice));
  return merge(call, own, received);
}

/** Tells only whoever asked for the approval what was remarked with it. Others may see the notice, too. */
function withAnswer(call: Call, notice: Notice): Notice & Pick<Activity, 'rmk'> {
  const step = lastStep(call, notice);
  return step?.asker === call.user ? { ...notice, rmk: step.rmk } : notice;
}

function lastStep({ store }: Call, notice: Notice, stat?: number[]): Step | undefined {
  const kind = kinds.find((one) => one.notice === notice.type)!;
  const steps = stepsOf({ kind, id: notice.custId });
  return store.first(audits, { ...steps, stat }, 'auditId DESC');
}

/** The notices on one of the caller's lists. */
function waitingNotices(call: Call, task: Task): Notice[] {
  const mine = call.store.find(noticeTasks, { userId: call.user, task });
  const activityId = mine.map((one) => one.activityId);
  const posted = call.criteria(activities);
  const inUse = kindsInUse(call).flatMap(({ notice }) => notice ?? []);
  const criteria = { ...posted, activityId, type: new All(posted.type, inUse) };
  return call.store.find(activities, criteria, call.page(activities));
}
