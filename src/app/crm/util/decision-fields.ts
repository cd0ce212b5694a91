import { fields, Id, Params } from '@app/core/util/fields';

/**
 * Makes the function that gives an approver's decision as form parameters: the named fields, which they
 * may have corrected, the record's `rmk` as their remark, and the step, which says which version they saw.
 */
export function decisionFields<R extends { rmk?: string }>(
  alias: string,
  names: (keyof R & string)[],
): (record: R, auditId: Id) => Params {
  return (record, auditId) => ({
    ...fields(alias, record, names),
    'audit.auditId': auditId,
    'rmk.rmk1': record.rmk,
  });
}
