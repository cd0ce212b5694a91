/*
 * Enters, changes, shows and decides on the attendances of staff. Creating and updating both pass
 * through withFigures, which checks the person, the hours and the day and works out the figures
 * from the schedules. Figures typed into a form therefore count only at approval, where
 * confirmedFigures puts them over the calculated ones. A staff member has at most one attendance a
 * day that isn't deleted, and findAttendance is how the other functions look for it.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { isAttendanceDeleteable } from '@app/core/entity/status-rules';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { files } from '@server/channel/tables';
import { fileAddress, fileIdOf } from '@server/channel/uploads';
import { getDocument, readDocument } from '@server/documents/access';
import { decideDocument, withPostedFigures } from '@server/documents/approval';
import { createDocument, submitDocument } from '@server/documents/changes';
import { linkFile, storePrivateFile } from '@server/documents/files';
import {
  deletePersonal,
  findPersonal,
  readPersonal,
  requireStaff,
} from '@server/documents/personal';
import { NOT_DELETED } from '@server/store/codes';
import { figuresOf, IN_FORCE } from './figures';
import { dayOf } from './hours';
import { setPayItems } from './pay-items';
import { AttendanceRow, attendances, schedules } from './tables';

/**
 * Being signed in is enough to reach the first group; whose attendance it is gets checked inside
 * those actions. The second group also needs the right to edit attendances.
 */
export const attendanceActions: Area = {
  ...signedIn({
    getAttendanceList: (call) => ({ Attendance: findPersonal(call, attendances) }),
    getAttendanceByAttr,
    getAutoCalculateAttendance,
    approveAttendance: decideDocument(attendances, 'approve', confirmedFigures),
    rejectAttendance: decideDocument(attendances, 'reject'),
    deleteAttendanceListByStat: deletePersonal(attendances, isAttendanceDeleteable),
  }),
  ...requireRight([FuncParam.ATTENDANCEEDIT], {
    createAttendanceWithPayItm,
    updateAttendanceWithPayItm,
    createOrUpdateAttendanceBySchedule,
  }),
};

/**
 * The upload only returns an address. The photo belongs to an attendance once postedPhoto finds
 * that address in a saved form.
 */
export const attendancePhotoActions: Area = requireRight([FuncParam.ATTENDANCEEDIT], {
  uploadAttendancePhoto: (call) => fileAddress(storePrivateFile(call, 'image/')),
});

/** An id decides alone, although today's date comes with it. */
function getAttendanceByAttr(call: Call): AttendanceRow {
  // With neither an id nor a match for the day this is 0, which ends in a refusal as not found.
  const id = call.id(attendances) || postedDayId(call);
  return readPersonal(call, attendances, id);
}

function postedDayId(call: Call): number {
  // Comes before the search, so that a caller without a right to this person doesn't learn whether
  // the day has an attendance.
  const { staffId } = requireStaff(call, attendances, call.number('attendance.staffId'));
  return findAttendance(call, staffId, call.field('attendance.bizDate', 'day'))?.attendanceId ?? 0;
}

/** The schedule may have changed since the attendance was saved. */
function getAutoCalculateAttendance(call: Call): AttendanceRow {
  const { record } = readDocument(call, attendances, call.number('attendanceId'));
  // The fresh figures cover the stored ones in the answer only; nothing is written.
  return { ...record, ...figuresOf(call.store, record) };
}

function confirmedFigures(call: Call, attendance: AttendanceRow): Partial<AttendanceRow> {
  const figures = withPostedFigures(
    call,
    attendances,
    ['workDay', 'workHours', 'overtime', 'paidType'],
    figuresOf(call.store, attendance),
  );
  const { workDay, workHours, overtime } = figures;
  // For example, 8 work hours with 17 of overtime make 25 and are refused, while exactly 24 pass.
  if (workHours + overtime > 24) refuse('A day has no more than 24 hours');
  const { startDate, endDate } = attendance;
  // Equal times mean somebody who hasn't left yet. Approval goes through only if at least one of
  // the figures was typed in.
  if (startDate === endDate && !workDay && !workHours && !overtime) {
    refuse('The end time is missing');
  }
  return figures;
}

function createAttendanceWithPayItm(call: Call): string {
  // The attendance comes first, because its pay items are stored under its id.
  const { attendanceId } = createAttendance(call, call.record(attendances));
  setPayItems(call, attendanceId);
  return 'Save successfully';
}

function updateAttendanceWithPayItm(call: Call): string {
  submitDocument(call, attendances, call.id(attendances), (stored) => {
    const { startLoc = '', endLoc, ...posted } = call.record(attendances);
    // Posted fields win over stored ones, and what the form leaves out keeps its value.
    updateAttendance(call, {
      ...stored,
      ...posted,
      // The place of the start is taken once, and no place is replaced by none.
      startLoc: stored.startLoc || startLoc,
      endLoc: endLoc || stored.endLoc,
      startFileUrl: postedPhoto(call, stored, 'startFileUrl'),
      endFileUrl: postedPhoto(call, stored, 'endFileUrl'),
    });
    setPayItems(call, stored.attendanceId);
  });
  return 'Update successfully';
}

/** The attendance takes the hours of the schedule, and waits for approval like any other. */
function createOrUpdateAttendanceBySchedule(call: Call): string {
  const schedule = readDocument(call, schedules, call.id(schedules)).record;
  const { staffId, bizDate, startDate, endDate, stat } = schedule;
  // A schedule that is done also passes; its approved attendance is then protected by
  // submitDocument.
  if (!IN_FORCE.includes(stat)) refuse('The schedule is not approved');
  const id = findAttendance(call, staffId, bizDate)?.attendanceId;
  const hours = { startDate, endDate };
  if (id) {
    // Only the hours change, so places, photos and remarks already saved stay.
    submitDocument(call, attendances, id, (stored) =>
      updateAttendance(call, { ...stored, ...hours }),
    );
  } else createAttendance(call, { staffId, ...hours });
  return 'Save successfully';
}

function createAttendance(call: Call, fields: Partial<AttendanceRow>): AttendanceRow {
  return createDocument(call, attendances, withFigures(call, fields));
}

function updateAttendance(call: Call, changed: AttendanceRow): void {
  call.store.update(attendances, changed.attendanceId, withFigures(call, changed));
}

/** Checks an attendance, and adds its day and its figures. */
function withFigures(call: Call, attendance: Partial<AttendanceRow>): Partial<AttendanceRow> {
  const { attendanceId, startDate = '', endDate = '' } = attendance;
  const person = requireStaff(call, attendances, attendance.staffId);
  const bizDate = dayOf(attendance);
  const other = findAttendance(call, person.staffId, bizDate);
  // A new attendance has no id yet, so whatever is found for the day stands in its way. An update
  // finds itself and passes.
  if (other && other.attendanceId !== attendanceId) {
    refuse('There is already an attendance for this day');
  }
  const figures = figuresOf(call.store, { ...person, bizDate, startDate, endDate });
  // The order matters: the calculated figures come last and replace any that the form sent.
  return { ...attendance, ...person, bizDate, ...figures };
}

function findAttendance(
  { store }: Call,
  staffId: number,
  bizDate: string,
): AttendanceRow | undefined {
  // Deleted attendances are left out, which frees their day for a new one.
  return store.first(attendances, { staffId, bizDate, stat: NOT_DELETED });
}

/** The address of a photo: the stored one, unless the form names a new upload of the caller's. */
function postedPhoto(
  call: Call,
  stored: AttendanceRow,
  column: 'startFileUrl' | 'endFileUrl',
): string {
  const address = call.text(`attendance.${column}`);
  // An empty field means no change, so a photo can be replaced here but not removed.
  if (!address || address === stored[column]) return stored[column];
  // The replaced photo goes with its address, since the row will no longer point to it.
  call.store.delete(files, fileIdOf(stored[column]));
  return linkFile(
    call,
    fileIdOf(address),
    getDocument(call.store, attendances, stored.attendanceId),
  );
}
