import { Claim } from '@app/crm/entity/claim';
import { users } from '@server/channel/tables';
import { Row, table } from '@server/store/table';

/** It keeps the name and the terms that its type had when it was chosen, since the type may change. */
class StoredClaim extends Claim {
  /** One of `ClaimScope`. */
  scope?: string;
  /** The account to which it is booked, or 0 for the usual one. */
  stmtId?: number;
}

export const claims = table(
  StoredClaim,
  {
    claimId: 'id',
    ref: 'text',
    typeName: 'text',
    // For its notice. Lists and details show the present name.
    staffName: 'text',
    scope: 'text',
    stmtId: 'int',
    curr: 'text',
    mnyClaim: 'real',
    stat: 'int',
  },
  {
    missing: 'The claim was not found',
    form: { staffId: users, type: 'int', title: 'text', crtDate: 'day', mny: 'real', rmk: 'note' },
    alias: 'claim',
    date: 'crtDate',
    indexes: [['staffId', 'crtDate'], ['crtDate']],
  },
);

export type ClaimRow = Row<typeof claims>;
