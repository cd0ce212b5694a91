import { Store } from '@server/store/store';
import { AttendanceRow, attendances } from './tables';

/** Notes the month whose payroll has counted these attendances. */
export function setPayMonth(store: Store, rows: AttendanceRow[], payMonth: string): void {
  store.update(attendances, { attendanceId: rows.map((row) => row.attendanceId) }, { payMonth });
}
