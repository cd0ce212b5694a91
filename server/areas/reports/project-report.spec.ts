/*
 * Checks a project's attendance and job times by calculating them and reading them back through
 * the actions, as mei unless a test names another user. The tests share one demo store, which
 * `beforeAll` fills with Priya's work in and around May 2020. The last test deletes rights from
 * that store, so it has to stay last.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { SalaryType } from '@app/crm/entity/staff-attr';
import { ReportTime } from '@app/rms/entity/report-time';
import { attendances, prjJobs } from '@server/areas/attendance/tables';
import { prjs } from '@server/areas/projects/tables';
import { PAY_READERS } from '@server/areas/right-groups';
import { staffJobs } from '@server/areas/staff/tables';
import { funcs } from '@server/channel/tables';
import { openDemo } from '@server/testing/demo';

const [mei, priya, chen] = openDemo().users('mei', 'priya', 'chen');
const { store } = mei;
const [{ prjId }, other] = store.find(prjs);
const staffId = priya.user;

function times(kind: 'Attendance' | 'Job', user = mei): ReportTime[] {
  const reportTime = { reportOwner: prjId, startDate: '2020-05-01', endDate: '2020-06-01' };
  user.do(`report/calculatePrj${kind}TimeTotal`, { reportTime });
  const list = user.do(`report/getPrj${kind}ReportTimeList`, { reportTime });
  return (list as { ReportTime: ReportTime[] }).ReportTime;
}

/**
 * Records the same 9.5 hours, which are 570 minutes, both as an attendance and as a job.
 */
function work(day: string, isOver = true, projectId = prjId): void {
  const hours = { staffId, startDate: `${day} 09:00:00`, endDate: `${day} 18:30:00` };
  const paid = { workDay: 1, workHours: 8, overtime: 0.5, paidType: 1.5 };
  const stat = isOver ? Stat.ATTENDANCE_APPROVED : Stat.ATTENDANCE_PANDING;
  store.insert(attendances, { ...hours, ...paid, projectId, bizDate: day, stat });
  const jobStat = isOver ? Stat.COMMON_FINISH : Stat.COMMON_CREATE;
  store.insert(prjJobs, { ...hours, prjId: projectId, stat: jobStat });
}

const payBy = (salaryType: number) =>
  store.update(staffJobs, { userId: staffId }, { salaryType, salaryDay: 160, salaryHour: 20 });

beforeAll(() => {
  // Only 1 and 31 May lie in the span, as its end is exclusive: 2 × 570 = 1140 minutes. The two
  // calls below add work that must not count, one unfinished and one of another project.
  for (const day of ['2020-04-30', '2020-05-01', '2020-05-31', '2020-06-01']) work(day);
  work('2020-05-10', false);
  work('2020-05-11', true, other.prjId);
});

// Overtime is 2 × 0.5 × 1.5 = 1.5 paid hours either way. Hourly pay adds 2 × 8 hours, which makes
// 17.5, and counts no days.
it.each([
  [SalaryType.MONTH, { days: 2, hours: 1.5 }],
  [SalaryType.HOURS, { days: 0, hours: 17.5 }],
])('counts approved attendances as the salary type %i pays them', (salaryType, paid) => {
  payBy(salaryType);
  expect(times('Attendance')).toMatchObject([
    { frName: 'Priya Menon', mins: 1140, hourCost: 20, dayCost: 160, ...paid },
  ]);
});

it('counts the hours of closed jobs', () => {
  payBy(SalaryType.MONTH);
  expect(times('Job')).toMatchObject([{ frName: 'Priya Menon', hours: 19, hourCost: 20 }]);
});

it('keeps the project from other companies, and the pay from who may not read it', () => {
  expect(() => times('Job', chen)).toThrow('does not exist');
  expect(() => times('Job', priya)).toThrow('right');
  store.delete(funcs, { val: [FuncParam.SALARY_REPORT, ...PAY_READERS] });
  expect(times('Attendance')).toMatchObject([{ mins: 1140, hourCost: 0, dayCost: 0 }]);
});
