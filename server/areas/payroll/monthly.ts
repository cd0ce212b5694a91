import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { homeCurr } from '@server/areas/company/profile';
import { Entry, Line } from '@server/areas/ledger/book';
import { refuse } from '@server/channel/refusal';
import { users } from '@server/channel/tables';
import { monthEnd } from '@server/store/days';
import { Criteria, ReadonlyStore, Store } from '@server/store/store';
import { Table } from '@server/store/table';
import { payrolls } from './tables';

/*
 * What payrolls and funds share: each is for one staff member and one month. "Add" makes a draft,
 * which no list shows. Every save submits it.
 */

const { COMMON_CREATING, COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;

export const SUBMITTED: number[] = [COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE];

interface Monthly {
  staffId: number;
  staffName: string;
  bizDate: string;
  stat: number;
}

/** The first and the last day of a month. */
export interface Month {
  frDate: string;
  toDate: string;
}

export function monthOf({ bizDate }: Pick<Monthly, 'bizDate'>): Month {
  const frDate = bizDate.slice(0, 10);
  return { frDate, toDate: monthEnd(frDate) };
}

/** The approved payroll for the month of a day, or 0: also without a day. */
export function payrollOf(store: ReadonlyStore, staffId: number, day: string): number {
  const approved = { staffId, bizDate: storedMonth(day), stat: COMMON_ACTIVE };
  return store.first(payrolls, approved)?.payrollId ?? 0;
}

export function isSubmitted({ stat }: Monthly): boolean {
  return SUBMITTED.includes(stat);
}

/** A draft for the present month. */
export function newDraft(store: Store) {
  return { bizDate: storedMonth(today()), curr: homeCurr(store), stat: COMMON_CREATING };
}

/** The record with its staff member's name and its month as stored. Refuses one that lacks either. */
export function withStaffAndMonth<R extends Monthly>(store: Store, record: R): R {
  const { fullName } = store.get(users, record.staffId) ?? refuse('Please select a staff member');
  if (!record.bizDate) refuse('Please select the month');
  return { ...record, staffName: fullName, bizDate: storedMonth(record.bizDate) };
}

/** Whether the record is submitted, and another one for its staff member and month is too. */
export function hasDuplicate<R extends Monthly>(store: Store, table: Table<R>, record: R): boolean {
  const { staffId, bizDate } = record;
  const criteria: Criteria<Monthly> = { staffId, bizDate, stat: SUBMITTED };
  const same = store.find(table, criteria as Criteria<R>);
  return isSubmitted(record) && same.some((other) => other[table.key] !== record[table.key]);
}

/** An approved record is booked on the day of its month that is nearest to the approval. */
export function entriesOf(record: Monthly, lines: Line[]): Entry[] {
  const { frDate, toDate } = monthOf(record);
  const [, day] = [frDate, today(), toDate].sort();
  return record.stat === COMMON_ACTIVE ? [{ day, lines }] : [];
}

/** Clients find the month only in a day that has a time. */
function storedMonth(day: string): string {
  return `${day.slice(0, 7)}-01 00:00:00`;
}
