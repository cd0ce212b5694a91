/*
 * Checks entitlements to leave from both sides: as HR enters them, and as a request makes them
 * where none covers its days. Each test opens the demo anew and clears Arun's entitlements, so
 * those it finds are those it made. `grant` and `read` go through the actions, while `periods`
 * looks into the store itself. Entries are dated from today where being in force matters; requests
 * are for fixed days around 2040, so that the expected periods can be written out.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { today } from '@app/core/entity/today';
import { LeaveTypeSlot } from '@app/crm/entity/hr-slots';
import { Leve } from '@app/crm/entity/leve';
import { LeveRecord } from '@app/crm/entity/leve-record';
import { systemInfos } from '@server/areas/settings/tables';
import { staffJobs } from '@server/areas/staff/tables';
import { funcs } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { dayAfter } from '@server/store/days';
import { openDemo } from '@server/testing/demo';
import { leveRecords } from './tables';

const [ANNUAL, UNPAID, CHILDCARE] = [1, 3, 4];
const NO_RIGHT = 'You do not have the right';

let mei: DemoUser, arun: DemoUser, priya: DemoUser;

beforeEach(() => {
  [mei, arun, priya] = openDemo().users('mei', 'arun', 'priya');
  // Those that the demo granted would otherwise mix with the ones a test makes, and would keep a
  // request from making its own.
  mei.store.delete(leveRecords, { staffId: arun.user });
});

/** Grants Arun childcare leave for a period whose ends are counted in days from today. */
function grant(first: number, last: number, more = {}): number {
  const period = { startDate: dayAfter(today(), first), endDate: dayAfter(today(), last) };
  // `more` comes last, so that a test can replace any of these values, even by undefined.
  const leveRecord = { staffId: arun.user, type: CHILDCARE, days: 6, ...period, ...more };
  mei.do('leave/createLeveRecord', { leveRecord });
  return mei.latest(leveRecords).leveRecordId;
}

function read(caller: DemoUser, action: string, query = {}): LeveRecord[] {
  const leveRecord = { staffId: arun.user, ...query };
  return (caller.do(`leave/${action}`, { leveRecord }) as { LeveRecord: LeveRecord[] }).LeveRecord;
}

const ids = (rows: LeveRecord[]) => rows.map(({ leveRecordId }) => leveRecordId);
const summary = (caller = arun) => read(caller, 'getStaffCurrLeveRecordList');

it('sums up what is enabled and in force today, and lists what touches a period', () => {
  // Three periods that touch without sharing a day: up to yesterday, today alone, and from
  // tomorrow on.
  const [past, current, future] = [grant(-9, -1), grant(0, 0), grant(1, 9)];
  const disabled = grant(0, 0);
  mei.do('leave/disableLeveRecordList', { leveRecordIdList: disabled });
  expect(ids(summary())).toEqual([current]);

  mei.do('leave/deleteLeveRecordListByStat', { leveRecordIdList: disabled });
  const listed = (query: object) => ids(read(mei, 'getLeveRecordList', query));
  expect(listed({})).toEqual([future, current, past]);
  // A start of today drops only the past one, which ended yesterday. The next line's period ends
  // today and so drops the future one, but keeps the past one, whose last five days lie in it.
  expect(listed({ frDate: today() })).toEqual([future, current]);
  expect(listed({ frDate: dayAfter(today(), -5), toDate: today() })).toEqual([current, past]);
});

it("keeps one's entitlements from colleagues", () => {
  const leveRecordId = grant(0, 0);
  expect(() => summary(priya)).toThrow(NO_RIGHT);
  expect(() => read(priya, 'getLeveRecordList')).toThrow(NO_RIGHT);
  expect(() => priya.do('leave/getLeveRecordById', { leveRecordId })).toThrow(NO_RIGHT);
});

it('has an entitlement wait when somebody who may not enable it makes or changes it', () => {
  const leveRecordId = grant(0, 0);
  // Takes the right to enable away from Mei in the middle of the test. What she granted before
  // stays in force, and what she grants from here on waits.
  mei.store.delete(funcs, { val: FuncParam.LEAVERECORDAUDIT });
  grant(0, 0);
  expect(ids(summary())).toEqual([leveRecordId]);
  // A change puts even the enabled entry back to waiting, so nothing is left to sum up.
  mei.do('leave/updateLeveRecord', { leveRecord: { leveRecordId, days: 60 } });
  expect(summary()).toEqual([]);
});

it('keeps an entitlement whose type was deleted, but grants no new one', () => {
  const leveRecordId = grant(0, 0);
  mei.store.delete(systemInfos, { list: 'leaveType', val1: String(CHILDCARE) });
  // The type is sent again but equals the stored one, so it is not looked up among the company's
  // types. A new entry has no stored type to match and is refused below.
  mei.do('leave/updateLeveRecord', { leveRecord: { leveRecordId, type: CHILDCARE, daysUse: 0.5 } });
  expect(summary()).toMatchObject([{ typeName: 'Childcare Leave', days: 6, daysUse: 0.5 }]);
  expect(() => grant(0, 0)).toThrow('Please select a type');
});

it.each([
  [{ staffId: 0 }, 'Please select a staff member'],
  [{ days: undefined }, 'Please enter the days'],
  [{ endDate: '' }, 'Please select the start date and the end date'],
  [{ endDate: '2000-01-01' }, 'The end date is before the start date'],
])('refuses %o', (fault, sentence) => {
  expect(() => grant(0, 0, fault)).toThrow(sentence);
});

/** Asks for Arun's leave, and answers the request's id. */
function request(startDate: string, endDate = startDate, type = ANNUAL): number {
  const leve = { staffId: arun.user, type, startDate, endDate };
  return (arun.do('leave/createLeve', { leve }) as Leve).leveId!;
}

/** The periods of Arun's entitlements, in the order in which they were made. */
const periods = () =>
  mei.store
    .find(leveRecords, { staffId: arun.user })
    .map(({ startDate, endDate }) => `${startDate} ${endDate}`);

// Each row has the first day of employment, the requests in order, and the periods they leave
// behind. In "the time between two others", February 2041 is over a year after 2039-12-10, so it
// gets the calendar year 2041. March 2040 gets the year from the first day of employment, up to
// 2040-12-09. 2040-12-28 then starts on 2040-12-10, and is cut off on 2040-12-31 because the next
// period begins the day after.
it.each([
  ['its year', '', ['2040-03-05', '2040-08-06'], ['2040-01-01 2040-12-31']],
  [
    'both its years',
    '',
    ['2040-12-27 2041-01-04'],
    ['2040-01-01 2040-12-31', '2041-01-01 2041-12-31'],
  ],
  [
    'a year from the first day of employment',
    '2040-12-10',
    ['2040-12-03 2040-12-14', '2041-12-09', '2041-12-10'],
    ['2040-12-10 2041-12-09', '2041-12-10 2042-12-09'],
  ],
  [
    'the same year, if January is asked for before December',
    '2040-12-10',
    ['2041-01-07', '2040-12-28'],
    ['2040-12-10 2041-12-09'],
  ],
  [
    'the time between two others',
    '2039-12-10',
    ['2041-02-04', '2040-03-05', '2040-12-28'],
    ['2041-01-01 2041-12-31', '2039-12-10 2040-12-09', '2040-12-10 2040-12-31'],
  ],
  ['nothing before the employment', '2040-12-10', ['2040-12-03'], []],
])('entitles to the leave that a request asks for in %s', (_, joinDate, requests, expected) => {
  mei.store.update(staffJobs, { userId: arun.user }, { joinDate });
  // A single date leaves the second argument undefined, and the request then lasts one day.
  for (const days of requests) request(...(days.split(' ') as [string]));
  expect(periods()).toEqual(expected);
});

it('entitles to each type by its days and valid months, once', () => {
  const childcare = { list: 'leaveType', [LeaveTypeSlot.kind]: String(CHILDCARE) } as const;
  mei.store.update(systemInfos, childcare, { [LeaveTypeSlot.validMonths]: '6' });
  // Six months from 2040-01-01 end before August, so the period begins with the month of the
  // request: 2040-08-01 to 2041-01-31.
  const leveId = request('2040-08-06', '2040-08-08', CHILDCARE);
  request('2040-08-09', undefined, UNPAID);
  // Rejecting the request leaves its entitlement in place, so the next childcare request finds it
  // and makes no second one.
  mei.do('leave/rejectLeve', { leve: { leveId } });
  request('2040-08-10', undefined, CHILDCARE);
  request('2040-08-13');
  const granted = mei.store.find(leveRecords, { staffId: arun.user });
  expect(granted).toMatchObject([
    { type: CHILDCARE, days: 6, daysUse: 0, startDate: '2040-08-01', endDate: '2041-01-31' },
    { type: ANNUAL, days: 14 },
  ]);

  const leveRecordIdList = granted[1].leveRecordId;
  // A disabled entitlement still keeps a request from making another, yet covers nothing. The one
  // day asked for below is therefore unpaid.
  mei.do('leave/disableLeveRecordList', { leveRecordIdList });
  const unpaid = { leveId: request('2040-08-14') };
  expect(mei.do('leave/getLeveWithLeveDaysById', unpaid)).toMatchObject({ days: 1, paidDays: 0 });
});

it('makes a deleted entitlement again without the days that were taken', () => {
  const leveId = request('2040-08-06', '2040-08-07');
  mei.do('leave/approveLeve', { leve: { leveId } });
  const leveRecordIdList = mei.latest(leveRecords).leveRecordId;
  mei.do('leave/disableLeveRecordList', { leveRecordIdList });
  mei.do('leave/deleteLeveRecordListByStat', { leveRecordIdList });
  // The new entitlement covers the two approved days as well, and counts them as used from the
  // start.
  request('2040-08-08');
  const daysTaken = () => mei.latest(leveRecords).daysUse;
  expect(daysTaken()).toBe(2);
  // Those two days were noted against the new entitlement when it was made, so deleting their
  // request gives them back to it.
  mei.do('leave/deleteLeveListByStat', { leveIdList: leveId });
  expect(daysTaken()).toBe(0);
});

it('refuses another entitlement beside one that a request has made, until HR changes that', () => {
  request('2040-08-06');
  // Starting on 2040-12-31 shares one day with the entitlement that the request made; starting on
  // 2041-01-01 shares none.
  const add = (startDate: string) =>
    grant(0, 0, { type: ANNUAL, startDate, endDate: '2041-03-31' });
  expect(() => add('2040-12-31')).toThrow('Please change that entry');
  add('2041-01-01');
  const { leveRecordId } = mei.store.first(leveRecords, { staffId: arun.user })!;
  // HR's change cuts the entry's tie to the request, after which the same overlap is accepted.
  mei.do('leave/updateLeveRecord', { leveRecord: { leveRecordId, days: 18 } });
  add('2040-12-31');
});
