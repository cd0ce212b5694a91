/*
 * Fills the demo with planned hours and recorded work by running the ordinary actions as demo
 * users. The schedules are planned before the work is recorded, so attendances on planned days are
 * approved with figures that follow them.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { JobPriority } from '@app/pms/entity/prj-job';
import { prjs } from '@server/areas/projects/tables';
import { systemInfos } from '@server/areas/settings/tables';
import { users } from '@server/channel/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { dayAfter, monthStart } from '@server/store/days';
import { attendances, prjJobs } from './tables';

export function demo(user: DemoUsers): void {
  ['mei', 'chen', 'siti', 'raj'].map(user).forEach(planOfficeHours);
  recordWork(user('priya'), user('mei'), [
    'Measure the counter',
    'Fit the shelves',
    'Count the stock',
  ]);
  // Worker and boss are the same user here, who thus approves their own attendances.
  recordWork(user('chen'), user('chen'), ['测量柜台', '安装货架', '盘点库存']);
}

/** For all staff, last week and the next. */
function planOfficeHours(boss: DemoUser): void {
  const staff = boss.store.find(users, { stat: StatusParam.COMMON_ACTIVE });
  boss.do('schedule/createStaffWorkSchedule', {
    schedule: { startDate: dayAfter(today(), -7), endDate: dayAfter(today(), 7) },
    userIdList: staff.map(({ userId }) => userId).join(),
    systemInfoIdList: boss.store.first(systemInfos, { list: 'workSchedule' })?.systemInfoId,
  });
}

/** A day's work on the first project in the last month and in this one, and a job that goes on. */
function recordWork(worker: DemoUser, boss: DemoUser, titles: string[]): void {
  const { store, user: staffId } = worker;
  const { prjId } = store.first(prjs, {})!;
  const firstOfMonth = monthStart(today());
  const yesterday = dayAfter(today(), -1);
  // A day has only one attendance.
  const openDay = yesterday === firstOfMonth ? today() : yesterday;
  // On 15 April these are 21 March, 1 April and 14 April. On 2 April yesterday is already the
  // first, so today takes its place.
  const days = [dayAfter(firstOfMonth, -11), firstOfMonth, openDay];
  days.forEach((day, at) => {
    // The last day stays open: its job isn't closed and its attendance waits for approval.
    const isOver = at < days.length - 1;
    const hours = { staffId, startDate: `${day} 09:00:00`, endDate: `${day} 17:00:00` };
    const priority = JobPriority.MEDIUM;
    const prjJob = {
      ...hours,
      prjId,
      priority,
      title: titles[at],
      dueDate: `${dayAfter(day, 3)} 18:00:00`,
    };
    // The shared hours contain an end, which is taken out again because a job that starts has none
    // yet.
    worker.do('prj/startPrjJob', { prjJob: { ...prjJob, endDate: undefined } });
    const { prjJobId } = worker.latest(prjJobs);
    if (isOver) worker.do('prj/closePrjJob', { prjJob: { prjJobId, endDate: `${day} 12:30:00` } });

    worker.do('attendance/createAttendanceWithPayItm', {
      attendance: { ...hours, projectId: prjId },
    });
    // Staff member and day are enough to find it, as there is one attendance a day.
    const { attendanceId } = store.first(attendances, { staffId, bizDate: day })!;
    if (isOver) boss.do('attendance/approveAttendance', { attendance: { attendanceId } });
  });
}
