import { StatusParam } from '@app/core/entity/status-param';
import { isRevocable } from '@app/core/entity/status-rules';
import { Action } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { checkRight, hasRight } from '@server/channel/rights';
import { listedIds } from '@server/channel/rows';
import { listCriteria } from '@server/channel/standard-actions';
import { nameOfUser } from '@server/channel/users';
import { All, Criteria } from '@server/store/store';
import { Table } from '@server/store/table';
import { readDocument, writableDocument } from './access';
import { setDocumentState } from './changes';
import { kindsOf, Summary } from './kind';

/** A document that is one staff member's own. Those of others are for the `readers` of its kind. */
interface Personal {
  staffId: number;
}

type Named<R> = R & { staffName: string };

/** A record that a payroll may have used. */
type Payable<R> = R & { usedBy?: number };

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
    .map((record) => withPayroll(call, table, withStaffName(call, record)));
}

export function readPersonal<R extends Personal>(
  call: Call,
  table: Table<R>,
  id: number,
): Named<R> {
  return withStaffName(call, readDocument(call, table, id).record);
}

/**
 * An action that deletes the listed documents: for whoever may write them as far as `isDeleteable`
 * allows it, and for whoever may approve them also an approved one that is revocable.
 */
export function deletePersonal<R extends Personal & { stat: number }>(
  table: Table<R>,
  isDeleteable: (record: Payable<R>) => boolean,
): Action {
  return (call) => {
    for (const id of listedIds(call, table)) {
      const record = withPayroll(call, table, readDocument(call, table, id).record);
      if (!isRevocable(record) || !hasRight(call, ...readersOf(table))) {
        writableDocument(call, table, id);
        if (!isDeleteable(record)) refuse('This can no longer be changed');
      }
      setDocumentState(call, table, id, { stat: StatusParam.COMMON_DELETE } as Partial<R>);
    }
    return 'Deleted';
  };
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

/** Adds the payroll that has used an approved record, by which a list tells whether it is final. */
function withPayroll<R extends object>({ store }: Call, table: Table<R>, record: R): Payable<R> {
  const [{ approval }] = kindsOf(table);
  const isApproved = !!approval && record[approval.column] === StatusParam.COMMON_ACTIVE;
  return isApproved && approval.usedBy
    ? { ...record, usedBy: approval.usedBy(store, record) }
    : record;
}

function withStaffName<R extends Personal>({ store }: Call, record: R): Named<R> {
  return { ...record, staffName: nameOfUser(store, record.staffId) };
}
