import { StatusParam } from '@app/core/entity/status-param';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { checkRight, hasRight } from '@server/channel/rights';
import { listCriteria } from '@server/channel/standard-actions';
import { nameOfUser } from '@server/channel/users';
import { All, Criteria } from '@server/store/store';
import { Table } from '@server/store/table';
import { readDocument } from './access';
import { kindsOf, Summary } from './kind';

/** A document that is one staff member's own. Those of others are for the `readers` of its kind. */
interface Personal {
  staffId: number;
}

type Named<R> = R & { staffName: string };

/** What the kinds of personal documents declare alike. One that has drafts replaces `isSubmitted`. */
export const personal = {
  personOf: ({ staffId }: Personal) => staffId,
  isSubmitted: ({ stat }: { stat: number }) => stat !== StatusParam.COMMON_DELETE,
};

/** What the notice of a personal document shows, besides any amount. */
export function personalSummary({
  ref,
  staffName,
  stat,
}: Named<{ ref: string; stat: number }>): Summary {
  return { ref, entName: staffName, custStat1: stat };
}

/** The page of a list that the form asks for, of the documents that the caller may read. */
export function findPersonal<R extends Personal>(
  call: Call,
  table: Table<R>,
  fixed?: Criteria<R>,
): Named<R>[] {
  const criteria = listCriteria(call, table, fixed);
  const own = hasRight(call, ...readersOf(table)) ? undefined : call.user;
  return call.store
    .find(table, { ...criteria, staffId: new All(criteria.staffId, own) }, call.page(table))
    .map((record) => withStaffName(call, record));
}

export function readPersonal<R extends Personal>(
  call: Call,
  table: Table<R>,
  id: number,
): Named<R> {
  return withStaffName(call, readDocument(call, table, id).record);
}

/**
 * The staff member whom a form names, if the caller may deal with their documents. It comes before
 * any other check, since a refusal could tell something about them.
 */
export function requireStaff<R extends Personal>(
  call: Call,
  table: Table<R>,
  staffId?: number,
): Named<Personal> {
  if (!staffId) refuse('Please select a staff member');
  if (staffId !== call.user) checkRight(call, ...readersOf(table));
  return withStaffName(call, { staffId });
}

function readersOf<R extends object>(table: Table<R>): number[] {
  return kindsOf(table).flatMap(({ readers }) => readers);
}

function withStaffName<R extends Personal>({ store }: Call, record: R): Named<R> {
  return { ...record, staffName: nameOfUser(store, record.staffId) };
}
