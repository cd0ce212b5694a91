/*
 * Runs the attendance screens against a test server and checks both what they post and what its
 * store holds afterwards. attend() records a day as Priya, and the tests then open a screen on it
 * as her or as Mei, the approver. The store and the meal allowance are shared by the tests, so
 * each test uses days of its own and undoes what it changes in the pay item. Faults are switched
 * on by breakServer() and last until the function it returns is called.
 */
import { TestBed } from '@angular/core/testing';
import { PhotoLibrary } from '@screens/shared/photo/photo-library';
import { Position } from '@app/core/device/position';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { attendancePayItms, attendances } from '@server/areas/attendance/tables';
import { payItms } from '@server/areas/payments/tables';
import { audits } from '@server/documents/tables';
import { breakServer, tryAgain } from '@testing/faults';
import { demoUsers, open } from '@testing/open';
import { AttendanceAudit } from './attendance-audit';
import { AttendanceCreate } from './attendance-create';
import { AttendanceDetail } from './attendance-detail';
import { AttendanceMgt } from './attendance-mgt';

const [priya] = demoUsers('priya');
const { store, user: staffId } = priya;
const meal = store.first(payItms, { name: 'Meal allowance' })!.payItmId;
/**
 * Set on the prototype, so that it also covers instances that the screens create for themselves.
 */
const position = vi.spyOn(Position.prototype, 'current');

/**
 * Goes through the server's own action instead of writing to the store, so the pay item and the
 * approval step come with the day. The id is looked up by the day, so a day must not be used
 * twice.
 */
function attend(day: string): number {
  const hours = { startDate: `${day} 09:00:00`, endDate: `${day} 13:00:00` };
  priya.do('attendance/createAttendanceWithPayItm', {
    attendance: { staffId, ...hours, startLoc: '1|2', endLoc: '1|2', payItmIdList: meal },
  });
  return store.first(attendances, { bizDate: day })!.attendanceId;
}

it("records the user's own day, with its pay items and the place", async () => {
  const here = { latitude: 1.5, longitude: 103 };
  // Found only after the form has been sent.
  position.mockReturnValue(new Promise((resolve) => setTimeout(resolve, 500, here)));
  const { screen, text, posted, navigation } = await open(AttendanceCreate, { as: 'priya' });
  // A day that isn't stored yet offers no photos.
  expect(text()).not.toContain('Upload');
  Object.assign(screen.record!, { bizDate: '2040-03-01', startDate: '08:30', endDate: '17:00' });
  screen.record!.ticks[meal] = true;
  await screen.saveAndClose();
  const [form] = posted('attendance/createAttendanceWithPayItm');
  // The form holds the day and the times apart, and they are posted joined: "2040-03-01" and
  // "08:30" give "2040-03-01 08:30:00". The place becomes latitude and longitude with a bar
  // between them, although it was found 500 ms late.
  expect(form).toMatchObject({
    'attendance.staffId': String(staffId),
    'attendance.startDate': '2040-03-01 08:30:00',
    'attendance.endDate': '2040-03-01 17:00:00',
    'attendance.payItmIdList': `${meal},`,
    'attendance.startLoc': '1.5|103',
  });
  // The array makes this one key with a dot in it. As a plain string it would be read as a path to
  // a nested property.
  expect(form).not.toHaveProperty(['attendance.projectId']);
  expect(navigation.close).toHaveBeenCalled();
});

it.each([
  ['3|4', { latitude: 3, longitude: 4 }],
  ['1|2', undefined],
])('keeps the start and the ticks when it is edited, and ends at %s', async (endLoc, place) => {
  position.mockResolvedValue(place);
  // The first character of the place makes the days differ: "3|4" gives 2040-03-13 and "1|2" gives
  // 2040-03-11.
  const params = { attendanceId: attend(`2040-03-1${endLoc[0]}`) };
  const { screen, posted } = await open(AttendanceCreate, { as: 'priya', params });
  await screen.saveAndClose();
  expect(posted('attendance/updateAttendanceWithPayItm')[0]).toMatchObject({
    'attendance.startLoc': '1|2',
    'attendance.endLoc': endLoc,
    'attendance.payItmIdList': `${meal},`,
  });
});

it('keeps a ticked pay item that has been disabled since', async () => {
  const params = { attendanceId: attend('2040-03-20') };
  store.update(payItms, meal, { stat: StatusParam.COMMON_UNACTIVE });
  // Runs even if an expectation fails, as other tests tick the same pay item.
  onTestFinished(() => void store.update(payItms, meal, { stat: StatusParam.COMMON_ACTIVE }));
  const { screen, text } = await open(AttendanceCreate, { as: 'priya', params });
  expect(text()).toContain('Meal allowance');
  await screen.saveAndClose();
  const relId = params.attendanceId;
  // The relation's relId is the id of the attendance. Exactly one row must be left, so the save
  // has neither dropped the item nor doubled it.
  expect(store.find(attendancePayItms, { relId })).toMatchObject([{ payItmId: meal }]);
});

it('takes refused pay items for none, and sends no place that it does not know', async () => {
  position.mockResolvedValue(undefined);
  const attendanceId = attend('2040-03-02');
  store.update(attendances, attendanceId, { startLoc: '', endLoc: '' });
  // Both lists are refused, the offered items and the ticked ones, so the form opens with nothing
  // to tick.
  const repair = await breakServer('refusing', /getPayItmRelList|getCustPayItmList/);
  const { screen, posted } = await open(AttendanceCreate, {
    as: 'priya',
    params: { attendanceId },
  });
  await screen.saveAndClose();
  repair();
  const [form] = posted('attendance/updateAttendanceWithPayItm');
  expect(form).toMatchObject({ 'attendance.payItmIdList': '' });
  // Looks at the keys, because a place sent as an empty string would still have one.
  expect(Object.keys(form).join()).not.toContain('Loc');
});

it('saves nothing until the ticks have loaded, and tells a refused photo', async () => {
  // Unlike a refusal, a dead request makes the reading of the form fail, so there is no record to
  // save.
  const repair = await breakServer('dead', /getPayItmRelList/);
  const params = { attendanceId: attend('2040-03-04') };
  const opened = await open(AttendanceCreate, { as: 'priya', params });
  await opened.screen.saveAndClose();
  expect(opened.text()).toContain('Try Again');
  expect(opened.posted('attendance/updateAttendanceWithPayItm')).toEqual([]);

  repair();
  await tryAgain(opened);
  // The name ends in .jpg but the content is plain text, which the upload refuses.
  vi.spyOn(TestBed.inject(PhotoLibrary), 'pick').mockResolvedValue(new File(['text'], 'a.jpg'));
  const page = opened.fixture.nativeElement as HTMLElement;
  page.querySelector<HTMLElement>('attendance-photo ion-button')!.click();
  await opened.waitForReplies();
  expect(opened.dialogs.alertError).toHaveBeenCalledWith('This kind of file is not supported');
});

it('is decided by its approver alone, and only with the figures of the server', async () => {
  const attendanceId = attend('2040-03-05');
  // Opens the page afresh for the given user, so each call shows the present state.
  const detail = async (as: string) =>
    (await open(AttendanceDetail, { as, params: { attendanceId } })).text();
  // The $ matters: the text ends with the remark, so Priya gets no buttons to approve her own day.
  expect(await detail('priya')).toMatch(
    /Priya Menon 09:00 ~ 13:00 .* Pending Meal allowance Remark$/,
  );
  expect(await detail('mei')).toContain('Approve Reject Assign');

  const step = { type: TypeParam.AUDITREL_T_ATTENDANCE, custId: attendanceId };
  const params = {
    attendanceId,
    action: SystemParam.RS_YES,
    auditId: store.first(audits, step)!.auditId,
  };
  // Without the calculated figures the popup has no record, so even a "yes" must post nothing.
  const repair = await breakServer('refusing', /getAutoCalculateAttendance/);
  const popup = await open(AttendanceAudit, { as: 'mei', params });
  await popup.screen.saveAndClose();
  expect(popup.posted('attendance/approveAttendance')).toEqual([]);

  repair();
  await tryAgain(popup);
  Object.assign(popup.screen.record!, { overtime: 1, rmk: 'Agreed' });
  // The field is emptied through its input event, as a user would do it, to test the binding of
  // the form as well.
  const workDay = (popup.fixture.nativeElement as HTMLElement).querySelector('ion-input')!;
  workDay.value = '';
  workDay.dispatchEvent(new CustomEvent('ionInput'));
  await popup.screen.saveAndClose();
  expect(popup.posted('attendance/approveAttendance')[0]['attendance.workDay']).toBe('');
  // The emptied work day was posted as an empty string, and the store holds 0.5 for the hours from
  // 09:00 to 13:00. The overtime of 1 that the approver typed is kept.
  expect(store.get(attendances, attendanceId)).toMatchObject({ workDay: 0.5, overtime: 1 });
  expect(store.first(audits, step)!.rmk).toBe('Agreed');
  expect(await detail('mei')).toMatch(/Approved Meal allowance Remark$/);
});

it('closes the popup only if the attendance has changed since that opened', async () => {
  const attendanceId = attend('2040-03-06');
  const step = { type: TypeParam.AUDITREL_T_ATTENDANCE, custId: attendanceId };
  const { auditId } = store.first(audits, step)!;
  const params = { attendanceId, action: SystemParam.RS_YES, auditId };
  const { screen, dialogs, navigation } = await open(AttendanceAudit, { as: 'mei', params });
  // More hours than a day has. This save fails while the attendance is unchanged, so the popup
  // stays open for a correction.
  screen.record!.workHours = 25;
  await screen.saveAndClose();
  expect(navigation.close).not.toHaveBeenCalled();
  // Changes the day behind the open popup, so the second save fails for another reason.
  priya.do('attendance/updateAttendanceWithPayItm', {
    attendance: { attendanceId, endDate: '2040-03-06 20:00:00' },
  });
  await screen.saveAndClose();
  expect(dialogs.alertError).toHaveBeenCalledWith('This has been changed in the meantime');
  // Once in total: the first save must not have closed it.
  expect(navigation.close).toHaveBeenCalledOnce();
  expect(store.get(attendances, attendanceId)!.stat).toBe(StatusParam.ATTENDANCE_PANDING);
});

it('lists the days, and deletes one', async () => {
  attend('2041-01-02');
  const { screen, text, waitForReplies } = await open(AttendanceMgt, { as: 'priya' });
  expect(text()).toContain('02-01-2041 09:00 ~ 13:00 Priya Menon Pending');
  // The first row is the new day, since the list starts with the newest and 2041 lies after the
  // other days used here.
  await screen.options.find(({ text }) => text === 'Delete')!.run(screen.rows![0]);
  await waitForReplies();
  expect(text()).not.toContain('02-01-2041');
});
