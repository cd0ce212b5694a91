import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** What a fund's `employStat` may be. */
export const EMPLOYMENT_STATUSES = [
  { code: 'E', text: 'Existing Employee' },
  { code: 'L', text: 'Leaver' },
  { code: 'N', text: 'New Joiner' },
  { code: 'O', text: 'Alpha letter O' },
];

/** The statutory fund contribution of one staff member for one month. */
export class Fund extends BaseEntity {
  fundId?: number;
  ref?: string;
  staffId?: number;
  staffName?: string;
  type?: number;
  /** The first day of the month, with a time. The form holds the month alone: "2026-03". */
  bizDate?: string;
  curr?: string;
  auditor?: number;
  /** The ordinary and the additional wages. */
  mnyOrd?: number;
  mnyAdd?: number;
  mnyAgency?: number;
  /** The foreign worker levy. */
  mnyLevy?: number;
  employStat?: string;
  account?: string;
  /** The two shares and their sum, which the server works out. */
  mnyEmployee?: number;
  mnyEmployer?: number;
  mnyTot?: number;
  rmk?: string;
  stat?: number;
  payType = 'PET';

  static readonly schema = schema<Fund>('Fund', {
    fundId: 'int',
    staffId: 'int',
    type: 'int',
    auditor: 'int',
    mnyOrd: 'real',
    mnyAdd: 'real',
    mnyAgency: 'real',
    mnyLevy: 'real',
    mnyEmployee: 'real',
    mnyEmployer: 'real',
    mnyTot: 'real',
    stat: 'int',
  });
}
