import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isEditable } from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { documentKind, DocumentKind, kinds } from '@server/documents/kind';
import { activities, audits } from '@server/documents/tables';
import { Store } from '@server/store/store';
import { Row, table } from '@server/store/table';

/** A made-up document, much like a claim. */
class StaffRequest {
  staffRequestId?: number;
  staffId?: number;
  auditor?: number;
  ref?: string;
  mny?: number;
  stat?: number;
  statAudit?: number;
}

export const staffRequests = table(
  StaffRequest,
  {
    staffRequestId: 'id',
    staffId: 'int',
    auditor: 'int',
    ref: 'text',
    stat: 'int',
    statAudit: 'int',
  },
  { form: { mny: 'real' } },
);

export type StaffRequestKind = DocumentKind<Row<typeof staffRequests>>;

/** Declares staff requests until the running test ends, ahead of any kind with the same codes. */
export function declareStaffRequests(store: Store, differences: Partial<StaffRequestKind> = {}) {
  store.prepare([staffRequests]);
  // The steps and notices of the demo's claims would pass for those of requests with their ids.
  const stepTypes = [TypeParam.AUDITREL_T_CLAIM, TypeParam.AUDITREL_T_CLAIM_VERIFIER];
  store.delete(audits, { type: stepTypes });
  store.delete(activities, { type: TypeParam.ACTIVITY_T_CLAIM });
  kinds.unshift(
    documentKind({
      table: staffRequests,
      prefix: 'SR-',
      writers: [FuncParam.CLAIMEDIT],
      readers: [FuncParam.CLAIMAUDIT],
      personOf: ({ staffId }) => staffId,
      isEditable: ({ stat }) => isEditable(stat),
      isSubmitted: ({ stat }) => stat !== StatusParam.COMMON_DELETE,
      notice: TypeParam.ACTIVITY_T_CLAIM,
      summary: ({ ref, stat, mny }) => ({ ref, custStat1: stat, mny1: mny }),
      attachments: TypeParam.ATTACHMENT_T_CLAIM,
      ...differences,
    }),
  );
  onTestFinished(() => void kinds.shift());
}
