import { schema } from '@app/core/entity/schema';
import { StaffRequest } from './staff-request';

/** A staff member's request to be paid back an expense. */
export class Claim extends StaffRequest {
  claimId?: number = 0;
  /** The day of the expense. */
  crtDate?: string;
  mny?: number;
  curr?: string;
  /** The amount that its verifier or approver has confirmed. This is what is booked and paid. */
  mnyClaim?: number;

  static readonly schema = schema<Claim>('Claim', {
    claimId: 'int',
    staffId: 'int',
    type: 'int',
    auditor: 'int',
    stat: 'int',
    usedBy: 'int',
    mny: 'real',
    mnyClaim: 'real',
  });
}
