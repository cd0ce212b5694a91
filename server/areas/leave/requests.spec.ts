/*
 * Tests leave requests through the server's actions, with priya as the asker, mei as the approver
 * and arun as a colleague. Every test starts from a newly opened demo. The usual path is to enter
 * entitlements, ask for leave, look at the counted days and approve, and then to compare
 * entitlements, leave days and shifts. The shared period has six calendar days across the turn of
 * a year, so that one request can draw on two yearly entitlements.
 */
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Leve } from '@app/crm/entity/leve';
import { schedules } from '@server/areas/attendance/tables';
import { systemInfos } from '@server/areas/settings/tables';
import { users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { openDemo } from '@server/testing/demo';
import { leaveDays, leveRecords, leves } from './tables';

const [ANNUAL, UNPAID] = [1, 3];
const NO_RIGHT = 'You do not have the right';
/** From a Thursday to a Tuesday: four working days. */
const PERIOD = { startDate: '2040-12-27', endDate: '2041-01-01' };

let mei: DemoUser, priya: DemoUser, arun: DemoUser;

beforeEach(() => {
  [mei, priya, arun] = openDemo().users('mei', 'priya', 'arun');
});

/** Answers a function that tells the days used of the new entitlement. */
function entitle(year: number, days: number, type = ANNUAL): () => number {
  const period = { startDate: `${year}-01-01`, endDate: `${year}-12-31` };
  mei.do('leave/createLeveRecord', { leveRecord: { staffId: priya.user, type, days, ...period } });
  const { leveRecordId } = mei.latest(leveRecords);
  // Reads the record anew at each call, so that a test can ask before and after an approval.
  return () => mei.store.get(leveRecords, leveRecordId)!.daysUse;
}

function request(more: Partial<Leve> = {}): number {
  const leve = { staffId: priya.user, type: ANNUAL, ...PERIOD, ...more };
  return (priya.do('leave/createLeve', { leve }) as Leve).leveId!;
}

function counted(leveId: number) {
  const leave = mei.do('leave/getLeveWithLeveDaysById', { leveId }) as Leve;
  // In the order leave days, paid, unpaid, as in the expected triples below.
  return [leave.days, leave.paidDays, leave.notPaidDays];
}

function approve(leveId: number, days?: number, paidDays?: number, notPaidDays?: number) {
  // Figures that a test leaves out are undefined, and the approval then takes the counted ones.
  return mei.do('leave/approveLeve', { leve: { leveId, days, paidDays, notPaidDays } });
}

function plan(): void {
  mei.do('schedule/createStaffWorkSchedule', {
    schedule: PERIOD,
    userIdList: priya.user,
    systemInfoIdList: mei.store.first(systemInfos, { list: 'workSchedule' })!.systemInfoId,
  });
}

it('pays each working day from the entitlement of its own period, as far as that reaches', () => {
  const [thisYear, nextYear] = [entitle(2040, 1.5), entitle(2041, 14)];
  // Three working days lie in 2040, where 1.5 are covered, and one in 2041, which is covered
  // whole: 1.5 + 1 = 2.5 paid and 1.5 unpaid.
  const leveId = request();
  // A Monday in the same year, which competes for the same 1.5 days. As long as neither request is
  // approved, both are counted against the full entitlement.
  const later = request({ startDate: '2040-12-03', endDate: '2040-12-03' });
  expect([counted(leveId), counted(later)]).toEqual([
    [4, 2.5, 1.5],
    [1, 1, 0],
  ]);

  approve(leveId);
  expect([thisYear(), nextYear()]).toEqual([1.5, 1]);
  // The approved request keeps its figures. The open one is counted again and finds nothing left
  // for 2040, so its day turns unpaid.
  expect([counted(leveId), counted(later)]).toEqual([
    [4, 2.5, 1.5],
    [1, 0, 1],
  ]);
  expect(() => approve(leveId)).toThrow('This has been decided already');
  for (const action of ['updateLeve', 'deleteLeveListByStat']) {
    // One form serves both actions: the update reads `leve`, the deletion `leveIdList`.
    const change = () => priya.do(`leave/${action}`, { leve: { leveId }, leveIdList: leveId });
    expect(change).toThrow('This can no longer be changed');
  }
});

it('leaves those days unpaid that the entitlement of their own year does not cover', () => {
  entitle(2040, 1.5);
  entitle(2041, 14);
  const off = (...figures: [number?, number?, number?]) => {
    const leveId = request();
    approve(leveId, ...figures);
    // Must be read before the deletion, which removes these rows. Deleting the request then gives
    // the entitlement back, so that each call of `off` starts from the same state.
    const days = mei.store.find(leaveDays, { staffId: priya.user }, { ordering: 'bizDate' });
    mei.do('leave/deleteLeveListByStat', { leveIdList: leveId });
    // After the leave of the demo data; the last of them is a Tuesday.
    return days.slice(-6).flatMap(({ paid, unpaid }) => (paid + unpaid ? paid : []));
  };
  // The 1.5 days of 2040 pay Thursday and half of Friday. Monday stays unpaid, and Tuesday is paid
  // from 2041.
  expect(off()).toEqual([1, 0.5, 0, 1]);
  // Half a day more than is covered goes to the earliest day that isn't fully paid, here Friday.
  expect(off(4, 3, 1)).toEqual([1, 1, 0, 1]);
  // Half a day less is taken from the end, here from Tuesday.
  expect(off(4, 2, 2)).toEqual([1, 0.5, 0, 0.5]);
});

it('gives everything back when an approver deletes an approved request', () => {
  const [thisYear, nextYear] = [entitle(2040, 1.5), entitle(2041, 14)];
  plan();
  const leveId = request();
  approve(leveId);
  mei.do('leave/deleteLeveListByStat', { leveIdList: leveId });
  expect([thisYear(), nextYear()]).toEqual([0, 0]);
  const planned = mei.store.find(schedules, { staffId: priya.user }, { frDate: PERIOD.startDate });
  // A set with a single value shows that no shift has kept a leave status.
  expect(new Set(planned.map(({ stat }) => stat))).toEqual(new Set([Stat.SCHEDULE_APPROVED]));
  expect(mei.store.count(leaveDays, { staffId: priya.user, bizDate: PERIOD.startDate })).toBe(0);
  // The same period can be asked for again, and is paid as at first, so neither the overlap check
  // nor the entitlements remember the deleted request.
  expect(counted(request())).toEqual([4, 2.5, 1.5]);
});

it('uses up an entitlement to unpaid leave, without paying it', () => {
  const used = entitle(2040, 10, UNPAID);
  const leveId = request({ type: UNPAID, endDate: '2040-12-30' });
  // Only Thursday and Friday count, as the period now ends on a Sunday.
  expect(counted(leveId)).toEqual([2, 0, 2]);
  approve(leveId);
  expect(used()).toBe(2);
});

it.each(['before', 'after'])("takes the approver's days off schedules planned %s", (when) => {
  const used = entitle(2040, 1);
  if (when === 'before') plan();
  const leveId = request();
  // 1.5 + 1 is 2.5 and not 3.
  expect(() => approve(leveId, 3, 1.5, 1)).toThrow('must add up');
  // The period has only six calendar days.
  expect(() => approve(leveId, 7, 7, 0)).toThrow('does not have so many days');
  // 4 - 1 does add up to 3, so the negative figure has to be refused by itself.
  expect(() => approve(leveId, 3, 4, -1)).toThrow();
  approve(leveId, 3, 1.5, 1.5);
  if (when === 'after') plan();

  // The approver's 1.5 paid days are booked in full, although the entitlement has just 1.
  expect(used()).toBe(1.5);
  const planned = mei.store.find(schedules, { staffId: priya.user }, { frDate: PERIOD.startDate });
  // The three granted days fill the first three shifts: one paid, one half paid, one unpaid. The
  // fourth day counts as neither, yet its shift is freed too and shown as paid leave. The result
  // must be the same whether the shifts or the approval came first.
  expect(planned.map(({ stat }) => stat)).toEqual([
    Stat.SCHEDULE_PAID_LEAVE,
    Stat.SCHEDULE_HALF_PAID_LEAVE,
    Stat.SCHEDULE_NOT_PAID_LEAVE,
    Stat.SCHEDULE_PAID_LEAVE,
  ]);
});

it('lists the leave that shares a day with the period', () => {
  const leveId = request();
  const listed = (frDate: string, toDate: string) =>
    (priya.do('leave/getLeveList', { leve: { frDate, toDate } }) as { Leve: Leve[] }).Leve;
  expect(listed('2040-12-30', '2040-12-30')).toMatchObject([{ leveId }]);
  // An empty end leaves the period open, and the leave ended the day before it starts.
  expect(listed('2041-01-02', '')).toEqual([]);
  expect(listed('2040-12-20', '2040-12-26')).toEqual([]);
});

it('turns a shift that is planned later on any day of the period into leave', () => {
  approve(request());
  // A Saturday, which the request covers without counting it as a working day.
  const shift = { startDate: '2040-12-29 09:00:00', endDate: '2040-12-29 18:00:00' };
  mei.do('schedule/createSchedule', { schedule: { staffId: priya.user, ...shift } });
  const { scheduleId } = mei.latest(schedules);
  mei.do('schedule/enableScheduleList', { scheduleIdList: scheduleId });
  expect(mei.store.get(schedules, scheduleId)!.stat).toBe(Stat.SCHEDULE_PAID_LEAVE);
});

it('takes off as many days as the approver grants, beyond the working days too', () => {
  const leveId = request();
  approve(leveId, 5.5, 0, 5.5);
  const off = mei.store.find(leaveDays, { staffId: priya.user }, { frDate: PERIOD.startDate });
  // The period has four working days but six calendar days, so 5.5 fits: five whole days and a
  // half.
  expect(off.map(({ unpaid }) => unpaid)).toEqual([1, 1, 1, 1, 1, 0.5]);
});

it('frees the days of a rejected request, and asks anew when it is changed', () => {
  const used = entitle(2040, 14);
  const leveId = request();
  // A request for the last day alone, which overlaps the first request by that one day.
  const lastDay = { startDate: PERIOD.endDate };
  expect(() => request(lastDay)).toThrow('There is already a leave request');
  mei.do('leave/rejectLeve', { leve: { leveId, days: 4, paidDays: 4, notPaidDays: 0 } });
  expect(used()).toBe(0);

  request(lastDay);
  const update = (endDate: string) => priya.do('leave/updateLeve', { leve: { leveId, endDate } });
  // The rejected request lost its claim to the last day, so it can only come back with an earlier
  // end.
  expect(() => update(PERIOD.endDate)).toThrow('There is already a leave request');
  update('2040-12-28');
  expect(mei.store.get(leves, leveId)!.stat).toBe(Stat.COMMON_CREATE);
});

it.each([
  [{ staffId: 0 }, 'Please select a staff member'],
  [{ type: undefined }, 'Please select a type'],
  [{ type: 9 }, 'Please select a type'],
  [{ startDate: '' }, 'Please select the start date'],
  [{ endDate: '2040-12-26' }, 'before the start date'],
  [{ endDate: '2042-01-01' }, 'at most one year'],
])('refuses a request with %o', (fields, refusal) => {
  expect(() => request(fields)).toThrow(refusal);
});

it('keeps a request from a colleague with the same role, and its approval from its asker', () => {
  // With the same role arun has the same rights as priya, so only the ownership of the request can
  // keep him out.
  mei.store.update(users, arun.user, { roleId: mei.store.get(users, priya.user)!.roleId });
  const leveId = request();
  // Holds the fields for all of the actions below at once, so that none is refused for a missing
  // field.
  const form = {
    leveId,
    leveIdList: leveId,
    leve: { leveId, staffId: priya.user, type: ANNUAL, ...PERIOD },
    attachment: { owner: leveId, type: TypeParam.ATTACHMENT_T_LEAVE },
    audit: { custId: leveId, type: TypeParam.AUDITREL_T_LEAVE },
  };
  for (const action of [
    'leave/getLeveByAttr',
    'leave/getLeveWithLeveDaysById',
    'leave/createLeve',
    'leave/updateLeve',
    'leave/deleteLeveListByStat',
    'leave/approveLeve',
    'attachment/getAttachmentList',
    'audit/getTransAuditByAttr',
  ]) {
    // The second argument names the action in the message of a failed check.
    expect(() => arun.do(action, form), action).toThrow(NO_RIGHT);
  }
  for (const leve of [{}, { leveId }, { staffId: priya.user }]) {
    // The list leaves out what arun may not see instead of refusing, even if he asks for it by id
    // or by staff member.
    expect(arun.do('leave/getLeveList', { leve })).toEqual({ Leve: [] });
  }
  expect(() => priya.do('leave/approveLeve', form)).toThrow(NO_RIGHT);
});
