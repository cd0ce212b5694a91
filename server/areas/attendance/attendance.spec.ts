/*
 * Tests attendances, schedules and jobs by running the actions as different demo users and then
 * reading the store directly. The helpers plan, attend and startJob each run an action and return
 * the newest row or its id, so a test can go on with it. Except for one test with its own demo,
 * the tests share a single store, and newDay keeps them apart by giving out days that hold no
 * records yet.
 */
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { writePayroll } from '@server/areas/payroll/demo';
import { payItms } from '@server/areas/payments/tables';
import { systemInfos } from '@server/areas/settings/tables';
import { FileAnswer } from '@server/channel/action';
import { files, users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { audits } from '@server/documents/tables';
import { dayAfter } from '@server/store/days';
import { openDemo } from '@server/testing/demo';
import { PHOTO } from '@server/testing/uploads';
import { attendances, jobPhotos, JobRow, prjJobs, schedules } from './tables';

const NO_RIGHT = 'You do not have the right';
const LOCKED = 'This can no longer be changed';

const [mei, wei, priya, colleague] = openDemo().users('mei', 'wei', 'priya', 'arun');
const { store } = mei;
const staffId = priya.user;
// The colleague gets the same role as priya, so what is refused to the colleague but allowed to
// priya depends on whose record it is, not on the role.
store.update(users, colleague.user, { roleId: store.get(users, staffId)!.roleId, roleList: '' });

/**
 * The demo plans its own schedules around today, so days from 2040 on start out empty. After
 * startJob this is also the day of that job, which the test on closing jobs relies on.
 */
let lastDay = '2040-01-01';
/** A day that no other test uses. */
const newDay = () => (lastDay = dayAfter(lastDay, 1));
const hours = (day: string, start: string, end: string) => ({
  startDate: `${day} ${start}:00`,
  endDate: `${day} ${end}:00`,
});

/** An approved schedule. The starter's office hours are 09:00 to 18:00, with an hour's break. */
function plan(day: string, start = '09:00', end = '18:00'): number {
  // A new schedule still waits for approval and doesn't count in the figures as one in force, so
  // it is enabled right after it is made.
  wei.do('schedule/createSchedule', { schedule: { staffId, ...hours(day, start, end) } });
  // The highest id is taken to be the schedule just made, so nothing may create another one in
  // between.
  const { scheduleId } = store.first(schedules, {}, 'scheduleId DESC')!;
  wei.do('schedule/enableScheduleList', { scheduleIdList: scheduleId });
  return scheduleId;
}

/**
 * The given fields come last and replace the usual 09:00 to 18:00, or even the staff member.
 */
function attend(day: string, fields = {}, user = priya): number {
  const attendance = { staffId, ...hours(day, '09:00', '18:00'), ...fields };
  user.do('attendance/createAttendanceWithPayItm', { attendance });
  return store.first(attendances, {}, 'attendanceId DESC')!.attendanceId;
}

/**
 * Returns the row as it is stored after the update, so a test sees what was really kept of the
 * posted fields.
 */
function change(attendanceId: number, fields: object) {
  priya.do('attendance/updateAttendanceWithPayItm', { attendance: { attendanceId, ...fields } });
  return store.get(attendances, attendanceId)!;
}

/**
 * Works the figures out anew from the schedules as they are now; the stored ones may be older.
 */
const figures = (attendanceId: number) =>
  mei.do('attendance/getAutoCalculateAttendance', { attendanceId });

/**
 * The parameters after the question mark of the address become the form of the action, so the
 * photo is asked for under the rights of the given user.
 */
function fetchPhoto(user: DemoUser, address: string) {
  return user.do('file/image', Object.fromEntries(new URLSearchParams(address.split('?')[1])));
}

/**
 * Uses up a new day on each call, even when the job is refused.
 */
function startJob(fields = {}): JobRow {
  const day = newDay();
  const job = { staffId, title: 'Paint', dueDate: `${day} 18:00:00`, startDate: `${day} 09:00:00` };
  priya.do('prj/startPrjJob', { prjJob: { prjJobId: 0, ...job, ...fields } });
  return store.first(prjJobs, {}, 'prjJobId DESC')!;
}

describe('the figures of a day', () => {
  // The day is planned from 09:00 to 18:00 with the break in the middle, so work counts from 09:00
  // to 13:00 and from 14:00 to 18:00. Coming at 09:30 leaves 210 + 240 = 450 of 480 minutes: 7.5
  // hours, and 7.5 / 8 rounds to 0.94 of a day. Coming at 09:10 is within the allowance and counts
  // as 09:00, while leaving at 20:30 adds 2.5 hours of overtime. Whoever comes at 19:00 has missed
  // the whole shift and gets overtime alone.
  it.each([
    ['08:00', '18:00', 1, 8, 0, Stat.ATTENDANCE_ON_DUTY],
    ['09:10', '20:30', 1, 8, 2.5, Stat.ATTENDANCE_ON_DUTY],
    ['09:30', '18:00', 0.94, 7.5, 0, Stat.ATTENDANCE_LATER],
    ['09:00', '13:30', 0.5, 4, 0, Stat.ATTENDANCE_EARLY_LEAVE],
    ['11:00', '16:00', 0.5, 4, 0, Stat.ATTENDANCE_LATER_EARLY_LEAVE],
    ['19:00', '21:00', 0, 0, 2, Stat.ATTENDANCE_LATER],
  ])(
    'from %s to %s in office hours',
    (start, end, workDay, workHours, overtime, statAttendance) => {
      const day = newDay();
      plan(day);
      const expected = { workDay, workHours, overtime, statAttendance, paidType: 1.5 };
      expect(figures(attend(day, hours(day, start, end)))).toMatchObject(expected);
    },
  );

  it('follow all approved schedules of the day, also those made afterwards', () => {
    const day = newDay();
    const id = attend(day, hours(day, '10:00', '16:00'));
    // With no schedule the whole span counts against a usual day of 8 hours: 6 / 8 = 0.75, without
    // overtime.
    expect(figures(id)).toMatchObject({ workDay: 0.75, workHours: 6, overtime: 0, paidType: 1 });
    plan(day, '10:00', '12:00');
    const scheduleIdList = plan(day, '14:00', '15:00');
    // Both shifts are covered, 2 + 1 = 3 hours, and overtime runs from the end of the last one:
    // 15:00 to 16:00.
    expect(figures(id)).toMatchObject({ workDay: 1, workHours: 3, overtime: 1 });
    wei.do('schedule/disableScheduleList', { scheduleIdList });
    // With the second shift rejected, the last one ends at 12:00, so the four hours until 16:00
    // become overtime.
    expect(figures(id)).toMatchObject({ workDay: 1, workHours: 2, overtime: 4 });
  });

  it('outlast the work schedule by which the day was planned', () => {
    // A demo of its own, because the work schedule deleted below would otherwise be gone for the
    // other tests too.
    const [boss] = openDemo().users('mei');
    const { systemInfoId } = boss.store.first(systemInfos, { list: 'workSchedule' })!;
    const day = '2040-03-02';
    boss.do('schedule/createStaffWorkSchedule', {
      schedule: { startDate: day, endDate: day },
      userIdList: staffId,
      systemInfoIdList: systemInfoId,
    });
    boss.do('system/deleteSystemInfoList', { systemInfoIdList: systemInfoId });
    const { scheduleId, ref } = boss.store.first(schedules, { bizDate: day })!;
    boss.do('attendance/createOrUpdateAttendanceBySchedule', { schedule: { scheduleId } });
    expect(ref).toMatch(/^WS-\d{6}$/);
    // The hours come from the schedule, whose own copy of them is enough once the setting is
    // deleted.
    expect(boss.store.find(attendances, { bizDate: day })).toMatchObject([
      { staffId, workHours: 8, paidType: 1.5, stat: Stat.ATTENDANCE_PANDING },
    ]);
  });
});

it('takes an attendance through a rejection to an approval with adjusted figures', () => {
  const day = newDay();
  const scheduleId = plan(day);
  const attendanceId = attend(day);
  const attendance = { attendanceId };
  // Being able to enter an attendance doesn't include approving it.
  expect(() => priya.do('attendance/approveAttendance', { attendance })).toThrow();
  mei.do('attendance/rejectAttendance', { attendance });
  expect(store.get(attendances, attendanceId)!.stat).toBe(Stat.ATTENDANCE_REJECTED);
  // Saving a rejected attendance submits it again, so it goes back to waiting for a decision.
  expect(change(attendanceId, hours(day, '09:00', '20:00')).stat).toBe(Stat.ATTENDANCE_PANDING);

  const open = { type: TypeParam.AUDITREL_T_ATTENDANCE, custId: attendanceId, stat: 10 };
  const { auditId } = store.first(audits, open)!;
  // The open audit is handed to wei, who decides from here on in place of mei.
  mei.do('staff/assignAudit', { audit: { auditId, auditor: wei.user } });
  const approve = (overtime: number) =>
    wei.do('attendance/approveAttendance', { attendance: { attendanceId, overtime } });
  // Without the status the search finds the earlier audit, the one that ended in the rejection.
  // Naming it stands for a decision made on a page that was opened before the change.
  const { auditId: former } = store.first(audits, { ...open, stat: undefined })!;
  const unseen = { attendance, audit: { auditId: former } };
  expect(() => wei.do('attendance/approveAttendance', unseen)).toThrow('in the meantime');
  // The 8 work hours and 17 hours of overtime would make 25.
  expect(() => approve(17)).toThrow('no more than 24 hours');
  expect(() => approve(-1)).toThrow('negative');
  // The schedule ends at 18:00 and the attendance at 20:00, so 2 hours would be worked out. The
  // posted 1.5 replaces them, while workHours isn't posted and stays at the calculated 8.
  approve(1.5);
  expect(store.get(attendances, attendanceId)).toMatchObject({
    stat: Stat.ATTENDANCE_APPROVED,
    workHours: 8,
    overtime: 1.5,
  });
  expect(store.get(schedules, scheduleId)!.stat).toBe(Stat.SCHEDULE_DONE);

  expect(() => change(attendanceId, { rmk: 'More' })).toThrow(LOCKED);
  // A schedule that is done still counts as in force, so the refusal comes from the approved
  // attendance and not from the schedule.
  const attendBySchedule = () =>
    mei.do('attendance/createOrUpdateAttendanceBySchedule', { schedule: { scheduleId } });
  expect(attendBySchedule).toThrow(LOCKED);
});

it('approves nobody who is still at work, unless the hours are typed, and enters such a day anew', () => {
  const day = newDay();
  const scheduleId = plan(day);
  // Returns the approved hours together with the status of the schedule, since an approval has to
  // move both.
  const approve = (attendanceId: number, figures = {}) => {
    mei.do('attendance/approveAttendance', { attendance: { attendanceId, ...figures } });
    return [
      store.get(attendances, attendanceId)!.workHours,
      store.get(schedules, scheduleId)!.stat,
    ];
  };
  const remove = (user: DemoUser, attendanceIdList: number) =>
    user.do('attendance/deleteAttendanceListByStat', { attendanceIdList });
  // A few minutes late are forgiven, but aren't worked.
  const atWork = attend(day, hours(day, '09:05', '09:05'));
  // Equal times mean that no end is known yet, and all calculated hours are 0.
  expect(() => approve(atWork)).toThrow('The end time is missing');
  expect(approve(atWork, { workDay: 1, workHours: 8 })).toEqual([8, Stat.SCHEDULE_DONE]);
  remove(mei, atWork);
  // Deleting the approved attendance takes the schedule back from done to approved, which lets the
  // same day be entered and approved once more.
  expect(store.get(schedules, scheduleId)!.stat).toBe(Stat.SCHEDULE_APPROVED);
  const attendanceId = attend(day);
  expect(approve(attendanceId)).toEqual([8, Stat.SCHEDULE_DONE]);

  const payroll = { payrollId: writePayroll(mei, { staffId, bizDate: day }) };
  wei.do('payroll/approvePayroll', { payroll });
  // Once an approved payroll uses the attendance, not even mei, who could delete the approved one
  // above, can remove it.
  for (const user of [priya, mei]) expect(() => remove(user, attendanceId)).toThrow(LOCKED);
  expect(mei.do('attendance/getAttendanceList', { attendance: { attendanceId } })).toMatchObject({
    Attendance: [{ usedBy: payroll.payrollId }],
  });
});

it('finds an attendance by its id alone, or by staff member and day', () => {
  const day = newDay();
  const attendanceId = attend(day);
  const find = (attendance: object) => priya.do('attendance/getAttendanceByAttr', { attendance });
  const found = { attendanceId, staffName: 'Priya Menon' };
  // The staff member and the date don't fit the attendance here, and must not get in the way of
  // its id.
  expect(find({ attendanceId, staffId: 0, bizDate: today() })).toMatchObject(found);
  // An id of 0 counts as none, so the staff member and the day decide.
  expect(find({ attendanceId: 0, staffId, bizDate: day })).toMatchObject(found);
  expect(() => attend(day)).toThrow('already an attendance');

  priya.do('attendance/deleteAttendanceListByStat', { attendanceIdList: attendanceId });
  expect(() => find({ staffId, bizDate: day })).toThrow('was not found');
  // A deleted attendance no longer occupies its day, and the new one is a record of its own.
  expect(attend(day)).not.toBe(attendanceId);
});

// The times are checked before the attendance is created, the pay items only after it, as they
// need its id. From 22:00 to 06:00 fails on the order of the times, because both are on the same
// date; with the next day's date it fails on the day instead.
it.each([
  [{ staffId: 0 }, 'Please select a staff member'],
  [{ endDate: '' }, 'Please enter the date and both times'],
  [hours('2041-01-01', '22:00', '06:00'), 'must be after the start time'],
  [{ endDate: '2041-01-02 06:00:00' }, 'on the same day'],
  [{ payItmIdList: store.first(payItms, { name: 'Rent' })!.payItmId }, 'does not exist'],
])('refuses an attendance with %o', (fields, sentence) => {
  expect(() => attend('2041-01-01', fields)).toThrow(sentence);
});

it('keeps the place of the start, and only the photos that are in use or wait to be saved', () => {
  const id = attend(newDay(), { startLoc: '1|2', endLoc: '1|2' });
  const upload = (user = priya) => user.do('file/uploadAttendancePhoto', {}, PHOTO) as string;
  // The start already has a place and keeps it, whereas the end takes the newer one.
  const { startFileUrl } = change(id, { startLoc: '3|4', endLoc: '3|4', startFileUrl: upload() });
  const kept = { startFileUrl, startLoc: '1|2', endLoc: '3|4' };
  // Empty places erase nothing, and sending the stored address back leaves the photo as it is.
  expect(change(id, { startLoc: '', endLoc: '', startFileUrl })).toMatchObject(kept);
  expect(fetchPhoto(wei, startFileUrl)).toBeInstanceOf(FileAnswer);

  // An upload can be attached only by the user who made it.
  expect(() => change(id, { endFileUrl: upload(colleague) })).toThrow('was not found');
  // Counted after the refused upload, so only the replacement below matters: one file comes and
  // the former one goes.
  const count = store.count(files);
  change(id, { startFileUrl: upload() });
  expect(store.count(files)).toBe(count);
  // This upload is never named in a form, and must outlast the saving of another one.
  const waiting = upload();
  change(id, { startFileUrl: upload() });
  // Another form of the same user may be about to save it.
  expect(fetchPhoto(priya, waiting)).toBeInstanceOf(FileAnswer);
});

it('gives the hours of a rejected schedule to a new one', () => {
  const day = newDay();
  const scheduleIdList = plan(day);
  wei.do('schedule/disableScheduleList', { scheduleIdList });
  plan(day, '10:00', '19:00');
  const approveAgain = () => wei.do('schedule/enableScheduleList', { scheduleIdList });
  // The rejected schedule ran from 09:00 to 18:00 and the new one runs from 10:00 to 19:00.
  // Rejecting freed the hours, so approving again has to check them afresh.
  expect(approveAgain).toThrow('There is already a schedule for these hours');
});

it('lets a schedule be changed only while it is not approved, and never overlap another', () => {
  const day = newDay();
  const scheduleId = plan(day);
  const move = () =>
    wei.do('schedule/updateSchedule', {
      schedule: { scheduleId, ...hours(day, '10:00', '14:00') },
    });
  // One shared hour, 17:00 to 18:00, is enough to be refused.
  expect(() => plan(day, '17:00', '19:00')).toThrow('already a schedule');
  // A schedule needs a length, unlike an attendance, which may have the same time twice while
  // somebody is at work.
  expect(() => plan(day, '19:00', '19:00')).toThrow('must be after the start time');
  expect(move).toThrow(LOCKED);
  expect(() => priya.do('schedule/disableScheduleList', { scheduleIdList: scheduleId })).toThrow(
    NO_RIGHT,
  );
  // Rejecting is the way back to a schedule that can be changed; the change then makes it wait for
  // approval again.
  wei.do('schedule/disableScheduleList', { scheduleIdList: scheduleId });
  move();
  // The figures follow the new hours: 10:00 to 14:00 gives 4 work hours and no break.
  expect(store.get(schedules, scheduleId)).toMatchObject({
    stat: Stat.SCHEDULE_PANDING,
    workHours: 4,
    breakHours: 0,
  });
  // The hours of a schedule are taken over only while it is in force, and after the change it is
  // waiting again.
  expect(() =>
    priya.do('attendance/createOrUpdateAttendanceBySchedule', { schedule: { scheduleId } }),
  ).toThrow('not approved');
});

it('starts and closes a job, which then stays as it is', () => {
  // A title of nothing but spaces counts as missing.
  expect(() => startJob({ title: ' ' })).toThrow('Please enter the title');
  expect(() => startJob({ dueDate: '' })).toThrow('Please enter the due date');
  const { prjJobId, stat } = startJob({ startAddr: '1|2', rmk: 'Two coats' });
  expect(stat).toBe(Stat.COMMON_CREATE);
  // Posts a second start place as well, which must not replace the one taken at the start.
  const close = (endDate: string) =>
    priya.do('prj/closePrjJob', {
      prjJob: { prjJobId, endDate, startAddr: '3|4', endAddr: '3|4' },
    });
  expect(() => close('')).toThrow('Please enter the end date');
  // The job began at 09:00 on this day.
  expect(() => close(`${lastDay} 08:00:00`)).toThrow('must be after the start time');
  close(`${lastDay} 12:00:00`);
  expect(store.get(prjJobs, prjJobId)).toMatchObject({
    stat: Stat.COMMON_FINISH,
    startAddr: '1|2',
    endAddr: '3|4',
    rmk: 'Two coats',
  });
  // Closing is final: neither a later end, a further photo nor a deletion gets through, even for
  // the one who did the job.
  expect(() => close(`${lastDay} 17:00:00`)).toThrow(LOCKED);
  expect(() => priya.do('file/uploadPrjJobImgForClose', { prjJobId }, PHOTO)).toThrow(LOCKED);
  expect(() => priya.do('prj/deletePrjJobListByStat', { prjJobIdList: prjJobId })).toThrow(LOCKED);
});

// The right to do jobs stops short of the records that jobs refer to.
it('lets staff who do jobs change neither projects nor their categories', () => {
  expect(() => priya.do('prj/createPrj', { prj: { name: 'Mine' } })).toThrow(NO_RIGHT);
  const category = { catgyData: { name: 'Mine' } };
  expect(() => priya.do('prod/createCatgyData', category)).toThrow(NO_RIGHT);
});

it('shows a colleague nothing of it all, by any action', () => {
  const day = newDay();
  const scheduleId = plan(day);
  const attendanceId = attend(day);
  const photo = priya.do('file/uploadAttendancePhoto', {}, PHOTO) as string;
  // Saving ties the upload to the attendance. The address from before and the one from after are
  // both tried below.
  const { startFileUrl } = change(attendanceId, { startFileUrl: photo });
  const { prjJobId } = startJob();
  priya.do('file/uploadPrjJobImgForStart', { prjJobId }, PHOTO);
  const { prjImgId, imgUrl } = store.first(jobPhotos, { owner: prjJobId })!;

  // Each of these must fail on the right to the record. The second entry asks for a day without an
  // attendance: the refusal comes before the search, so it doesn't tell whether there is one.
  for (const [path, form] of [
    ['attendance/getAttendanceByAttr', { attendance: { attendanceId } }],
    ['attendance/getAttendanceByAttr', { attendance: { staffId, bizDate: newDay() } }],
    ['attendance/getAutoCalculateAttendance', { attendanceId }],
    [
      'attendance/createAttendanceWithPayItm',
      { attendance: { staffId, ...hours(day, '09:00', '10:00') } },
    ],
    [
      'attendance/updateAttendanceWithPayItm',
      { attendance: { attendanceId, staffId: colleague.user } },
    ],
    ['attendance/deleteAttendanceListByStat', { attendanceIdList: attendanceId }],
    ['attendance/createOrUpdateAttendanceBySchedule', { schedule: { scheduleId } }],
    ['payroll/getPayItmRelList', { payItmRel: { relId: attendanceId } }],
    ['schedule/getScheduleById', { scheduleId }],
    ['prj/getPrjJobByAttr', { prjJob: { prjJobId } }],
    ['prj/closePrjJob', { prjJob: { prjJobId } }],
    ['prj/getPrjJobStartImgList', { prjJobId }],
    ['prj/deletePrjJobImgList', { prjImgIdList: prjImgId }],
  ] as const) {
    // The path is passed as the message, so a failure names the action that let the colleague
    // through.
    expect(() => colleague.do(path, form), path).toThrow(NO_RIGHT);
  }
  for (const address of [photo, startFileUrl, imgUrl]) {
    expect(() => fetchPhoto(colleague, address)).toThrow(/right|not found/);
  }
  // Lists don't refuse the colleague but leave the rows out, even when the query names the staff
  // member or the id. The other two users show that the rows are really there to be found.
  for (const [path, alias, id] of [
    ['attendance/getAttendanceList', 'attendance', { attendanceId }],
    ['schedule/getScheduleList', 'schedule', { scheduleId }],
    ['prj/getPrjJobList', 'prjJob', { prjJobId }],
  ] as const) {
    for (const query of [{}, { staffId }, id]) {
      const list = (user: DemoUser) => JSON.stringify(user.do(path, { [alias]: query }));
      expect(list(colleague)).not.toContain('Priya');
      expect(list(priya)).toContain('Priya');
      expect(list(wei)).toContain('Priya');
    }
  }
});
